import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { chooseOn } from '../../../cart/variants/card-choice';
import { CartService } from '../../../cart/cart.service';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { somethingBad } from '../../../core/requests/failure.service';
import { productShape } from '../../../core/records/record-shapes';
import { Failed, ServiceRequests } from '../../../core/requests/service-requests';
import { listOf } from '../../../core/records/shapes';
import { Store } from '../../../core/shop/store';
import type { PickedVariant } from '../../../showcase/variant-picker.component';
import { RelatedProductSlide, slidesOf } from './related-product-slide';
import { offersRelated, relatedTo } from './related-request';

/** Products related to the cart as it was when the page opened. */
@Injectable()
export class RelatedProducts {
  private readonly alerts = inject(AlertService);
  private readonly cart = inject(CartService);
  private readonly services = inject(ServiceRequests);
  private readonly visit = inject(DestroyRef);

  readonly slidesStore = signal<readonly RelatedProductSlide[]>([]);
  /** Resolves when the slides are set, or when there will be none. They are not rendered yet by then. */
  readonly loaded = offersRelated(inject(Store).title) ? this.getRelatedProductsAPI() : Promise.resolve();

  /** Selects a variant on every slide of its product. */
  showPrice([option, , id]: PickedVariant): void {
    this.slidesStore.update((slides) => chooseOn(slides, id, option));
  }

  private async getRelatedProductsAPI(): Promise<void> {
    const answer = await this.services.ask('RELATEDPRODUCT_API', relatedTo(this.cart.lines()), {
      read: listOf(productShape),
      onFailure: 'quiet',
    });
    if (this.visit.destroyed) return;
    if (answer.ok) this.slidesStore.set(slidesOf(answer.data));
    else this.tell(answer);
  }

  /** If the service refuses with a reason, there is only nothing to offer, which needs no alert. */
  private tell({ failure, message }: Failed): void {
    const words = failure.refusal ? !message && somethingBad : failure.body?.error?.message;
    if (words) this.alerts.error(words, briefly);
  }
}
