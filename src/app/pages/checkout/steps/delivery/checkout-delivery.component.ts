/*
 * Switches the delivery step between its form and the summary of what was saved. DeliveryStep
 * holds the saved information and decides which of the two is shown; its events leave through
 * notify. For the summary, line picks the sentence from the saved time and delivery type.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { SavedStepComponent } from '../../flow/saved-step.component';
import { DeliveryFormComponent } from './delivery-form.component';
import { DeliveryOffer } from './delivery-offer';
import { DeliveryStep } from './delivery-step';
import { isImmediate, isScheduled } from './delivery-times';

/**
 * Both services are provided here, so they live as long as this component, and the form below can
 * inject the same instances.
 */
@Component({
  selector: 'app-checkout-delivery',
  imports: [DeliveryFormComponent, SavedStepComponent],
  providers: [DeliveryOffer, DeliveryStep],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (step.deliveryDataExisits() && step.deliveryInformation(); as saved) {
      <app-saved-step step="delivery" (edit)="step.editDeliveryInfo()">
        @switch (line()) {
          @case ('parcel') {
            Your package will be delivered from <b>{{ saved.outlet_name }}</b>
          }
          @case ('pickUp') {
            Once the package is ready ,we will notify you for the pick up
          }
          @case ('now') {
            Your food will be delivered from <b>{{ saved.outlet_name }}</b>
          }
          @case ('later') {
            Your food will be delivered from <b>{{ saved.outlet_name }}</b> on
            <b class="text-nowrap">{{ saved.delivery_date }}</b> at <b class="text-nowrap">{{ saved.delivery_time }}</b>
          }
        }
      </app-saved-step>
    } @else {
      <app-delivery-form />
    }
  `,
})
export class CheckoutDeliveryComponent {
  private readonly offer = inject(DeliveryOffer);
  protected readonly step = inject(DeliveryStep);

  readonly notify = outputFromObservable(this.step.events);

  /**
   * The order of the tests matters: a scheduled time wins whatever the delivery type is. An
   * immediate order gives 'now', unless the offer is withoutTime; then 'Delivery' gives 'parcel'
   * and any other type 'pickUp'. For a time that is neither scheduled nor immediate, the summary
   * has no sentence, only the button.
   */
  protected readonly line = computed(() => {
    const { delivery_preferred_time = '', delivery_type } = this.step.deliveryInformation() ?? {};
    if (isScheduled(delivery_preferred_time)) return 'later';
    if (!isImmediate(delivery_preferred_time)) return undefined;
    if (!this.offer.withoutTime) return 'now';
    return delivery_type === 'Delivery' ? 'parcel' : 'pickUp';
  });
}
