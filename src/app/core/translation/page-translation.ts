import { DestroyRef, Injectable, RendererFactory2, inject, type Renderer2 } from '@angular/core';

/** What stands inside a sentence. A translator may move words from one of them to the next. */
const phrases = 'b, bdi, del, em, font, i, ins, mark, s, small, span, strong, sub, sup, u';

const isFont = (node?: Node) => node?.nodeName === 'FONT';

const isWords = (node?: Node) => node instanceof Text && !!node.data.trim();

const hasWords = (node: Node) => node instanceof Text || (node instanceof Element && node.matches(phrases));

/**
 * Chrome and Edge add a <font>, Safari a plain text. Angular never replaces a text by another one in a single step, and a
 * comment follows those that it adds.
 */
const addsTranslation = ({ addedNodes, nextSibling, removedNodes }: MutationRecord) =>
  isFont(addedNodes[0]) || (isWords(addedNodes[0]) && (removedNodes.length > 0 || !nextSibling));

/** What comes as markup is replaced as a whole, and its translation is no concern of the app's. */
const isMarkup = (target: Node) => target instanceof Element && !!target.closest('[data-markup]');

const isTranslation = (change: MutationRecord, _: number, changes: readonly MutationRecord[]) =>
  addsTranslation(change) &&
  !isMarkup(change.target) &&
  changes.some(({ removedNodes, target }) => target === change.target && isWords(removedNodes[0]));

/** A translator changes the texts of an element, and takes out for a moment what stands between them. */
function changesWords(target: Node, changes: readonly MutationRecord[]): target is Element {
  if (!(target instanceof Element) || isMarkup(target) || target.closest('font')) return false;
  const removed = new Set(changes.flatMap(({ removedNodes }) => [...removedNodes]));
  const added = changes.flatMap(({ addedNodes }) => [...addedNodes]);
  return (
    added.some((node) => node instanceof Text || isFont(node) || removed.has(node)) ||
    [...removed].some((node) => node instanceof Text || isFont(node))
  );
}

/** What an element had in it before these changes, which are all the latest ones. */
function childrenBefore(target: Node, changes: readonly MutationRecord[]): Node[] {
  const children: Node[] = [...target.childNodes];
  for (const { addedNodes, nextSibling, removedNodes } of [...changes].reverse()) {
    const next = addedNodes[0] ?? nextSibling;
    children.splice(next ? children.indexOf(next) : children.length, addedNodes.length, ...removedNodes);
  }
  return children;
}

const figuresIn = (words: string | null) => words?.replace(/\D/g, '');

const spokenAttributes = ['alt', 'aria-label', 'aria-valuetext', 'placeholder', 'title'];

/**
 * Browsers translate a page by taking its texts out of the document and putting words of their own there: Chrome and Edge
 * in <font> elements, Safari as plain texts, for which it also drops Angular's comments between them. The app would go on
 * writing to texts that nobody sees. So before it changes a block of words, that gets the app's own texts back, and the
 * browser then translates the new ones.
 */
@Injectable({ providedIn: 'root' })
export class PageTranslation {
  private readonly renderers = inject(RendererFactory2);

