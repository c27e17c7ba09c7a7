import { DestroyRef, Directive, ElementRef, effect, inject, input } from '@angular/core';
import DOMPurify from 'dompurify';
import { insidePhoneShell } from '../core/phone-shell';
import { linkTarget } from '../core/navigation/safe-url';
import { playerUrl } from '../core/navigation/video-players';
import { Store } from '../core/shop/store';
import { SectionScroll } from './section-scroll';

/** Splits at the commas that stand in no brackets and no text. */
function selectorsOf(list: string): string[] {
  const selectors = [''];
  let depth = 0;
  for (const [token] of list.matchAll(/"(?:\\.|[^"\\])*"|\\.|./gs)) {
    if (token === '(') depth++;
    if (token === ')') depth--;
    if (token === ',' && !depth) selectors.push('');
    else selectors[selectors.length - 1] += token;
  }
  return selectors;
}

/** Keeps typed text visible, so that no plain field can pass for one that takes a password. */
function showTyping(style: CSSStyleDeclaration): void {
  style.removeProperty('-webkit-text-security');
}

/** Rewrites the rules so that they reach only what is inside `box`, and drops those that cannot be held there. */
function confine(parent: CSSStyleSheet | CSSGroupingRule, box: string): void {
  for (const [index, rule] of [...Array.from(parent.cssRules).entries()].reverse()) {
    if (rule instanceof CSSStyleRule) {
      // written anew without its nested rules, which can name anything on the page
      showTyping(rule.style);
      const selectors = selectorsOf(rule.selectorText).map((selector) => `${box} ${selector}`);
      parent.deleteRule(index);
      parent.insertRule(`${selectors.join()} { ${rule.style.cssText} }`, index);
    } else if (rule instanceof CSSGroupingRule && /^@(media|supports|container|layer)\b/.test(rule.cssText)) {
      confine(rule, box);
    } else if (rule instanceof CSSKeyframesRule) {
      for (const frame of rule.cssRules) showTyping((frame as CSSKeyframeRule).style);
    } else if (!(rule instanceof CSSFontFaceRule)) {
      parent.deleteRule(index);
    }
  }
}

function confinedStyles(styles: string, box: string): string {
  const sheet = new CSSStyleSheet();
  try {
    sheet.replaceSync(styles);
    confine(sheet, box);
  } catch {
    // the text matters more than its looks
    return '';
  }
  return Array.from(sheet.cssRules, (rule) => rule.cssText).join('\n');
}

/** A form in the shop's own looks could send a customer's password anywhere. */
function dropPasswordFields(fragment: DocumentFragment): void {
  for (const field of fragment.querySelectorAll('input')) {
    if (field.type === 'password' || /password|one-time-code/i.test(field.getAttribute('autocomplete') ?? '')) {
      field.remove();
    }
  }
  for (const styled of fragment.querySelectorAll<HTMLElement>('[style]')) showTyping(styled.style);
}

const controls = 'input, textarea, select, button';

function dropForms(fragment: DocumentFragment): void {
  for (const control of fragment.querySelectorAll(controls)) control.remove();
  for (const form of fragment.querySelectorAll('form')) form.replaceWith(...form.childNodes);
}

/** Android's shell would open the page that they lead to in the app's own window, and an iPhone's loses what was typed. */
function dropPostedForms(fragment: DocumentFragment): void {
  for (const form of fragment.querySelectorAll('form[method="post" i]')) {
    for (const control of form.querySelectorAll(controls)) control.remove();
    form.replaceWith(...form.childNodes);
  }
}

/** A frame in which a wide table scrolls by itself. A table has no scroll bar of its own. */
function frameTables(fragment: DocumentFragment): void {
  for (const table of fragment.querySelectorAll('table')) {
    if (table.parentElement?.closest('table')) continue;
    const frame = document.createElement('div');
    frame.className = 'table-frame';
    table.replaceWith(frame);
    frame.append(table);
  }
}

const pictures = 'img, video, iframe, svg, svg *';

function isPlaced({ style }: HTMLElement): boolean {
  return style.position === 'absolute' || style.position === 'fixed';
}

function hasPlacedAround({ parentElement: around }: HTMLElement): boolean {
  return !!around && (isPlaced(around) || around.style.position === 'relative' || hasPlacedAround(around));
}

/** Word processors give text a place and a height on a sheet of paper. Here it stands in a column, as high as it is. */
function leaveTheSheet(fragment: DocumentFragment): void {
  for (const piece of fragment.querySelectorAll<HTMLElement>('[style]')) {
    if (isPlaced(piece) && !hasPlacedAround(piece)) piece.style.position = 'static';
    if (!piece.style.height || piece.matches(pictures) || piece.querySelector(pictures)) continue;
    piece.style.minHeight ||= piece.style.height;
    piece.style.height = '';
  }
}

const xlink = 'http://www.w3.org/1999/xlink';

