/*
 * Tests how the product page loads its two records, basic and detail, through real navigation.
 * `open` holds back each reply under a name such as "basic 2", and the tests release them with
 * `land` in the order they want, so that late, missing and refused replies can be played through.
 * They check that two products never mix, that a failure is told once and in the right way, and
 * that each record is asked for once per product.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { chooseOption } from '../../../cart/variants/variant-choice';
import { FailureService } from '../../../core/requests/failure.service';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { openShop, replies } from '../../../core/testing/shop-under-test';
import { ProductDetailsPage } from './product-details-page';

/**
 * The page is provided by the component, so it lives through a change of parameters on the same
 * route and is destroyed when the route is left.
 */
@Component({ providers: [ProductDetailsPage], changeDetection: ChangeDetectionStrategy.OnPush, template: '' })
class HostComponent {
  readonly page = inject(ProductDetailsPage);
}

type Load = 'basic' | 'detail';
/**
 * "none" is a successful reply with an empty list, "refused" one with `success: 0`.
 */
type Outcome = 'found' | 'none' | 'refused';

async function open(url: string, shop: ShopTitle = 'Kestrune') {
  const services = openShop(shop);
  // Asking again for the same record replaces the entry, so `land` answers the latest request
  // under that name.
  const waiting = new Map<string, (reply: object) => void>();
  services.answer('PRODUCT_DETAILS', ({ extras, outlet_id }) => {
    // The basic request carries an `outlet_id` and the detail request does not; nothing else is
    // used to tell them apart.
    const name = `${outlet_id === undefined ? 'detail' : 'basic'} ${String(extras?.find['id'])}`;
    return new Promise<object>((reply) => waiting.set(name, reply));
  });
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  const alert = vi.spyOn(TestBed.inject(FailureService), 'show').mockResolvedValue();
  // The last route has no component: going there removes the host and with it the page.
  TestBed.inject(Router).resetConfig([
    { path: 'product-details/:id', component: HostComponent },
    { path: 'product-details', component: HostComponent },
    { path: '', children: [] },
  ]);
  const harness = await RouterTestingHarness.create();
  const { page } = await harness.navigateByUrl(url, HostComponent);
  await replies();

  const land = async (load: Load, id: number, outcome: Outcome = 'found') => {
    // Two options, so that a test can pick position 1. No `current_index` is sent, so one that is
    // found later comes from the page.
    const data = outcome === 'found' ? [{ id, variant: { option_values: [{ id: 11 }, { id: 12 }] } }] : [];
    // For a record that was not asked for this does nothing, without an error.
    waiting.get(`${load} ${id}`)?.({ success: outcome === 'refused' ? 0 : 1, status_code: 200, result: { data } });
    await replies();
  };
  return {
    page,
    alert,
    land,
    landBoth: async (id: number, outcome?: Outcome) => {
      await land('basic', id, outcome);
      await land('detail', id, outcome);
    },
    go: async (next: string) => {
      await harness.navigateByUrl(next);
      await replies();
    },
    shown: () => [page.product()?.id, page.newProductDetails()?.id],
    asked: () => services.sentTo('PRODUCT_DETAILS').map(({ extras }) => extras?.find['id']),
  };
}

it.each<[Load, (number | undefined)[]]>([
  ['basic', [2, undefined]],
  ['detail', [undefined, 2]],
])('never mixes two products when the %s record of the next one comes first', async (first, expected) => {
  const { land, landBoth, go, shown } = await open('/product-details/1');
  await landBoth(1);
  await go('/product-details/2');
  // The old product stays complete until something of the next one arrives.
  expect(shown()).toEqual([1, 1]);
  await land(first, 2);
  // The first record of product 2 also clears the other record of product 1, instead of leaving
  // the two side by side.
  expect(shown()).toEqual(expected);
});

