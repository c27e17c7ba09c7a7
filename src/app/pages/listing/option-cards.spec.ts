/*
 * Checks, shop by shop, which prices, stock notes and buttons a product card in the listing grid
 * shows when its record lacks something. Small builders make partial records, and each table row
 * pairs one with the texts expected on the card. The test puts the record through
 * `withChargedPrices`, hands it to a stubbed `ListingPage`, renders the shop's real grid and reads
 * the texts back from the DOM. The grids are loaded once, before the rows run.
 */
import { Type, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ProductRecord } from '../../core/records/records';
import { withChargedPrices } from '../../core/shop/charged-price';
import { openShop } from '../../core/testing/shop-under-test';
import { ListCart } from './list-cart';
import { ListChoice } from './list-choice';
import { ListingPage } from './listing-page';
import { listingBlocks } from './shops';

/**
 * Both the grids loaded below and the titles allowed in the table come from this list, so a row
 * for a further shop needs its title here first.
 */
const shops = ['Salvinth', 'Vospery', 'Palvestro', 'Yestrum', 'Vindrakol'] as const;

/** Loaded before the tests: on a busy machine the first one would otherwise run out of time. */
const grids = new Map(
  await Promise.all(
    shops.map(async (title) => [title, (await (listingBlocks[title] ?? listingBlocks.others)()).blocks[2]] as const),
  ),
);

/**
 * Gives only the pricing part, so it can be spread into a product, an option or a child alike.
 * Arguments left out become keys with the value undefined.
 */
const costs = (price: number | null, sale_price?: number, discount_percentage?: number, discount_amount?: number) => ({
  pricing: { raw: { price, sale_price, discount_percentage, discount_amount } },
});
/**
 * `variant_child` follows from whether the key `child` is there at all: `withOption(costs(9))`
 * gives false, `withChild(costs(9))` gives true.
 */
const withOption = (option: object) => ({
  variant: { variant_child: 'child' in option, option_values: [{ id: 2, option: 'Small', ...option }] },
});
/**
 * The child is marked as default unless the row says otherwise, because `child` is spread last;
 * the option around it carries no mark.
 */
const withChild = (child: object) => withOption({ child: [{ id: 3, is_default: true, ...child }] });

// Expected texts are the raw text of an element, with nothing between its parts: '₹9₹1010% off' is
// ₹9, ₹10 and '10% off'. The shops read the same fields differently: Vospery shows that text for
// price 9 and sale price 10, Yestrum for price 10 and sale price 9.
it.each<[title: (typeof shops)[number], lacks: string, record: Partial<ProductRecord>, offers: string[]]>([
  ['Salvinth', 'options', {}, []],
  ['Salvinth', 'a marked option', withOption(costs(9)), []],
  ['Salvinth', 'a price', withOption({ ...costs(0), is_default: true }), ['Enquiry', 'View Details']],
  ['Salvinth', 'a count of pieces', withOption({ ...costs(9), is_default: true }), ['₹9', 'ADD TO CART']],
  [
    'Salvinth',
    'stock',
    { ...withOption({ ...costs(9), is_default: true }), stock_status: 'Out of Stock' },
    ['₹9', 'Out Of Stock'],
  ],
  ['Vospery', 'a marked colour', withChild({ ...costs(9, 8), is_default: false }), []],
  ['Vospery', 'a full price', withChild(costs(0, 8)), ['₹8', 'Add to Cart']],
  ['Vospery', 'nothing', withChild(costs(9, 10, 10.4, 1)), ['₹9₹1010% off', 'Add to Cart']],
  ['Vospery', 'a discount that the checkout deducts', withChild(costs(9, 10, -10)), ['₹10', 'Add to Cart']],
  ['Vospery', 'a discount', withChild(costs(9, 9, 0)), ['₹9', 'Add to Cart']],
  ['Palvestro', 'a higher price to strike out', withChild(costs(9, 8)), ['₹9', 'Add to Cart']],
  ['Palvestro', 'nothing', withChild(costs(9.5, 10, 5)), ['₹9.50₹10.005% off', 'Add to Cart']],
  ['Palvestro', 'options', {}, []],
  ['Palvestro', 'stock', { ...withChild(costs(9)), stock_status: 'Out of Stock' }, ['₹9', 'Out of Stock']],
  ['Vospery', 'only stock', { ...withChild(costs(9)), stock_status: 'Out of Stock' }, ['₹9', 'Add to Cart']],
  ['Yestrum', 'a marked colour', withChild({ ...costs(9), is_default: false }), []],
  ['Yestrum', 'nothing', withChild(costs(10, 9, 10)), ['₹9₹1010% off', 'Add to Cart']],
  ['Yestrum', 'a discount', withChild(costs(9, 9, 0)), ['₹9', 'Add to Cart']],
  ['Yestrum', 'a sale price', withChild(costs(9, undefined, 10)), ['₹9', 'Add to Cart']],
  ['Yestrum', 'any price', withChild({}), ['Enquiry']],
  ['Yestrum', 'options', {}, []],
  ['Vindrakol', 'the field for a price', {}, ['Enquiry']],
  ['Vindrakol', 'a price', costs(null), ['Out of Stock']],
  ['Vindrakol', 'nothing', { ...costs(98), sku: 'RICE-KG', ...withOption(costs(449)) }, ['₹449', 'ADD']],
  ['Vindrakol', 'a price of its size', { ...costs(98), ...withOption(costs(0)) }, ['Out of Stock']],
])('a %s card that lacks %s offers only what it can sell', async (title, lacks, record, offers) => {
  window.matchMedia = vi.fn().mockReturnValue({ addEventListener: vi.fn(), removeEventListener: vi.fn() });
  openShop(title);
  // The row's record is spread last, so its `stock_status` wins over 'Available'. An empty record
  // still makes a 'Variable' product, but one without `variant`.
  const served = { id: 1, product_type: 'Variable', stock_status: 'Available', ...record };
  const product = withChargedPrices(served, title) as ProductRecord;
  // Stands in for `ListingPage` with one product on a single page, neither loading nor failed;
  // `ListCart` and `ListChoice` are the real classes.
  const page = {
    filterItemsOfType: signal([product]),
    totalLength: signal(1),
    countPerPage: 25,
    currentPageInPagination: signal(1),
    loading: signal(false),
    failed: signal(false),
    category: signal(''),
  };
  TestBed.configureTestingModule({ providers: [ListCart, ListChoice, { provide: ListingPage, useValue: page }] });
  const fixture = TestBed.createComponent(grids.get(title) as Type<unknown>);
  // The DOM is read only after rendering has settled.
  await fixture.whenStable();
  const view = fixture.nativeElement as HTMLElement;
  // told to screen readers alone
  for (const words of view.querySelectorAll('.visually-hidden')) words.remove();
  // Matches come in document order, so `offers` must list the price before the button. A card with
  // no match gives an empty array.
  const shown = view.querySelectorAll('.price, .stock, app-sold-out, .btn-primary, .btn-outline-primary');
  expect(Array.from(shown, ({ textContent }) => textContent.trim())).toEqual(offers);
  // The label in `lacks` is more than test wording: rows called 'a marked colour' expect no
  // picture and all others expect one, so rewording that label changes what is checked.
  expect(view.querySelector('app-card-picture img') !== null).toBe(lacks !== 'a marked colour');
});
