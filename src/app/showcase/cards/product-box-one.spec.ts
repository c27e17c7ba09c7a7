/*
 * Draws the product card once for each row of a table and compares all its text with the expected
 * line. A row names the shop, the product's fields and the text, so the same card is checked in
 * the form that each shop gives it.
 */
import { TestBed } from '@angular/core/testing';
import { ProductRecord } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { openShop } from '../../core/testing/shop-under-test';
import { ProductBoxOneComponent } from './product-box-one.component';

function textOf(shop: ShopTitle, product: Partial<ProductRecord>): string {
  // One test draws many cards, so the module of the previous shop has to go before openShop sets
  // up the next; TestBed refuses new configuration once it has created a component.
  TestBed.resetTestingModule();
  openShop(shop);
  const card = TestBed.createComponent(ProductBoxOneComponent);
  // The input is required, so it is set before the first change detection reads it.
  card.componentRef.setInput('product', { id: 1, ...product });
  card.detectChanges();
  const texts = document.createTreeWalker(card.nativeElement as HTMLElement, NodeFilter.SHOW_TEXT);
  const words = [];
  // Splitting node by node keeps the words of neighbouring elements apart, where textContent would
  // join them. Nodes of mere white space leave empty strings, which the filter below drops.
  while (texts.nextNode()) words.push(...(texts.currentNode.nodeValue ?? '').split(/\s+/));
  return words.filter(Boolean).join(' ');
}

const pricing = (raw: object) => ({ pricing: { raw } });

it('draws the product in the form of the shop', () => {
  // Rows with price 0 show that 0 does not count as a price: Kestrune then names the brand, or
  // offers "Price Enquiry" if there is none.
  const cases: [ShopTitle, Partial<ProductRecord>, string][] = [
    [
      'Pomberlin',
      { name: 'super vexor oil', ...pricing({ price: 12 }) },
      'Super VEXOR Oil VIEW DETAILS ₹ 12 VIEW DETAILS',
    ],
    [
      'Pomberlin',
      { name: 'VEXOR', type: 'Variable', ...pricing({ price: 12, price_range: '10 - 14' }) },
      'VEXOR SELECT OPTIONS ₹ 10 - 14 SELECT OPTIONS',
    ],
    ['Pomberlin', {}, 'VIEW DETAILS Enquiry VIEW DETAILS'],
    ['Yarrowin', { name: 'Mug', type: 'Variable', ...pricing({ price: 0 }) }, 'Mug Enquiry'],
    [
      'Kestrune',
      { name: 'Serum', brand: { name: 'Yorrik Labs' }, ...pricing({ price: 0 }) },
      'Serum VIEW DETAILS Brand: Yorrik Labs',
    ],
    ['Kestrune', { name: 'Serum', ...pricing({ price: 0 }) }, 'Serum VIEW DETAILS Price Enquiry'],
    ['Vindrakol', { name: 'Rice', ...pricing({ price: 5 }) }, 'Rice VIEW DETAILS'],
    ['Trombey', { name: 'Drill', ...pricing({ price: 5 }) }, 'ADD TO CART Drill SR 5'],
    [
      'Salvinth',
      { name: 'bagasse plate with four compartments, ten inches' },
      'Bagasse Plate With Four Compartments, Te',
    ],
    ['Dristafel', { name: 'Seal' }, ''],
    ['Trelmont', { name: 'GI pipe', sku: 'P1' }, 'GI pipe SKU: P1 Brand: - Add to Cart : GI pipe'],
  ];
  for (const [shop, product, text] of cases) expect(textOf(shop, product)).toBe(text);
});
