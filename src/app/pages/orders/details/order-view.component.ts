/*
 * Puts the parts of one order together and owns the state they share. Creating the view creates
 * the page state, which follows the route and loads the order, and the item requests that the
 * dialogs work with. After a successful cancellation it moves the focus and the scroll position
 * back to the top.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  inject,
  viewChild,
} from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { NothingYetComponent } from '../../../showcase/orders/nothing-yet.component';
import { ItemRequests } from './item-requests';
import { OrderAmountsComponent } from './order-amounts.component';
import { OrderDeliveryComponent } from './order-delivery.component';
import { OrderDetailsPage } from './order-details-page';
import { OrderHeaderComponent } from './order-header.component';
import { OrderItemComponent } from './order-item.component';
import { OrderPaymentComponent } from './order-payment.component';
import { OrderTimelineComponent } from './order-timeline.component';
import { ReasonDialogComponent } from './reason-dialog.component';
import { StageStripComponent } from './stage-strip.component';

/**
 * The two providers give each view its own state, which the child components inject and which is
 * destroyed with the view.
 */
@Component({
  selector: 'app-order-view',
  imports: [
    IconComponent,
    NothingYetComponent,
    OrderAmountsComponent,
    OrderDeliveryComponent,
    OrderHeaderComponent,
    OrderItemComponent,
    OrderPaymentComponent,
    OrderTimelineComponent,
    ReasonDialogComponent,
    RouterLink,
    StageStripComponent,
  ],
  providers: [ItemRequests, OrderDetailsPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './order-view.component.html',
  styleUrl: './order-view.component.scss',
})
export class OrderViewComponent {
  /**
   * Needed by cancelOrder: after its await there is no injection context left, and afterNextRender
   * would throw without an injector.
   */
  private readonly injector = inject(Injector);
  private readonly title = viewChild.required<ElementRef<HTMLElement>>('title');

  protected readonly page = inject(OrderDetailsPage);
  protected readonly requests = inject(ItemRequests);
  protected readonly store = inject(Store);

  /**
   * Only a result of true moves the focus; after a failure it stays where it is. As an arrow
   * function it keeps its this when passed on as a value.
   */
  protected readonly cancelOrder = async () => {
    // the dialog first returns the focus to the button that opened it, which is about to be removed
    if (await this.requests.cancelOrder()) afterNextRender({ read: () => this.toTop() }, { injector: this.injector });
  };

  private toTop(): void {
    // The title must be focusable for this to work. Scrolling is left to the next line, which goes
    // to the very top.
    this.title().nativeElement.focus({ preventScroll: true });
    window.scrollTo(0, 0);
  }
}
