/*
 * Checks the home page's product list, its handling of a stored cart and the promotions on a dish,
 * with the services' answers set by hand. The page and the promotions are tested as plain
 * injectables, without drawing a component. A test opens a shop first, then injects the class and
 * waits for its replies before it looks at signals, cart or storage.
 */
import { TestBed } from '@angular/core/testing';
import { chosenGoods } from '../../cart/variants/card-choice';
import { CartService } from '../../cart/cart.service';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { DishPromotions } from './dish-promotions';
import { FoodHomePage } from './food-home-page';

const reply = (...data: unknown[]) => ({ success: 1, status_code: 200, result: { data } });
const dish = (id: number, name: string, price = 200) => ({
  id,
  name,
  product_type: 'Simple',
  pricing: { raw: { price } },
});

/**
 * The answer has to be in place before the page is injected, because the page's constructor
 * already sends the request. `replies()` is awaited so that `products` is set when the caller
 * reads it.
 */
async function featuring(...records: unknown[]): Promise<FoodHomePage> {
  openShop('Gorvella').answer('GET_FEATURED_PRODUCTS', reply(...records));
  TestBed.configureTestingModule({ providers: [FoodHomePage] });
  const page = TestBed.inject(FoodHomePage);
  await replies();
  return page;
}

describe('the featured products', () => {
  it.each([
    ['', ''],
    ['A', 'AAAA'],
    ['AB', 'ABAB'],
    ['ABC', 'ABCA'],
    ['ABCDE', 'ABCDE'],
  ])('"%s" fill the cards "%s", without variations', async (names, cards) => {
    // The variation and the null stand in front of the dishes, so they would show up first if they
    // were kept. Each letter of `names` becomes one dish: 'ABC' gives three, and the fourth card
    // starts again with A, while five dishes stay five.
    const variation = { ...dish(9, 'V'), product_type: 'Variation' };
    const page = await featuring(variation, null, ...[...names].map((name, id) => dish(id, name)));
    expect(page.products()?.map(({ name }) => name)).toEqual([...cards]);
  });

  it('sell a picked option on every copy, and themselves where the options are missing', async () => {
    const option_values = [11, 12].map((id) => ({ id, option: `${id} kg`, pricing: { raw: { price: id } } }));
    const page = await featuring(
      { ...dish(1, 'Flour'), type: 'Variable', variant: { option_values } },
      { ...dish(2, 'Jar'), product_type: 'Variable', variant: { option_values: [] } },
    );
    // The page reads the first and third members of the tuple, the option and the product's id. Id
    // 1 is on the first and third cards, so both change.
    page.showPrice([option_values[1], 1, 1]);
    const sold = page.products()?.map((card) => chosenGoods(card)?.name);
    expect(sold).toEqual(['Flour - 12 kg', 'Jar', 'Flour - 12 kg', 'Jar']);
  });
});

// Without a stored cart the page writes an empty one and sends it with a quantity of 0. Any text
// that is already there, even half a record, is left alone and nothing is sent.
it.each([
  [null, '[]', [0]],
  ['[{"package_quantity":2,"package_total":9}]', '[{"package_quantity":2,"package_total":9}]', []],
  ['{"half', '{"half', []],
])("Quirrel's home page finds the cart %s, leaves %s and sends carts of %j packages", async (found, left, sent) => {
  const services = openShop('Quirrel');
  localStorage.setItem('session_id', 'visit');
  if (found) localStorage.setItem('cart', found);
  TestBed.configureTestingModule({ providers: [FoodHomePage] });
  TestBed.inject(FoodHomePage);
  await replies();
  expect(localStorage.getItem('cart')).toBe(left);
  expect(services.sentTo('CART_KAFKA_UPSERT')).toMatchObject(
    sent.map((total_quantity) => ({ payload: { cart_creation: { total_quantity } } })),
  );
});

describe("a dish's promotion", () => {
  const promotion = (percentage: number, amount: number, order_execution = 1, product_name = 'Soup') => ({
    product_discount: {
      amount_or_percentage: {
        discounted_percentage: percentage,
        discounted_amount: amount,
        product_details: [{ product_name, order_execution }],
      },
    },
  });

  // The price is 200 throughout. In the case of the ranks, 10% at rank 2 gives 180, 20% at the
  // same rank replaces it with 160, and 50% at rank 1 is passed over because 2 has been met.
  it.each([
    ['a percentage, before an amount', reply(promotion(10, 25)), 180],
    ['an amount', reply(promotion(0, 25)), 175],
    ['never more than the price', reply(promotion(0, 250)), 0],
    ['neither', reply(promotion(0, 0)), 200],
    ['the last of the highest rank', reply(promotion(10, 0, 2), promotion(20, 0, 2), promotion(50, 0, 1)), 160],
    ['nothing for another spelling', reply(promotion(10, 0, 1, 'soup')), 200],
    ['nothing from a refusal', { ...reply(promotion(10, 0)), success: 0 }, 200],
  ])('takes off %s', async (_, banner, cost) => {
    openShop('Moribel').answer('PROMOTIONS_BANNER', banner);
    TestBed.configureTestingModule({ providers: [DishPromotions] });
    const cart = TestBed.inject(CartService);
    const [soup, namesake] = [dish(1, 'Soup'), dish(2, 'Soup')];
    // Started before the dish has a line in the cart: the line is looked up after the reply, so it
    // is found with its quantity of 2. The second dish has the same name but another id and must
    // keep its cost of 200.
    const priced = TestBed.inject(DishPromotions).getPromotionBanner(soup);
    // stepped up while the request is on its way
    cart.updateCartItem([{ ...cart.newLine(soup), quantity: 2, sub_total: 400 }, cart.newLine(namesake)]);
    await priced;
    expect(cart.lines()).toMatchObject([{ cost, sub_total: 2 * cost }, { cost: 200 }]);
  });
});