/** What leaves the app opens a window of its own: in the phone app a page that opens in place has no way back. */
function settleLinks(fragment: DocumentFragment): void {
  // a formula is no link, though Firefox and Safari make one of it
  for (const part of fragment.querySelectorAll('math, math *:not(a)')) {
    part.removeAttribute('href');
    part.removeAttributeNS(xlink, 'href');
  }
  for (const exit of fragment.querySelectorAll('a, area, form')) {
    const attribute = exit.matches('form') ? 'action' : 'href';
    // in a drawing a link can have the older attribute
    const link = exit.getAttribute(attribute) ?? exit.getAttributeNS(xlink, 'href');
    exit.removeAttributeNS(xlink, 'href');
    if (link === null) continue;
    const target = linkTarget(link);
    exit.setAttribute(attribute, target?.startsWith('#') ? target : link);
    if (target !== 'outside') continue;
    exit.setAttribute('target', '_blank');
    exit.setAttribute('rel', 'noopener');
  }
}

/** The sanitiser's own list, and messengers. What has no scheme is a page or a place on one. */
const allowedLinks =
  /^(?:(?:https?|ftps?|mailto|tel|callto|sms|cid|xmpp|matrix|whatsapp|tg|viber):|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i;

/**
 * Served markup keeps its looks, within the element whose `data-markup` is `box`. It runs no script, asks for no
 * password, and frames nothing but videos of the given players.
 */
export function sanitised(
  markup: string,
  box: number,
  { players = [], forms = true }: { players?: readonly string[]; forms?: boolean } = {},
): DocumentFragment {
  const fragment =
    DOMPurify.sanitize(markup, {
      ADD_TAGS: ['iframe'],
      ADD_ATTR: ['allowfullscreen'],
      ALLOWED_URI_REGEXP: allowedLinks,
      // they lift an element above the whole page, and can open and close the app's own dialogs
      FORBID_ATTR: ['popovertarget', 'commandfor'],
      // or a style element at the very start would be lost
      FORCE_BODY: true,
      RETURN_DOM_FRAGMENT: true,
    }) ?? new DocumentFragment();
  for (const frame of fragment.querySelectorAll('iframe')) {
    const video = playerUrl(frame.getAttribute('src'), players);
    if (video) Object.assign(frame, { src: video, title: frame.title || 'Video' });
    else frame.remove();
  }
  for (const style of fragment.querySelectorAll('style')) {
    style.textContent = confinedStyles(style.textContent, `[data-markup="${box}"]`);
  }
  if (!forms) dropForms(fragment);
  if (insidePhoneShell()) dropPostedForms(fragment);
  dropPasswordFields(fragment);
  settleLinks(fragment);
  // outside forms all radio buttons of one name are a group, the ways of payment too
  for (const radio of fragment.querySelectorAll<HTMLInputElement>('input[type="radio" i][name]:not(form *)')) {
    radio.name = `markup-${box}-${radio.name}`;
  }
  for (const picture of fragment.querySelectorAll('img:not([alt])')) picture.setAttribute('alt', '');
  leaveTheSheet(fragment);
  frameTables(fragment);
  return fragment;
}

let boxes = 0;

/** Shows markup that a service has sent, such as a description. */
@Directive({
  selector: '[appMarkup]',
  host: { class: 'markup', '[attr.data-markup]': 'box', '(click)': 'clicked($event)', '(submit)': 'submitted($event)' },
})
export class MarkupDirective {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly scroll = inject(SectionScroll);
  private readonly store = inject(Store);

  readonly appMarkup = input.required<string | null | undefined>();

  /** Whether it may hold forms. The records of a member directory are written by its members. */
  readonly forms = input(!this.store.has('memberDirectory'));

  protected readonly box = ++boxes;

  constructor() {
    const players = this.store.environment.videoPlayers;
    effect(() =>
      this.host.replaceChildren(sanitised(this.appMarkup() ?? '', this.box, { players, forms: this.forms() })),
    );
    const sizes = new ResizeObserver(() => this.letScroll());
    sizes.observe(this.host);
    inject(DestroyRef).onDestroy(() => sizes.disconnect());
  }

  /** What is wider than its room scrolls, by the keys too, which do so only for what can have the focus. */
  private letScroll(): void {
    for (const box of [...this.host.querySelectorAll<HTMLElement>('.table-frame'), this.host]) {
      const scrolls = box.scrollWidth > box.clientWidth;
      box.classList.toggle('scrolls', scrolls);
      if (scrolls) box.tabIndex = 0;
      else box.removeAttribute('tabindex');
    }
  }

  protected clicked(event: Event): void {
    const pressed = event.target as Element;
    const label = pressed.closest('label');
    if (this.host.contains(label) && label?.control && !this.host.contains(label.control)) event.preventDefault();

    // a link to a place in the text, which the router would take for the URL of a page
    const place = /^#(?!\/)(.*)/.exec(pressed.closest('a, area')?.getAttribute('href') ?? '')?.[1];
    if (place === undefined) return;
    event.preventDefault();
    const name = CSS.escape(place);
    this.scroll.to(() => this.host.querySelector<HTMLElement>(`[id="${name}"], a[name="${name}"]`));
  }

  /** A form that opens no window of its own would load a page in place of the app. */
  protected submitted(event: Event): void {
    if (!(event.target as Element).hasAttribute('target')) event.preventDefault();
  }
}
