/*
 * Runs MenuPage and PackageCartPage without their templates against fake services, and checks the
 * requests sent, the signals, the URL and the alerts. The first answers are set before a page is
 * made, because making one already sends requests; replies() then lets the answers arrive.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { closedShop } from '../../cart/hours/closed-shop';
import { AlertService } from '../../core/messages/alert.service';
import { somethingBad } from '../../core/requests/failure.service';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { PackageCartPage } from './cart/package-cart-page';
import { MenuPage } from './menu/menu-page';

let services: FakeServices;
let alerts: string[];

const accepted = (data: unknown) => ({ success: 1, status_code: 200, result: { data } });

beforeEach(() => {
  services = openShop('Quirrel');
  TestBed.configureTestingModule({ providers: [MenuPage, PackageCartPage] });
  // Choosing a category and turning the page scroll the window, which must not depend on the
  // test's DOM.
  vi.stubGlobal('scrollTo', vi.fn());
  alerts = [];
  // Subscribed before any page is made, so an alert from its first request is recorded too.
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
});

afterEach(() => vi.unstubAllGlobals());

describe('the menu', () => {
  async function open(query = '', names = ['Meals', 'Rice Batter', 'Drinks', 'Millet BATTER']): Promise<MenuPage> {
    services.answer('GET_ALLCATEGORIES', accepted(names.map((name) => ({ name }))));
    // The URL must stand before MenuPage is made: its constructor loads at once, and a later
    // navigation would load a second time and break the check for a single request.
    await TestBed.inject(Router).navigateByUrl(`/product-listing?${query}`);
    const page = TestBed.inject(MenuPage);
    await replies();
    return page;
  }

  // Without a known menutype, the name in category, else in terms, decides the menu: "Idli Batter"
  // matches no category but opens the first batter one. With a known menutype, terms counts only
  // for searchresults, so the third row passes over Drinks and opens Meals.
  it.each([
    ['', 'Meals'],
    ['menutype=/batter', 'Rice Batter'],
    ['menutype=/menu&terms=Drinks', 'Meals'],
    ['menutype=/menu&type=searchresults&terms=Drinks&terms=Category', 'Drinks'],
    ['category=Millet BATTER&terms=Drinks', 'Millet BATTER'],
    ['menutype=/other&terms=Idli Batter', 'Rice Batter'],
    ['type=searchresults&terms=Dosa&terms=Product Name', 'Meals'],
  ])('"%s" opens %s', async (query, name) => {
    const page = await open(query);
    expect(page.allCategories()).toHaveLength(2);
    expect(services.sentTo('GET_FILTER_PRODUCTS').map(({ extras }) => extras?.find['category'])).toEqual([[name]]);
  });

  it('is empty, not broken, without categories', async () => {
    const page = await open('menutype=/batter', ['Meals']);
    expect([page.selectedCategoryProducts(), page.loadErroPage()]).toEqual([[], false]);
  });

  it('shows the newest reply, and keeps it when a later load fails', async () => {
    const page = await open();
    const waiting: ((reply: object) => void)[] = [];
    services.answer('GET_FILTER_PRODUCTS', () => new Promise((reply) => waiting.push(reply)));
    page.getSelectedCategory({ name: 'Drinks' });
    page.getSubCategory({ name: 'Tea' });
    // Tea was asked for last but is answered first. The late reply for Drinks belongs to a
    // replaced request and is dropped, so product 2 stays.
    waiting[1](accepted([{ id: 2 }]));
    await replies();
    waiting[0](accepted([{ id: 1 }]));
    await replies();
    services.fail('GET_FILTER_PRODUCTS', { message: 'Down' });
    await page.getPageProducts(2);
    expect(services.sentTo('GET_FILTER_PRODUCTS').at(-1)?.extras).toMatchObject({
      find: { category: ['Tea'] },
      paginationDetails: { limit: 2 },
    });
    // getPageProducts moved the page to 2 and set it back to 1 when the load failed; the dishes
    // were not cleared meanwhile.
    expect([page.selectedCategoryProducts(), page.page(), alerts]).toEqual([[{ id: 2 }], 1, ['Down']]);
  });
});

describe('the cart page', () => {
  async function proceed(): Promise<string> {
    const page = TestBed.inject(PackageCartPage);
    await replies();
    await page.goToCheckout();
    return TestBed.inject(Router).url;
  }

  // No record and an empty list of windows both let the customer through, but a record that lacks
  // the list is told as a failure.
  it.each([
    ['no record', [], '/checkout-new', []],
    ['no windows', [{ order_acceptance_timing: [] }], '/checkout-new', []],
    ['a record without hours', [{}], '/', [somethingBad]],
    ['a closed shop', [{ order_acceptance_timing: [{ from: '10:00 PM', to: '02:00 AM' }] }], '/', [closedShop]],
  ])('with %s', async (_, data, url, told) => {
    services.answer('ACCEPTANCE_TIMINGS', accepted(data));
    expect([await proceed(), alerts]).toEqual([url, told]);
  });

  it('loads the hours again after a failure, so that the next press opens checkout', async () => {
    services.fail('ACCEPTANCE_TIMINGS', { message: 'Down' });
    TestBed.inject(PackageCartPage);
    services.answer('ACCEPTANCE_TIMINGS', accepted([]));
    // Both calls get the same page from TestBed. The first press finds no hours because the load
    // at the start failed, the second finds those fetched since.
    expect([await proceed(), await proceed()]).toEqual(['/', '/checkout-new']);
    expect(alerts).toEqual(['Down', somethingBad]);
  });
});
