/*
 * Tests how picks from the drop-downs become a name and a price, and how the chosen sizes share
 * one cart line. The first group works on bare product records, which each choice replaces with a
 * new one. The second changes the cart through the services and reads the result back from
 * `localStorage`. There `subcart`, `subquantity` and `price` are parallel lists: one position in
 * all three is one size.
 */
import { TestBed } from '@angular/core/testing';
import { AlertService } from '../../core/messages/alert.service';
import { AppService } from '../../core/requests/app.service';
import { CartItem, ProductRecord } from '../../core/records/records';
import { openShop } from '../../core/testing/shop-under-test';
import { CartLines, QuantityIntent } from '../cart-lines.service';
import { homeQuantities } from '../quantities/home-quantities';
import { chooseOfferedSizes, chooseSize, chosenPrice, sizeMenus } from './sub-items';
import { SubItemsService } from './sub-items.service';

/**
 * `subname` starts equal to `name`, which `canAdd` takes to mean that nothing is chosen yet.
 */
const sized = (dropdown_consider: string[], childs: object): ProductRecord => ({
  id: 1,
  name: 'Pipe',
  subname: 'Pipe',
  size: [],
  dropdown_consider,
  childs,
});
/**
 * The list is uneven on purpose: an entry without a price, an empty one and a number where the
 * others have text.
 */
const valve = () =>
  sized(['inch'], { size: [{ value: '1', price: 10 }, { value: '2' }, null, { value: 3, price: 30 }] });
/**
 * One bore with its two walls. Heavy costs double, so a price tells which wall was taken:
 * `walls('2', 20)` gives 20 and 40.
 */
const walls = (inch: string, price: number) => ({
  sch_value: inch,
  values: [
    { class: 'Light', inch, price },
    { class: 'Heavy', inch, price: price * 2 },
  ],
});
/**
 * The price of 99 in `size` must not turn up in a result; the prices expected for this product
 * come from `type`.
 */
const pipe = () =>
  sized(['class', 'inch'], { type: [walls('1', 10), walls('2', 20)], size: [{ value: '1', price: 99 }] });
/**
 * Only 63 with 6 and 110 with 10 exist, so a crosswise choice has a name but no price.
 */
const hose = () =>
  sized(['mm', 'pn'], {
    size_pn: [
      { mm: 63, pn: 6, price: 5 },
      { mm: 110, pn: 10, price: 9 },
    ],
  });

describe('the choice of a size', () => {
  // Each choice is the position of a menu and the value picked there. An entry without a price
  // costs 0 and can be added, whereas `undefined` keeps the product out of the cart.
  it.each<[string, ProductRecord, [number, string][], string, number | undefined]>([
    ['one value', valve(), [[0, '1']], 'Pipe - 1inch', 10],
    ['an entry without a price', valve(), [[0, '2']], 'Pipe - 2inch', 0],
    ['a number in the catalogue', valve(), [[0, '3']], 'Pipe - 3inch', 30],
    ['nothing', valve(), [], 'Pipe', undefined],
    ['a bore, with its first wall', pipe(), [[0, '2']], 'Pipe - 2inch - Lightclass', 20],
    [
      'a bore and a wall',
      pipe(),
      [
        [0, '2'],
        [1, 'Heavy'],
      ],
      'Pipe - 2inch - Heavyclass',
      40,
    ],
    ['half of a pair', hose(), [[0, '63']], '63mm - Pipe', undefined],
    [
      'a pair',
      hose(),
      [
        [0, '110'],
        [1, '10'],
      ],
      '110mm - Pipe - 10pn',
      9,
    ],
    [
      'a pair that is not made',
      hose(),
      [
        [0, '63'],
        [1, '10'],
      ],
      '63mm - Pipe - 10pn',
      undefined,
    ],
  ])('%s', (_, product, choices, name, price) => {
    // The menus are worked out anew for each choice, because the walls on offer depend on the bore
    // picked before.
    for (const [menu, value] of choices) product = chooseSize(product, sizeMenus(product)[menu], value);
    expect([product.subname, chosenPrice(product)]).toEqual([name, price]);
  });

  // Picks go by position. A first value that the product lacks leaves it unchosen, an unknown wall
  // gives way to the first one, and a second value without a first counts for nothing.
  it.each<[string, ProductRecord, (string | undefined)[], string]>([
    ['one value, and a stale second one', valve(), ['3', 'Heavy'], 'Pipe - 3inch'],
    ['a value of another product', valve(), ['63', '6'], 'Pipe'],
    ['a bore and its wall', pipe(), ['2', 'Heavy'], 'Pipe - 2inch - Heavyclass'],
    ['a bore and a wall that it lacks', pipe(), ['2', '80'], 'Pipe - 2inch - Lightclass'],
    ['a second value alone', pipe(), [undefined, 'Heavy'], 'Pipe'],
    ['a pair, under the name of its cart line', hose(), ['110', '10'], '110mm - Pipe - 10pn'],
  ])('repeats stored picks: %s', (_, product, picks, name) =>
    expect(chooseOfferedSizes(product, picks).subname).toBe(name),
  );

  it('offers nothing where a unit is missing', () => {
    expect(sizeMenus({ ...valve(), dropdown_consider: [null] })).toEqual([]);
  });

  it('lists what each drop-down offers', () => {
    let product = pipe();
    // The wall menu stays empty until a bore is chosen. After that the labels show the picks
    // instead of the bare units, and the first wall is already picked.
    expect(sizeMenus(product).map(({ label, choices }) => [label, choices])).toEqual([
      ['inch', ['1', '2']],
      ['class', []],
    ]);
    product = chooseSize(product, sizeMenus(product)[0], '1');
    expect(sizeMenus(product).map(({ label, choices }) => [label, choices])).toEqual([
      ['1inch', ['1', '2']],
      ['Lightclass', ['Light', 'Heavy']],
    ]);
  });
});

