import { Directive, inject } from '@angular/core';
import { KeepFocusDirective } from '../../../../ui/focus/keep-focus.directive';
import { ProductFacts } from '../../state/product-facts';

/** A part of the purchase panel. It shows with its field group, and keeps the focus when a control is replaced. */
@Directive({ hostDirectives: [KeepFocusDirective], host: { '[hidden]': 'hidden' } })
export class PurchaseBlockDirective {
  protected readonly hidden = !inject(ProductFacts).groups[1].showondetailpage;
}