it('drops late replies, for a product that is no longer wanted and after the page has gone', async () => {
  const { alert, landBoth, go, shown } = await open('/product-details/1');
  await go('/product-details/2');
  await landBoth(2);
  // These are the replies for product 1, which come after those for product 2 and must change
  // nothing.
  await landBoth(1);
  expect(shown()).toEqual([2, 2]);
  await go('/product-details/3');
  await go('/');
  // The page is gone by now, so even a refusal has nobody to alert.
  await landBoth(3, 'refused');
  expect(alert).not.toHaveBeenCalled();
});

it.each<[Outcome, string]>([
  ['none', 'unknown'],
  ['refused', 'failed'],
])('a first load that ends with "%s" is told as %s, until a second try succeeds', async (outcome, trouble) => {
  const { page, alert, landBoth, shown } = await open('/product-details/1');
  await landBoth(1, outcome);
  expect(page.trouble()).toBe(trouble);
  void page.load();
  await replies();
  // The trouble goes as soon as the second try starts, before its replies are in.
  expect(page.trouble()).toBeUndefined();
  await landBoth(1);
  expect(shown()).toEqual([1, 1]);
  // With nothing on the page yet, `trouble` tells of the failure, and an alert would say it twice.
  expect(alert).not.toHaveBeenCalled();
});

it('keeps the shown product, with one alert, when it fails to load again, and offers the next one anew', async () => {
  const { page, alert, landBoth, go, shown } = await open('/product-details/1');
  await landBoth(1);
  // The same product with another query loads again, this time with a product already showing.
  await go('/product-details/1?url=Serum');
  await landBoth(1, 'refused');
  expect([shown(), page.trouble()]).toEqual([[1, 1], undefined]);
  // Both requests were refused, yet they make one alert together.
  expect(alert).toHaveBeenCalledOnce();
  await go('/product-details/2');
  await landBoth(2, 'refused');
  // For another product the shown one is no fallback: both records are cleared and the failure
  // counts as that of a first load, so the alert count stays at one.
  expect([shown(), page.trouble()]).toEqual([[undefined, undefined], 'failed']);
  expect(alert).toHaveBeenCalledOnce();
  void page.load();
  await replies();
  await landBoth(2);
  expect([shown(), page.trouble()]).toEqual([[2, 2], undefined]);
});

it('sets the product up by its detail record alone, and says that something failed', async () => {
  const { page, alert, land, shown } = await open('/product-details/1');
  const setUp = vi.fn();
  page.bothLoaded.subscribe(setUp);
  await land('detail', 1);
  expect(setUp).not.toHaveBeenCalled();
  await land('basic', 1, 'refused');
  // A refused basic record still completes the pair, so whoever waits for `bothLoaded` is not left
  // hanging.
  expect(setUp).toHaveBeenCalledOnce();
  expect(shown()).toEqual([1, 1]);
  expect(alert).toHaveBeenCalledOnce();
});

it("keeps the customer's pick over a reload, and not for another product", async () => {
  const { page, landBoth, go } = await open('/product-details/1');
  await landBoth(1);
  // Picks the second option, which the reload has to carry over to the fresh record.
  page.product.update((product) => product && chooseOption(product, 1));
  await go('/product-details/1?url=Serum');
  await landBoth(1);
  expect(page.product()?.current_index).toBe(1);
  await go('/product-details/2');
  await landBoth(2);
  // Product 2 has a second option as well, so a leftover position 1 would have fitted and gone
  // unnoticed without this check.
  expect(page.product()?.current_index).toBeUndefined();
});

// Each product gives two requests, and an added `url` parameter causes no third. In the last case
// the shop does not take the id from the query: the requests carry `null`, and a changed query id
// does not ask again.
it.each<[ShopTitle, string, string, unknown[]]>([
  ['Kestrune', '/product-details/1', '/product-details/2?url=Serum', [1, 1, 2, 2]],
  ['Marvolt Cosmetics', '/product-details?id=1', '/product-details?id=2&url=Products', [1, 1, 2, 2]],
  ['Kestrune', '/product-details?id=1', '/product-details?id=2', [null, null]],
])('%s asks once for each record at %s and then %s', async (shop, first, second, ids) => {
  const { go, asked } = await open(first, shop);
  await go(second);
  expect(asked()).toEqual(ids);
});
