/*
 * Renders the blocks it is given and provides one `MemberPage` for them to share, so the member is
 * loaded once for the page. Creating it also saves the stored cart again.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { StoredCart } from '../../cart/stored-cart';
import { Blocks } from '../../core/shop/shop-blocks';
import { BlocksComponent } from '../../ui/blocks.component';
import { MemberPage } from './member-page';

@Component({
  selector: 'app-company-details',
  imports: [BlocksComponent],
  providers: [MemberPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-blocks [blocks]="blocks()" />',
})
export default class CompanyDetailsComponent {
  readonly blocks = input.required<Blocks>();

  constructor() {
    inject(StoredCart).resaveCart();
  }
}
