/*
 * Checks the slides of related products against faked service replies: which records become
 * slides, how a short list is repeated, which shops ask at all, which failures are told, and how a
 * picked variant spreads. Each test goes through `visit`, which opens a shop, applies the test's
 * own preparation, creates the service and waits for the replies.
 */
import { TestBed } from '@angular/core/testing';
import { chosenGoods } from '../../../cart/variants/card-choice';
import { AlertService } from '../../../core/messages/alert.service';
import { somethingBad } from '../../../core/requests/failure.service';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { FakeServices, openShop, replies } from '../../../core/testing/shop-under-test';
import { RelatedProducts } from './related-products';

/**
 * The empty `variant` is enough for a slide, because only its presence is tested, not its options.
 */
const simple = (id: number) => ({ id, type: 'Simple', variant: {} });
const found = (data: unknown) => ({ success: 1, result: { data } });

async function visit(prepare: (services: FakeServices) => void, title: ShopTitle = 'Gorvella') {
  const services = openShop(title);
  // This has to happen before `RelatedProducts` is created, which reads the cart and sends its
  // request while its fields are initialised.
  prepare(services);
  TestBed.configureTestingModule({ providers: [RelatedProducts] });
  const told: unknown[] = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => told.push(message));
  const related = TestBed.inject(RelatedProducts);
  await replies();
  return { related, services, told };
}

describe('the products related to the cart', () => {
  it.each([
    [[simple(1)], [1, 1, 1, 1]],
    [[1, 2].map(simple), [1, 2, 1, 2]],
    [[1, 2, 3].map(simple), [1, 2, 3, 1]],
    [[1, 2, 3, 4, 5].map(simple), [1, 2, 3, 4, 5]],
    [
      [null, { id: 1 }, { id: 2, variant: null }, simple(3)],
      [3, 3, 3, 3],
    ],
    [[{ id: 1 }], []],
    [null, []],
  ])('fill the strip: %j', async (data, ids) => {
    const { related } = await visit((services) => services.answer('RELATEDPRODUCT_API', found(data)));
    expect(related.slidesStore().map(({ id }) => id)).toEqual(ids);
  });

  // Both lines have the category Tea, and it is sent twice: `category` and `productid` hold one
  // entry per cart line, without removing duplicates.
  it.each<[ShopTitle, unknown[]]>([
    ['Zorvik', [{ find: { category: ['Tea', 'Tea'], productid: [4, 5] }, pagination: false }]],
    ['Vindrakol', []],
    ['Harrowind', []],
  ])('are requested for the lines: %s', async (title, sent) => {
    const cart = [4, 5].map((product_id) => ({ product_id, quantity: 1, category: 'Tea' }));
    const { services } = await visit(() => localStorage.setItem('cart', JSON.stringify(cart)), title);
    expect(services.sentTo('RELATEDPRODUCT_API').map(({ extras }) => extras)).toEqual(sent);
  });

  // A refusal with a reason stays silent, and one without it gets the general words. A failed
  // request is told only if its body holds `error.message`, so a bare `message` is not shown.
  it.each<['answer' | 'fail', object, string[]]>([
    ['answer', { success: 0, message: 'No records found' }, []],
    ['answer', { success: 0 }, [somethingBad]],
    ['fail', { error: { message: 'Index is down' } }, ['Index is down']],
    ['fail', { message: 'Bad gateway' }, []],
  ])('show an alert only for a failure that is more than an empty list: %s %j', async (how, body, words) => {
    const { told } = await visit((services) => services[how]('RELATEDPRODUCT_API', body));
    expect(told).toEqual(words);
  });

  it('sell the first option until another is picked, on every slide of the product', async () => {
    // The options cost 110 and 120. The record's `type` and `product_type` differ on purpose: the
    // slide has to take its kind from `type`.
    const option_values = [11, 12].map((id) => ({ id, option: `${id} kg`, pricing: { raw: { price: id * 10 } } }));
    const assets = [{ image_source: 'rice.svg' }];
    const rice = { id: 1, name: 'Rice', type: 'Variable', product_type: 'Simple', assets, variant: { option_values } };
    const { related } = await visit((services) => services.answer('RELATEDPRODUCT_API', found([rice, simple(2)])));
    const sold = () => related.slidesStore().map(chosenGoods);
    expect(sold().map((goods) => goods?.id)).toEqual([11, 2, 11, 2]);

    const [, second] = related.slidesStore()[0].variant?.option_values ?? [];
    // The tuple's last entry is the product's id; `showPrice` ignores the middle one.
    related.showPrice([second, 1, 1]);
    // Two products are repeated as 1, 2, 1, 2, so index 2 is the second slide of the rice, which
    // was not the one clicked.
    expect(related.slidesStore()[2]).toMatchObject({ current_index: 1, pricee: 120, showPricse: true });
    expect(sold()[2]).toMatchObject({
      id: 12,
      name: 'Rice - 12 kg',
      assets,
      brand: { name: '' },
      categories: [{ id: 1 }],
    });
  });
});
