import { Directive, ElementRef, effect, inject, input } from '@angular/core';
import DOMPurify from 'dompurify';
import { webUrl } from '../core/navigation/safe-url';

/** Served markup is prose: it may not run script, restyle or cover the page, or pose as one of its forms. */
export function sanitised(markup: string): DocumentFragment {
  const fragment =
    DOMPurify.sanitize(markup, {
      USE_PROFILES: { html: true },
      FORBID_TAGS: ['style', 'form', 'input', 'button', 'select', 'textarea', 'dialog'],
      FORBID_ATTR: ['style', 'class', 'id', 'name', 'popover'],
      RETURN_DOM_FRAGMENT: true,
    }) ?? new DocumentFragment();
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
    effect(() => host.replaceChildren(sanitised(this.appMarkup() ?? '')));
  }
}
