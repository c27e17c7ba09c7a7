/*
 * Checks `routesFor` on four entries whose paths are their indexes: the last stays out, since the
 * case of a role counts.
 */
import { routesFor } from './app-routing';

it('gives a shop the pages of its role, in their order', () => {
  const table = [['moribel'], ['pomberlin', 'zorvik'], ['all'], ['Pomberlin']].map((roles, path) => ({
    path: String(path),
    children: [],
    data: { roles },
  }));
  const paths = (role: string) => routesFor(role, table).map(({ path }) => path);
  expect(paths('pomberlin')).toEqual(['1', '2']);
  expect(paths('marvolt')).toEqual(['2']);
});
