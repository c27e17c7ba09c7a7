/*
 * Opens a shop by its title, then checks where that shop's listings and products lead and which
 * outlet's goods it asks for. Each table row is one shop with its input and the outcome. The first
 * two tables navigate for real and read the address back from the router; the last sets the chosen
 * and the stored outlet and reads a number.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AppService } from '../core/requests/app.service';
import { ListingChoice, ListingOpener, ListingPlace } from './listing-opener';
import { OutletService } from './outlet';
import { ProductOpener } from './product-opener';
import { ShopTitle } from '../core/shop/shop-settings';
import { openShop } from '../core/testing/shop-under-test';

/**
 * Pads the given terms with empty ones up to 13, so `combined('A,B', 'Mugs')` has two filled and
 * eleven empty. More than 13 would throw, as an array cannot have a negative length.
 */
const combined = (...first: string[]) =>
  `/productListing?${[...first, ...Array<string>(13 - first.length).fill('')].map((text) => `terms=${text}`).join('&')}&type=combine`;

// The place matters as well as the shop: Decor at Ostrevy gives a combined listing from the page,
// but search results from the header. Palvestro's address is spelled out because it has seven
// terms, which `combined` cannot build.
it.each<[ShopTitle, ListingChoice, ListingPlace, string]>([
  ['Kestrune', {}, 'page', combined()],
  ['Kestrune', { brand: ['A', 'B'], category: 'Mugs' }, 'header', combined('A,B', 'Mugs')],
  [
    'Palvestro',
    { category: 'fruits' },
    'header',
    '/productListing?terms=&terms=fruits&terms=&terms=&terms=&terms=&terms=&type=combine',
  ],
  ['Zorvik', { category: 'Nightwear' }, 'page', '/product?terms=Nightwear&terms=Category&type=searchresults'],
  ['Zorvik', {}, 'page', combined()],
  ['Ostrevy', { category: 'Decor' }, 'page', combined('', 'Decor')],
  ['Ostrevy', { category: 'Decor' }, 'header', '/product?terms=Decor&terms=Category&type=searchresults'],
  ['Trombey', { brand: 'Halvrek' }, 'homeTiles', '/productListing?terms=Halvrek&terms=Brand&type=searchresults'],
  ['Quelmar', { category: 'Bags' }, 'homeTiles', '/productListing?terms=&type=last90days'],
])('%s opens %j from the %s', async (shop, choice, place, url) => {
  openShop(shop);
  await TestBed.inject(ListingOpener).openListing(choice, place);
  expect(decodeURIComponent(TestBed.inject(Router).url)).toBe(url);
});

it.each<[ShopTitle, 'card' | 'page', string]>([
  ['Kestrune', 'card', '/product-details/7'],
  ['Marvolt Cosmetics', 'card', '/product-details?url=Products&id=7'],
  ['Quelmar', 'card', '/company-details1/7'],
  ['Quelmar', 'page', '/product-details/7'],
])('%s opens a product from a %s', async (shop, from, url) => {
  openShop(shop);
  await TestBed.inject(ProductOpener).openProduct(7, from);
  expect(TestBed.inject(Router).url).toBe(url);
});

// A chosen outlet of 1 gives way to the stored one, so '1' with '8' stored gives 8, while '3'
// stays 3.
it.each<[ShopTitle, string | number | null, string | undefined, number, number]>([
  ['Kestrune', null, undefined, 0, 0],
  ['Kestrune', '3', '8', 0, 3],
  ['Kestrune', '1', '8', 0, 8],
  ['Kestrune', 1, undefined, 0, 0],
  ['Salvinth', '', undefined, 1, 1],
  ['Vindrakol', '0', undefined, 0, 1],
])('%s with outlet %s and %s stored asks for the goods of an outlet', (shop, outletId, stored, otherwise, outlet) => {
  openShop(shop);
  TestBed.inject(AppService).outletId.set(outletId);
  // Skipped without a value, since `setItem` would store undefined as the word "undefined".
  if (stored) localStorage.setItem('vindrakolOutletId', stored);
  expect(TestBed.inject(OutletService).outletInEffect(otherwise)).toBe(outlet);
});
