/*
 * Prepares one line of an order for its template: the amount, which extras the shop shows, and the
 * link data for a review. The line and its index come from the parent, while the page state and
 * the item requests are shared with the rest of the order view.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { MoneyPipe } from '../../../core/shop/money';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';
import { StoredLine } from '../../../order/placed/stored-order';
import { PictureComponent } from '../../../ui/picture.component';
import { CustomisedDetailsComponent } from './customised-details.component';
import { ItemRequests } from './item-requests';
import { OrderDetailsPage } from './order-details-page';

/** No record says which goods are vegetarian, so the mark stands only where all food is. */
const vegetarianShops: readonly ShopTitle[] = ['Gorvella', 'Palvestro'];
/**
 * In these shops the customised details stay hidden, whatever the line holds.
 */
const withoutCustomising: readonly ShopTitle[] = [
  'Dristafel',
  'Dunmerrow',
  'Elstoven',
  'Gorvella',
  'Harrowind',
  'Hestimor',
  'Kestrune',
  'Marvolt Cosmetics',
  'Ostrevy',
  'Palvestro',
  'Pelvandy',
  'Salvinth',
  'Vindrakol',
  'Vospery',
  'Wendalis',
  'Yarrowin',
  'Yestrum',
];

@Component({
  selector: 'app-order-item',
  imports: [CustomisedDetailsComponent, MoneyPipe, PictureComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './order-item.component.html',
  styleUrl: './order-item.component.scss',
})
export class OrderItemComponent {
  /**
   * Neither this nor ItemRequests is provided here. Both come from the order view, so the items of
   * one order share the same instances.
   */
  protected readonly page = inject(OrderDetailsPage);
  protected readonly requests = inject(ItemRequests);
  protected readonly store = inject(Store);

  readonly line = input.required<StoredLine>();
  /** Its position among the order's lines. */
  readonly index = input.required<number>();

  /**
   * Asked once at creation, as is the next flag; neither follows a later change of shop.
   */
  protected readonly takesRequests = this.store.is('Hestimor');
  protected readonly vegetarian = this.store.is(...vegetarianShops);
  protected readonly detailsOpen = signal(false);
  protected readonly nameId = computed(() => `item-${this.index()}`);
  /**
   * A missing quantity or price counts as 0: 3 pieces at 20 give 60, and 3 without a price give 0.
   */
  protected readonly amount = computed(() => (this.line().quantity ?? 0) * (this.line().price ?? 0));
  protected readonly customised = computed(
    () => !!this.line().customise_products?.customisedCategory?.length && !this.store.is(...withoutCustomising),
  );
  /**
   * The review page checks i against pid, so the index must be the position in the stored order,
   * not in a filtered or sorted list. An undefined parentid is left out of the URL by the router.
   */
  protected readonly reviewQuery = computed(() => ({
    url: 'my-order-details',
    id: this.page.id(),
    i: this.index(),
    pid: this.line().product_id,
    parentid: this.line().parent_id === '' ? undefined : this.line().parent_id,
  }));
}
