/*
 * Alters the text nodes of a rendered bill the way page translators do, then changes its signals
 * and expects the app's present words and figures. `drawBill` renders the component, starts the
 * watch and returns `translate`, which applies one of the `translators` to the texts, and `shown`,
 * which waits for Angular and reads the words. The tests alternate the two; the wait for a task's
 * end in between lets mutation observers run first.
 */
import { ChangeDetectionStrategy, Component, RendererFactory2, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PageTranslation } from './page-translation';

const font = (words: string) => Object.assign(document.createElement('font'), { textContent: words });

/** Ways to put the translation of a text into its place. */
const translators: Record<string, (text: Text, words: string) => void> = {
  'puts it in place of the text': (text, words) => text.replaceWith(font(words)),
  'inserts it, then takes the text out': (text, words) => {
    text.before(font(words));
    text.remove();
  },
  'takes the text out, then inserts it': (text, words) => {
    // Read before the removal, as a detached text has neither sibling nor parent.
    const { nextSibling, parentNode } = text;
    text.remove();
    parentNode?.insertBefore(font(words), nextSibling);
  },
  'wraps the text': (text, words) => {
    // The app's own text node stays in use here, one level deeper and with foreign words in it.
    const around = font('');
    text.replaceWith(around);
    around.append(text);
    text.data = words;
  },
  'puts a plain text in its place': (text, words) => text.replaceWith(words),
  'puts a plain text there, and drops comments between texts': (text, words) => {
    const { nextSibling, parentNode } = text;
    text.remove();
    parentNode?.insertBefore(new Text(words), nextSibling);
    if (nextSibling instanceof Comment && nextSibling.nextSibling) nextSibling.remove();
  },
  'joins a sentence in its first text': (text, words) => {
    // Just the first text of a parent gets words; later ones, and those in `b` and `s`, vanish
    // without a substitute.
    if (text.previousSibling || text.parentElement?.matches('b, s')) text.remove();
    else text.replaceWith(font(words));
  },
};

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>Bill</h2>
    <p>
      Total
      @if (count() > 1) {
        for {{ count() }}
      }
      <b>₹{{ total() }}</b>
      @if (before(); as before) {
        <s>₹{{ before }}</s>
      }
      {{ tax() }}
    </p>
    <p>
      @for (name of names(); track name) {
        {{ name }}
      }
    </p>
    <p [attr.aria-label]="total() ? 'Total: ' + total() : null">
      <span>{{ note() }}</span>
    </p>
  `,
})
class BillComponent {
  readonly count = signal(1);
  readonly total = signal(500);
  readonly before = signal(0);
  readonly tax = signal('with tax');
  readonly names = signal(['tea', 'rice', 'salt']);
  readonly note = signal('Thank you');
}

/** Every task of the browser's ends with what its observers have to do. */
const taskEnds = () => new Promise((ended) => setTimeout(ended));

async function drawBill() {
  const view = TestBed.createComponent(BillComponent);
  const host = view.nativeElement as HTMLElement;
  document.body.append(host);
  TestBed.inject(PageTranslation).watch();
  await view.whenStable();
  const texts = () => {
    const walker = document.createTreeWalker(host, NodeFilter.SHOW_TEXT);
    const found: Text[] = [];
    while (walker.nextNode()) found.push(walker.currentNode as Text);
    // Texts inside a `font` are left out, so a second round does not translate them again. The
    // list is complete before any node is replaced, which would disturb the walk.
    return found.filter(({ data, parentElement }) => data.trim() && parentElement?.nodeName !== 'FONT');
  };
  return {
    bill: view.componentInstance,
    host,
    translate: async (translator: (text: Text, words: string) => void) => {
      for (const text of texts()) translator(text, `~${text.data}`);
      await taskEnds();
    },
    /** Without the marks of translated words, which a translator that changes the text itself leaves there. */
    shown: async () => {
      await view.whenStable();
      // One string for each child of the host. The pattern drops `~` and white space, so `~₹600`
      // reads `₹600`.
      return Array.from(host.children, ({ textContent }) => textContent.match(/₹?\w+/g)?.join(' '));
    },
  };
}

describe('a page that the browser translates', () => {
  for (const [does, translator] of Object.entries(translators)) {
    it(`shows what the app changes when the translator ${does}`, async () => {
      const { bill, host, shown, translate } = await drawBill();
      await translate(translator);
      // Without this, a translator that did nothing would pass the rest.
      expect(host.textContent).toContain('~Bill');

      bill.count.set(2);
      bill.total.set(600);
      bill.before.set(700);
      // As the list is tracked by name, salt moves ahead of tea, rice goes and oil is new: nodes
      // are moved, destroyed and created in one change.
      bill.names.set(['salt', 'tea', 'oil']);
      bill.note.set('Come again');
      expect(await shown()).toEqual(['Bill', 'Total for 2 ₹600 ₹700 with tax', 'salt tea oil', 'Come again']);

      await translate(translator);
      bill.count.set(1);
      bill.before.set(0);
      bill.names.set(['oil', 'salt']);
      expect(await shown()).toEqual(['Bill', 'Total ₹600 with tax', 'oil salt', 'Come again']);
    });
  }

  it('is noticed by the first text, even if that stands alone', async () => {
    const { bill, host, shown } = await drawBill();
    // The string becomes a new text node, so Angular's own is detached and a write to that one
    // alone would not be seen.
    host.querySelector('b')?.firstChild?.replaceWith('~₹500');
    await taskEnds();
    bill.total.set(600);
    expect((await shown())[1]).toBe('Total ₹600 with tax');
  });

  it('is known from one that the app alone changes, which keeps the methods of Angular', async () => {
    const { bill, shown } = await drawBill();
    const renderer = Object.getPrototypeOf(TestBed.inject(RendererFactory2).createRenderer(null, null)) as object;
    const methods = { ...Object.getOwnPropertyDescriptors(renderer) };
    for (const count of [2, 1, 3]) {
      bill.count.set(count);
      bill.before.set(count * 100);
      bill.names.set(['salt', `tea ${count}`]);
      bill.note.set(`Thank you ${count} times`);
      await shown();
      await taskEnds();
    }
    expect(Object.getOwnPropertyDescriptors(renderer)).toEqual(methods);
  });

  it('shows no words that have changed while their translation was on its way', async () => {
    const { bill, shown, translate } = await drawBill();
    bill.total.set(600);
    bill.tax.set('free of tax');
    await shown();
    // The late translation is made from the former words: `₹600` comes back as `₹500`, and `free
    // of tax` as `with tax`.
    await translate((text) => text.replaceWith(font(text.data.replace('600', '500').replace('free of', 'with'))));
    expect((await shown())[1]).toBe('Total ₹600 free of tax');

    await translate((text, words) => text.replaceWith(font(words)));
    bill.tax.set('plus tax');
    // Drawn before the next change, or `plus tax` would never have been on the page for a
    // translator to pick up.
    await shown();
    bill.tax.set('free of tax');
    await shown();
    await translate((text) => text.replaceWith(font(text.data.replace('free of', 'plus'))));
    expect((await shown())[1]).toBe('Total ₹600 free of tax');
  });

  it('keeps no former figures in attributes, whose translation may come late', async () => {
    const { bill, host, shown, translate } = await drawBill();
    const labelled = host.querySelector('[aria-label]');
    const label = () => labelled?.getAttribute('aria-label');
    for (const total of [600, 700]) {
      bill.total.set(total);
      await shown();
      await taskEnds();
      // it may have taken the words more than once
      for (let time = 0; time < 2; time++) {
        // At a total of 600 this writes `~Total: 500`, the former figure, and `Total: 600` has to
        // come back.
        labelled?.setAttribute('aria-label', `~Total: ${total - 100}`);
        await translate((text, words) => text.replaceWith(font(words)));
        expect(label()).toBe(`Total: ${total}`);
      }
    }
    // This one carries the present figure, so it is left in place.
    labelled?.setAttribute('aria-label', '~Total: 700');
    await taskEnds();
    expect(label()).toBe('~Total: 700');
    // A total of 0 turns the binding to null, which removes the attribute, translated or not.
    bill.total.set(0);
    await shown();
    await taskEnds();
    expect(label()).toBeNull();
  });

  it('shows it after the customer has gone back to the original words', async () => {
    const { bill, host, shown, translate } = await drawBill();
    await translate((text, words) => text.replaceWith(font(words)));
    // Cutting off the `~` restores the words but not the nodes: new texts stand where the `font`
    // elements were, and later changes must still reach the page.
    for (const each of host.querySelectorAll('font')) each.replaceWith(each.textContent.slice(1));
    await taskEnds();
    bill.total.set(600);
    bill.names.set(['salt']);
    expect(await shown()).toEqual(['Bill', 'Total ₹600 with tax', 'salt', 'Thank you']);
  });
});
