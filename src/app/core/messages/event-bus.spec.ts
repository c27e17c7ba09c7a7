/*
 * Checks that a new subscriber gets the latest notice, and that clearing cuts off earlier ones.
 */
import { EventBus } from './event-bus';

it('replays the latest notice, and leaves earlier listeners behind when it is cleared', () => {
  const bus = new EventBus<string>();
  const heard = { early: [] as string[], late: [] as string[] };
  bus.updateAdminFormEvent('a');
  bus.currentData.subscribe((notice) => heard.early.push(notice));
  bus.updateAdminFormEvent('b');
  bus.clearEvent();
  bus.currentData.subscribe((notice) => heard.late.push(notice));
  bus.updateAdminFormEvent('c');
  // The same notice twice reaches the listener twice, as nothing drops repeats.
  bus.updateAdminFormEvent('c');
  expect(heard).toEqual({ early: ['a', 'b'], late: ['', 'c', 'c'] });
});
