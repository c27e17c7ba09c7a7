/*
 * Runs PageArrival against a tiny shop with a real router and checks which element has the focus
 * after a navigation. A single component serves each URL, so its heading element stays, and the
 * shared `product` signal changes the words separately, as when data comes late. The usual path is
 * to open `/1`, focus the link there, go to `/2` and then let the product arrive.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, RouterOutlet } from '@angular/router';
import { openShop } from '../testing/shop-under-test';
import { PageArrival } from './page-arrival';

const product = signal('Tea');

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<h1>{{ product() }}</h1>
    <a href="#/next">Next</a>`,
})
class PageComponent {
  protected readonly product = product;
}

@Component({
  imports: [RouterOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<input aria-label="Search" />
    <main><router-outlet /></main>`,
})
class ShopComponent {}

const focused = () => document.activeElement?.textContent || document.activeElement?.getAttribute('aria-label');
/**
 * Arrivals are handled in a timer and text changes by a MutationObserver; both have run when this
 * pause ends.
 */
const rest = () => new Promise((over) => setTimeout(over, 5));

function drawShop() {
  openShop('Kestrune');
  product.set('Tea');
  const view = TestBed.createComponent(ShopComponent);
  const host = view.nativeElement as HTMLElement;
  // Headings are searched for in the document, and only an attached element can take the focus.
  document.body.append(host);
  const router = TestBed.inject(Router);
  router.resetConfig([{ path: ':id', component: PageComponent }]);
  // Has to listen before the first navigation, or it would not know which page is open.
  TestBed.inject(PageArrival).watch();
  return { view, host, router };
}

/** A shop whose page for all products stays, and shows the next one when that has arrived. */
async function openProduct() {
  const { view, host, router } = drawShop();
  const go = async (url: string) => {
    await router.navigateByUrl(url);
    await rest();
  };
  const arrives = async (name: string) => {
    product.set(name);
    await view.whenStable();
    await rest();
  };
  await go('/1');
  host.querySelector('a')?.focus();
  return { go, arrives, search: host.querySelector('input') as HTMLInputElement };
}

describe('the focus on a new page', () => {
  it('waits for the heading of the new product, although the page keeps the element', async () => {
    const { go, arrives } = await openProduct();
    await go('/2');
    // The heading is the same element and still says Tea, so it does not count as new yet.
    expect(focused()).toBe('Next');
    await arrives('Coffee');
    expect(focused()).toBe('Coffee');
  });

  // `/2?sort=price` is still page `/2`, while `&id=7` makes the other URL `/2id=7`, a different
  // page.
  it.each([
    ['/2?sort=price', 'Next'],
    ['/2?url=Drinks&id=7', 'Coffee'],
  ])('takes the query for a new page only where it names something: %s', async (url, expected) => {
    const { go, arrives } = await openProduct();
    await go('/2');
    await arrives('Milk');
    document.querySelector('a')?.focus();
    await go(url);
    await arrives('Coffee');
    expect(focused()).toBe(expected);
  });

  // Control is a modifier and leaves the arrival waiting; Tab counts as an act of the customer and
  // ends it.
  it.each([
    ['Control', 'Coffee'],
    ['Tab', 'Next'],
  ])('after the key %s, pressed while the page loads, is on "%s"', async (key, expected) => {
    const { go, arrives } = await openProduct();
    await go('/2');
    dispatchEvent(new KeyboardEvent('keydown', { key }));
    await arrives('Coffee');
    expect(focused()).toBe(expected);
  });

  it('goes to the first page that comes, once the customer has asked for one', async () => {
    const { view, router } = drawShop();
    // Without a press beforehand, the first page of a visit leaves the focus alone.
    dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    await router.navigateByUrl('/2');
    await view.whenStable();
    await vi.waitFor(() => expect(focused()).toBe('Tea'));
  });

  it('stays in the header where a screen reader puts it later', async () => {
    const { go, arrives, search } = await openProduct();
    await go('/2');
    await arrives('Coffee');
    // Focusing by script sends no key, as with a screen reader, so the page still waits when the
    // heading changes again. The heading has had the focus once, and that keeps it from being
    // taken out of the header.
    search.focus();
    await arrives('Coffee, 500 g');
    expect(focused()).toBe('Search');
  });
});