describe('sub-items in the cart', () => {
  let alerts: string[];
  let items: SubItemsService;
  // Without a stored cart `JSON.parse('')` throws, so a test cannot mistake a missing cart for an
  // empty one.
  const stored = () => JSON.parse(localStorage.getItem('cart') ?? '') as CartItem[];
  // Puts one line in the cart, with a size for each count, up to three. Cutting names and prices
  // to the number of counts keeps the lists aligned.
  const put = (...counts: number[]) =>
    localStorage.setItem(
      'cart',
      JSON.stringify([
        {
          product_id: 1,
          quantity: 1,
          cost: 8,
          subcart: ['a', 'b', 'c'].slice(0, counts.length),
          subquantity: counts,
          price: [1, 2, 3].slice(0, counts.length),
        },
      ]),
    );

  beforeEach(() => {
    openShop('Trelmont');
    localStorage.setItem('session_id', 'visit');
    alerts = [];
    // Alerts without a message are left out, so the list holds only what the customer would read.
    TestBed.inject(AlertService)
      .onAlert()
      .subscribe(({ message }) => message && alerts.push(message));
    items = TestBed.inject(SubItemsService);
  });

  it('share the line of their product, each once', () => {
    const product = valve();
    // Nothing is chosen yet, so this add must leave no trace. Of the three that follow, the last
    // repeats a name already in the line and is dropped.
    items.add(product);
    for (const value of ['1', '3', '1']) {
      items.add(chooseSize(product, { list: 'size', place: 0 }, value));
    }
    expect(stored()).toHaveLength(1);
    expect(stored()[0]).toMatchObject({
      subcart: ['Pipe - 1inch', 'Pipe - 3inch'],
      subquantity: [1, 1],
      price: [10, 30],
    });
    expect(TestBed.inject(AppService).subProductinCart()).toEqual(['Pipe - 1inch', 'Pipe - 3inch']);
  });

  it('begin a new cart on a page that was open when the browsing session ended', () => {
    // These sizes belong to the ended session. `add` calls `beforeCartChange` before it reads the
    // lines, so they must not join the new one.
    put(7, 9);
    for (const [key, value] of Object.entries({ UserId: '42', session_expiry: '1' })) localStorage.setItem(key, value);
    items.add(chooseSize(valve(), { list: 'size', place: 0 }, '1'));
    expect(stored()).toMatchObject([{ subcart: ['Pipe - 1inch'] }]);
  });

  // The columns are the change, the count before, the count after (`undefined` when the size goes)
  // and whether the limit is told. Typing 1500 stores 1000 and tells it; exactly 1000 passes
  // silently. A typed 0 keeps the 5, but a settled 0 removes the size.
  it.each<[QuantityIntent, number, number | undefined, boolean]>([
    ['up', 999, 1000, false],
    ['up', 1000, 1000, true],
    ['down', 2, 1, false],
    ['down', 1, undefined, false],
    [{ typing: 1500 }, 5, 1000, true],
    [{ typing: 1000 }, 5, 1000, false],
    [{ typing: 0 }, 5, 5, false],
    [{ settled: 0 }, 5, undefined, false],
    ['remove', 5, undefined, false],
  ])('%o from %i gives %s', (intent, from, to, refused) => {
    // The size under test stands in the middle, so a slip in one of the lists would show in its
    // neighbours.
    put(7, from, 9);
    items.change({ product_id: 1 }, 'b', intent);
    const expected = to
      ? { subcart: ['a', 'b', 'c'], subquantity: [7, to, 9], price: [1, 2, 3] }
      : { subcart: ['a', 'c'], subquantity: [7, 9], price: [1, 3] };
    // `quantity` and `cost` belong to the line as a whole and stay as they were put, whatever
    // happens to a size.
    expect(stored()[0]).toMatchObject({ ...expected, quantity: 1, cost: 8 });
    expect(alerts).toEqual(refused ? ['Maximum allowed quantity is 1000 only'] : []);
  });

  it('take the line along when the last one goes', () => {
    put(1);
    items.change({ product_id: 1 }, 'a', 'down');
    expect(stored()).toEqual([]);
  });

  // Here the change goes through `CartLines`, and the product's own name serves as its single
  // size. Unlike above, the line's `quantity` moves along with the size's count: 2 pieces at 240
  // make 480.
  it('of a product bought without a choice follow the steps of its card', async () => {
    const lines = TestBed.inject(CartLines);
    await lines.add({ id: 2, name: 'Flange', pricing: { raw: { price: 240 } } }, homeQuantities);
    expect(stored()[0]).toMatchObject({ subcart: ['Flange'], subquantity: [1], price: [240] });
    await lines.changeQuantity({ product_id: 2 }, 'up', homeQuantities);
    expect(stored()[0]).toMatchObject({ subquantity: [2], quantity: 2, sub_total: 480 });
  });
});
