/*
 * Gives the delivery form's template its choices, labels and error texts. They are computed from
 * signals of DeliveryOffer and DeliveryStep, so they follow the loaded settings and the chosen
 * date by themselves. The form's values, its checks and its saving belong to DeliveryStep.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FieldComponent, FieldMessages } from '../../../../ui/form/field.component';
import { SubmitDirective } from '../../../../ui/form/submit.directive';
import { DeliveryOffer } from './delivery-offer';
import { DeliveryStep, DeliveryType } from './delivery-step';
import { notNow } from './delivery-times';

@Component({
  selector: 'app-delivery-form',
  imports: [FieldComponent, ReactiveFormsModule, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './delivery-form.component.html',
  styleUrl: './delivery-form.component.scss',
})
export class DeliveryFormComponent {
  protected readonly offer = inject(DeliveryOffer);
  protected readonly step = inject(DeliveryStep);

  /**
   * The keys are the values that `step.refusal` can take, so a new reason there needs a text here.
   */
  protected readonly refusals = {
    outlet: 'Please select the Restaurant',
    closed: notNow,
  };

  /** Until the shop's settings are loaded, both ways are offered under default names. */
  protected readonly ways = computed(() => {
    const options = this.offer.options();
    const ways: { type: DeliveryType; name?: string; offered?: boolean }[] = [
      { type: 'Delivery', name: options?.deliveryDisplayName, offered: options?.enableDelivery },
      { type: 'PickUp In Store', name: options?.pickinStoreDisplayName, offered: options?.enablePickinStore },
    ];
    // The default applies only to undefined. While the options are missing both ways stay, but
    // with `enableDelivery` false and `enablePickinStore` true only 'PickUp In Store' is left.
    return ways.filter(({ offered = true }) => offered);
  });

  protected readonly dateLabel = computed(
    () => `Preferred Date to deliver the Food (Upto ${this.offer.expiry() ?? ''} days)`,
  );
  protected readonly timeMessages = computed((): FieldMessages =>
    this.step.slotRange().length ? { incorrect: 'Please select your preferred Time to deliver Food.' } : {},
  );
}