  private readonly observer = new MutationObserver((changes) => this.note(changes));
  /** The app's own children of each element that a translator has changed, by the block around it. */
  private readonly blocks = new WeakMap<Element, Map<Node, readonly Node[]>>();
  /** The blocks to which the nodes belong that it has taken out. */
  private readonly homes = new WeakMap<Node, Element>();
  /** What it has put there. */
  private readonly foreign = new WeakSet<Node>();
  /** Texts whose next translation may be of their former words. */
  private readonly outdated = new WeakSet<Text>();
  private readonly compared = new WeakMap<Text, string>();
  /** The figures that the app has had in an element's spoken attributes, and has changed. */
  private readonly formerFigures = new WeakMap<Node, Set<string>>();
  private isTranslated = false;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.observer.disconnect());
  }

  /** To be called once, when the app starts. */
  watch(): void {
    this.observer.observe(document.body, {
      attributeFilter: spokenAttributes,
      attributeOldValue: true,
      characterDataOldValue: true,
      childList: true,
      subtree: true,
    });
  }

  private note(all: readonly MutationRecord[]): void {
    if (!all.length) return;
    if (!this.isTranslated) {
      // the first translation may be of words that these texts have had before
      for (const { oldValue, target } of all)
        if (target instanceof Text && oldValue?.trim() && !target.parentElement?.closest('font'))
          this.outdated.add(target);
      if (!all.some(isTranslation)) return this.noteFormerFigures(all);
      this.isTranslated = true;
      this.followRenderer();
    }
    const changes = new Map<Node, MutationRecord[]>();
    for (const change of all) {
      if (change.type !== 'childList') continue;
      const earlier = changes.get(change.target);
      if (earlier) earlier.push(change);
      else changes.set(change.target, [change]);
    }
    for (const [target, own] of changes) if (changesWords(target, own)) this.keep(target, own);
    for (const { addedNodes, removedNodes } of all) this.compare(removedNodes[0], addedNodes[0]);
    this.compareAttributes(all);
  }

  private keep(target: Element, changes: readonly MutationRecord[]): void {
    const block = this.blockOf(target);
    const kept = this.blocks.get(block) ?? new Map<Node, readonly Node[]>();
    this.blocks.set(block, kept);
    const children = kept.get(target) ?? childrenBefore(target, changes);
    kept.set(target, children);
    for (const { addedNodes, removedNodes } of changes) {
      for (const node of removedNodes) if (children.includes(node)) this.homes.set(node, block);
      for (const node of addedNodes) if (!children.includes(node)) this.foreign.add(node);
    }
  }

  /** A phrase that the translator has left out is a block for itself. */
  private blockOf(node: Node): Element {
    const element = node instanceof Element ? node : node.parentElement;
    return element?.closest(`:not(${phrases})`) ?? (node.getRootNode() as Element);
  }

  /**
   * A translation can be of words that the app has changed while it was on its way. Then the text comes back, and is
   * translated once more. Before the first translation nobody has noted changes, but other figures tell of one. As a
   * translator may have its own reason to write other figures, that counts only once.
   */
  private compare(text?: Node, translation?: Node): void {
    if (!(text instanceof Text) || translation?.nodeName !== 'FONT') return;
    const hasOtherFigures =
      figuresIn(text.data) !== figuresIn(translation.textContent) && this.compared.get(text) !== text.data;
    if (!this.outdated.delete(text) && !hasOtherFigures) return;
    this.compared.set(text, text.data);
    this.restore(text);
    this.observer.takeRecords();
  }

  /** These changes are the app's own. */
  private noteFormerFigures(changes: readonly MutationRecord[]): void {
    for (const { attributeName, oldValue, target } of changes) {
      if (!attributeName || !oldValue) continue;
      const former = this.formerFigures.get(target) ?? new Set();
      this.formerFigures.set(target, former.add(`${attributeName} ${figuresIn(oldValue)}`));
    }
  }

  /** Safari writes the translation of an attribute even if the app has changed that meanwhile, and may do so repeatedly. */
  private compareAttributes(changes: readonly MutationRecord[]): void {
    for (const { attributeName, oldValue, target } of [...changes].reverse()) {
      if (!attributeName || !oldValue || !(target instanceof Element)) continue;
      const figures = figuresIn(target.getAttribute(attributeName));
      if (figures === figuresIn(oldValue)) continue;
      if (this.formerFigures.get(target)?.has(`${attributeName} ${figures}`))
        target.setAttribute(attributeName, oldValue);
    }
    this.observer.takeRecords();
  }

  /** Gives the block around a node the app's own texts back. */
  private restore(node: Node): void {
    this.restoreBlock(this.homes.get(node) ?? this.blockOf(node));
    if (node.isConnected) return;
    // what the translator has left out may be around it
    const outermost = node.getRootNode();
    if (this.homes.has(outermost)) this.restore(outermost);
  }

  private restoreBlock(block: Element): void {
    const kept = this.blocks.get(block);
    if (!kept) return;
    this.blocks.delete(block);
    for (const [target, children] of kept) {
      for (const node of [...target.childNodes]) if (this.foreign.has(node)) node.remove();
      let next: Node | null = null;
      for (const node of [...children].reverse()) {
        // what is in its place stays there, and keeps the focus
        const isInPlace =
          node.parentNode === target &&
          (!next || node.compareDocumentPosition(next) & Node.DOCUMENT_POSITION_FOLLOWING);
        if (!isInPlace) target.insertBefore(node, next);
        next = node;
        this.homes.delete(node);
        if (node instanceof Element) this.restoreBlock(node);
      }
    }
  }

  /** Only now, so that a page that nobody translates keeps Angular's own methods. */
  private followRenderer(): void {
    // all renderers inherit them from the plain one
    const renderer = Object.getPrototypeOf(this.renderers.createRenderer(null, null)) as Renderer2;
    const { observer } = this;
    const note = () => this.note(observer.takeRecords());
    const noteOwn = () => this.noteFormerFigures(observer.takeRecords());
    type Method =
      | 'appendChild'
      | 'insertBefore'
      | 'parentNode'
      | 'removeAttribute'
      | 'removeChild'
      | 'setAttribute'
      | 'setProperty'
      | 'setValue';
    const precede = <Name extends Method>(name: Name, prepare: (...args: Parameters<Renderer2[Name]>) => void) => {
      const method = renderer[name] as (...args: Parameters<Renderer2[Name]>) => unknown;
      Object.assign(renderer, {
        [name](this: Renderer2, ...args: Parameters<Renderer2[Name]>) {
          note();
          prepare(...args);
          const result = method.apply(this, args);
          noteOwn();
          return result;
        },
      });
    };
    precede('setValue', (text: Text) => {
      if (!this.homes.has(text) && text.data.trim()) this.outdated.add(text);
      this.restore(text);
    });
    precede('setProperty', (element: Element, name) => {
      if (name === 'innerHTML') this.restore(element);
    });
    precede('removeAttribute', () => undefined);
    precede('setAttribute', () => undefined);
    // Angular asks for it before it draws something beside a comment
    precede('parentNode', (node: Node) => {
      if (this.homes.has(node)) this.restore(node);
    });
    precede('removeChild', (_, child: Node) => this.prepare(child.parentNode, child));
    precede('appendChild', (parent: Node, child: Node) => this.prepare(parent, child));
    precede('insertBefore', (parent: Node | null, child: Node, next: Node | null) => {
      this.prepare(parent, child);
      if (next && next.parentNode !== parent) this.restore(next);
    });
  }

  private prepare(parent: Node | null, child: Node): void {
    const concernsWords = hasWords(child) || this.homes.has(child);
    if (concernsWords) this.restore(child);
    if (parent && (concernsWords || this.blocks.get(this.blockOf(parent))?.has(parent))) this.restore(parent);
  }
}
