/*
 * Draws what FreeSample holds and keeps no state itself. The box shows while the offer fits the
 * chosen type of customer, and a tick goes to availOffer, which asks for the address. Once an
 * address is selected it appears below, and "(Change)" opens the same dialog again. Ending that
 * dialog without saving clears both tick and address.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SignInState } from '../../customer/sign-in/sign-in-state';
import { IconComponent } from '../../ui/icon.component';
import { FreeSample } from './free-sample';

/** The offer in a registration form; nothing where there is none for that type of customer. */
@Component({
  selector: 'app-free-sample',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (sample.offeredTo(type())) {
      <div class="offer">
        <label>
          <input
            #box
            type="checkbox"
            class="form-check-input"
            [checked]="sample.offerAvailed()"
            (change)="changed(box)"
          />
          We are offering free sample to first 1000 users, Want one?
        </label>
        @if (sample.selectedAddress(); as address) {
          <div class="address">
            <app-icon name="truck" />
            <p>
              Free Samples will be delivered to:
              <button type="button" class="btn btn-link" (click)="sample.editCustomerAddress()">(Change)</button>
              <strong>{{ address.entire_location }}</strong>
            </p>
          </div>
        }
      </div>
    }
  `,
  styles: `
    .offer {
      margin-bottom: 1rem;
      border: 1px dashed var(--shop-accent);
      border-radius: 0.5rem;
    }
    label,
    .address {
      display: grid;
      grid-template-columns: 1.5rem minmax(0, 1fr);
      gap: 0.75rem;
      padding: 0.75rem 1rem;
    }
    label {
      cursor: pointer;
    }
    input {
      width: 1.5rem;
      height: 1.5rem;
      margin: 0;
    }
    .address {
      padding-top: 0;
    }
    app-icon {
      font-size: 1.5rem;
    }
    p {
      margin: 0;
      overflow-wrap: anywhere;
    }
    /* as high as a finger needs, without pushing the lines apart */
    button {
      margin: -0.625rem 0;
      padding: 0.625rem 0;
      vertical-align: baseline;
    }
    strong {
      display: block;
      font-weight: 600;
    }
  `,
})
export class FreeSampleComponent {
  /**
   * Comes from provideFreeSample, which has to stand among the providers above this component, or
   * the injection fails.
   */
  protected readonly sample = inject(FreeSample);
  /**
   * The signal itself, not its value, so the offer follows when the guest switches between
   * customer types.
   */
  protected readonly type = inject(SignInState).customerType;

  /**
   * The browser has already changed the box when this runs, and the outcome is known only after
   * the wait.
   */
  protected async changed(box: HTMLInputElement): Promise<void> {
    // After a tick this can last until the address dialog ends. On cancel offerAvailed goes from
    // true back to false; if no rendering came between, the binding has seen false both times and
    // would leave the box ticked.
    await this.sample.availOffer(box.checked);
    // a tick that was taken back before the next frame is no change to the binding
    box.checked = this.sample.offerAvailed();
  }
}
