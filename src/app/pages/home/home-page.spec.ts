import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { HomePage } from './home-page';

/**
 * A reply in the shape of the services' own, with ids counted from 0 and a fixed total of 12
 * however many names are given.
 */
const named = (...names: string[]) => ({
  success: 1,
  result: {
    data: names.map((name, id) => ({ id, name, is_featured_products: name !== 'plain' })),
    total: { value: 12 },
  },
});

function openPage(): HomePage {
  // The constructor of HomePage scrolls to the top, so the call is replaced before the page is
  // made.
  window.scrollTo = () => undefined;
  TestBed.configureTestingModule({ providers: [HomePage] });
  return TestBed.inject(HomePage);
}

it('shows the products of the category that was chosen last, whichever reply comes last', async () => {
  const services = openShop('Palvestro');
  const answers = new Map<string, (reply: object) => void>();
  // Each request stays open until the test calls its stored resolve, which lets the replies arrive
  // in a chosen order. An empty category list turns into the key ''.
  services.answer(
    'GET_FILTER_PRODUCTS',
    ({ extras }) => new Promise((resolve) => answers.set(String(extras?.find['category']), resolve)),
  );
  services.answer('GET_ALLCATEGORIES', named('Spices', 'FRUITS', 'Vegetables'));
  const page = openPage();
  await replies();
  // The unfiltered load comes first; then the strip, which drops Spices, asks for its first
  // category.
  expect([...answers.keys()]).toEqual(['', 'FRUITS']);
  page.getFilterByProduct({ name: 'Vegetables' });

  answers.get('Vegetables')?.(named('Beetroot'));
  await replies();
  // These two replies belong to older requests and must not replace Beetroot.
  answers.get('FRUITS')?.(named('Grapes'));
  answers.get('')?.(named('Anything'));
  await replies();
  expect(page.products()).toMatchObject([{ name: 'Beetroot' }]);
  expect([page.totalLength(), page.active()]).toEqual([12, 'Vegetables']);
});

it('asks for no category that the shop does not have', async () => {
  const services = openShop('Palvestro');
  services.answer('GET_ALLCATEGORIES', named('Spices'));
  openPage();
  await replies();
  // One request with an empty category list: Spices is not in the strip, so no second one follows.
  expect(services.sentTo('GET_FILTER_PRODUCTS').map(({ extras }) => extras?.find['category'])).toEqual([[]]);
});

it('sends guests of Vospery and Vindrakol to sign in, and back to the page', async () => {
  for (const [shop, userId, opens] of [
    ['Vospery', '', '/login-new?url=%2F'],
    ['Vindrakol', '', '/login-new?url=%2F'],
    ['Vospery', '5', '/productListing'],
    ['Yarrowin', '', '/productListing'],
  ] as const) {
    TestBed.resetTestingModule();
    openShop(shop);
    if (userId) localStorage.setItem('UserId', userId);
    openPage().openListing({ category: 'Mugs' });
    await replies();
    expect(TestBed.inject(Router).url.slice(0, opens.length)).toBe(opens);
  }
});
