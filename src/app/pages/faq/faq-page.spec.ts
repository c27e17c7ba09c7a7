/*
 * Checks how FaqPage pairs and filters a reply with gaps in it.
 */
import { TestBed } from '@angular/core/testing';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { FaqPage } from './faq-page';

/**
 * 'lost' shares its position with a null title and drops out; 'Price' has no partner and gets an
 * empty answer.
 */
const groups = [
  { faq_details: [null, { title: 'Where?' }], faq_details_desc: [{ description: 'lost' }, { description: 'Here' }] },
  { faq_details: [{ title: 'When?' }, { title: 'Price' }], faq_details_desc: [{ description: 'Now' }] },
  { faq_details: null },
];

// 'p.i' finds 'Price' since the dot matches the r; '[' is no valid pattern.
it.each([
  ['', ['Where?=Here', 'When?=Now', 'Price=']],
  ['WHE', ['Where?=Here', 'When?=Now']],
  ['p.i', ['Price=']],
  ['[', []],
])('pairs questions and answers by position, and "%s" typed before they come finds %j', async (typed, found) => {
  vi.spyOn(window, 'scrollTo').mockReturnValue();
  openShop('Kestrune').answer('FAQS_GET_ALL', { result: { data: groups } });
  const page = TestBed.runInInjectionContext(() => new FaqPage());
  // Typed before the reply is in, so the filter must apply to data that comes later.
  page.search.set(typed);
  await replies();
  expect(page.dataOptions().map(({ title, description }) => `${title}=${description}`)).toEqual(found);
});
