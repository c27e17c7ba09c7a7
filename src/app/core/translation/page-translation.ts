import { Injectable, RendererFactory2, inject, type Renderer2 } from '@angular/core';

/** What stands inside a sentence. A translator may move words from one of them to the next. */
const phrases = 'b, bdi, del, em, font, i, ins, mark, s, small, span, strong, sub, sup, u';

const blockOf = (node: Node): Element | null | undefined =>
  (node instanceof Element ? node : node.parentElement)?.closest(`:not(${phrases})`);

const hasWords = (node: Node) => node instanceof Text || (node instanceof Element && node.matches(phrases));

const addsFont = ({ addedNodes }: MutationRecord) => addedNodes[0]?.nodeName === 'FONT';

/** Neither elements of the app, nor served markup, nor the copies inside a <font>. */
const isOfTexts = ({ addedNodes, removedNodes, target }: MutationRecord) =>
  target instanceof Element &&
  [...addedNodes, ...removedNodes].every((node) => node instanceof Text || node.nodeName === 'FONT') &&
  !target.closest('font, [data-markup]');

const isTranslation = (change: MutationRecord, _: number, changes: readonly MutationRecord[]) =>
  addsFont(change) &&
  changes.some(({ removedNodes, target }) => target === change.target && removedNodes[0] instanceof Text);

const figuresOf = ({ textContent }: Node) => textContent?.replace(/\D/g, '');

function undo({ addedNodes, nextSibling, previousSibling, removedNodes, target }: MutationRecord): void {
  const isHere = (node: Node | null) => node?.parentNode === target;
  const added = [...addedNodes].filter(isHere);
  let place: Node | null = null;
  if (added.length) place = added[0];
  else if (!previousSibling) place = target.firstChild;
  else if (isHere(previousSibling)) place = previousSibling.nextSibling;
  else if (isHere(nextSibling)) place = nextSibling;
  for (const node of removedNodes) target.insertBefore(node, place);
  for (const node of added) target.removeChild(node);
}

/**
 * Chrome and Edge translate a page by taking its texts out of the document and putting <font> elements with words of
 * their own there. The app would go on writing to texts that nobody sees. So before it changes a block of words, that
 * gets the app's own texts back, and the browser then translates the new ones.
 */
@Injectable({ providedIn: 'root' })
export class PageTranslation {
  private readonly renderers = inject(RendererFactory2);

  private readonly observer = new MutationObserver((changes) => this.note(changes));
  /** What a translator has changed in a block, from the first to the last. */
  private readonly changes = new WeakMap<Element, MutationRecord[]>();
  /** Where the texts belong that it has taken out. */
  private readonly homes = new WeakMap<Node, Element>();
  /** Texts whose next translation may be of their former words. */
  private readonly outdated = new WeakSet<Text>();
  private readonly compared = new WeakMap<Text, string>();
  private isTranslated = false;

  /** To be called once, when the app starts. */
  watch(): void {
    this.observer.observe(document.body, { childList: true, subtree: true, characterDataOldValue: true });
  }

  private note(all: readonly MutationRecord[]): void {
    if (!this.isTranslated) {
      // the first translation may be of words that these texts have had before
      for (const { oldValue, target } of all)
        if (oldValue?.trim() && !target.parentElement?.closest('font')) this.outdated.add(target as Text);
      if (!all.some(addsFont)) return;
    }
    const changes = all.filter(isOfTexts);
    if (!this.isTranslated) {
      if (!changes.some(isTranslation)) return;
      this.isTranslated = true;
      this.followRenderer();
    }
    for (const change of changes) {
      const block = blockOf(change.target);
      if (!block) continue;
      const earlier = this.changes.get(block);
      if (earlier) earlier.push(change);
      else this.changes.set(block, [change]);
      for (const node of change.removedNodes) this.homes.set(node, block);
    }
    for (const { addedNodes, removedNodes } of changes) this.compare(removedNodes[0], addedNodes[0]);
  }

  /**
   * A translation can be of words that the app has changed while it was on its way. Then the text comes back, and is
   * translated once more. Before the first translation nobody has noted changes, but other figures tell of one. As a
   * translator may have its own reason to write other figures, that counts only once.
   */
  private compare(text?: Node, translation?: Node): void {
    if (!(text instanceof Text) || translation?.nodeName !== 'FONT') return;
    const hasOtherFigures = figuresOf(text) !== figuresOf(translation) && this.compared.get(text) !== text.data;
    if (!this.outdated.delete(text) && !hasOtherFigures) return;
    this.compared.set(text, text.data);
    this.restore(text);
    this.observer.takeRecords();
  }

  /** Gives the block around a node the app's own texts back. */
  private restore(node: Node): void {
    const block = this.homes.get(node) ?? blockOf(node);
    const changes = block && this.changes.get(block);
    if (!changes) return;
    this.changes.delete(block);
    for (const change of changes.reverse()) {
      undo(change);
      for (const text of change.removedNodes) this.homes.delete(text);
    }
  }

  /** Only now, so that a page that nobody translates keeps Angular's own methods. */
  private followRenderer(): void {
    // all renderers inherit them from the plain one
    const renderer = Object.getPrototypeOf(this.renderers.createRenderer(null, null)) as Renderer2;
    const { observer } = this;
    const note = () => this.note(observer.takeRecords());
    const precede = <Name extends 'appendChild' | 'insertBefore' | 'removeChild' | 'setProperty' | 'setValue'>(
      name: Name,
      prepare: (...args: Parameters<Renderer2[Name]>) => void,
    ) => {
      const method = renderer[name] as (...args: Parameters<Renderer2[Name]>) => void;
      Object.assign(renderer, {
        [name](this: Renderer2, ...args: Parameters<Renderer2[Name]>) {
          note();
          prepare(...args);
          method.apply(this, args);
          // these changes are the app's
          observer.takeRecords();
        },
      });
    };
    precede('setValue', (text: Text) => {
      if (!this.homes.has(text) && text.data.trim()) this.outdated.add(text);
      this.restore(text);
    });
    precede('setProperty', (element: Element, name) => {
      if (name === 'textContent' || name === 'innerHTML') this.restore(element);
    });
    precede('removeChild', (_, child: Node) => {
      if (hasWords(child)) this.restore(child);
    });
    precede('appendChild', (parent: Node, child: Node) => this.prepare(parent, child));
    precede('insertBefore', (parent: Node | null, child: Node, next: Node | null) => {
      if (parent) this.prepare(parent, child);
      if (next && next.parentNode !== parent) this.restore(next);
    });
  }

  private prepare(parent: Node, child: Node): void {
    if (!hasWords(child)) return;
    this.restore(child);
    this.restore(parent);
  }
}
