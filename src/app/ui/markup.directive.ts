import { Directive, ElementRef, effect, inject, input } from '@angular/core';
import DOMPurify from 'dompurify';
import { webUrl } from '../core/navigation/safe-url';
import { playerUrl } from '../core/navigation/video-players';
import { Store } from '../core/shop/store';

/** The rules, rewritten so that they reach served markup only. */
function confined(rules: CSSRuleList): string {
  const written = Array.from(rules, (rule) => {
    if (rule instanceof CSSStyleRule) {
      const selectors = rule.selectorText.split(/,(?![^(]*\))/).map((selector) => `.markup ${selector}`);
      return `${selectors.join()} { ${rule.style.cssText} }`;
    }
    if (!(rule instanceof CSSGroupingRule)) return rule.cssText;
    return `${rule.cssText.split('{', 1)[0]} { ${confined(rule.cssRules)} }`;
  });
  return written.join('\n');
}

/** Served markup keeps its looks. It runs no script, and frames nothing but videos of the given players. */
export function sanitised(markup: string, players: readonly string[] = []): DocumentFragment {
  const fragment =
    DOMPurify.sanitize(markup, {
      ADD_TAGS: ['iframe'],
      ADD_ATTR: ['allowfullscreen'],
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
    const sheet = new CSSStyleSheet();
    sheet.replaceSync(style.textContent);
    style.textContent = confined(sheet.cssRules);
  }
  for (const link of fragment.querySelectorAll('a[href]')) {
    if (!webUrl(link.getAttribute('href'))) continue;
    // in the phone app a page that opens in place has no way back
    link.setAttribute('target', '_blank');
    link.setAttribute('rel', 'noopener');
  }
  for (const picture of fragment.querySelectorAll('img:not([alt])')) picture.setAttribute('alt', '');
  // it may scroll sideways, which the keys do only for what has the focus
  for (const table of fragment.querySelectorAll('table')) table.tabIndex = 0;
  return fragment;
}

/** Shows markup that a service has sent, such as a description. */
@Directive({ selector: '[appMarkup]', host: { class: 'markup' } })
export class MarkupDirective {
  readonly appMarkup = input.required<string | null | undefined>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const players = inject(Store).environment.videoPlayers;
    effect(() => host.replaceChildren(sanitised(this.appMarkup() ?? '', players)));
  }
}
