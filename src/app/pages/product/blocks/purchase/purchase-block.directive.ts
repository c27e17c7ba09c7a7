import { Directive, inject } from '@angular/core';
import { KeepFocusDirective } from '../../../../ui/focus/keep-focus.directive';
import { ProductFacts } from '../../state/product-facts';

/** A piece of the purchase panel: it shows with the panel's field group, and its controls hand the focus on. */
@Directive({ hostDirectives: [KeepFocusDirective], host: { '[hidden]': 'hidden' } })
export class PurchaseBlockDirective {
  protected readonly hidden = !inject(ProductFacts).groups[1].showondetailpage;
}
