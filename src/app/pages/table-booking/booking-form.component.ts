/*
 * Joins the form's template to TableBooking, which sends, and TableChoice, which holds the
 * choices. Both are provided by TableBookingComponent, so page and form work on the same
 * instances.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FieldComponent } from '../../ui/form/field.component';
import { SubmitDirective } from '../../ui/form/submit.directive';
import { TypedDirective } from '../../ui/form/typed.directive';
import { LoadFailureComponent } from '../../ui/load-failure.component';
import { bookingMessages } from './booking-form';
import { TableBooking } from './table-booking';
import { TableChoice } from './table-choice';

@Component({
  selector: 'app-booking-form',
  imports: [FieldComponent, LoadFailureComponent, ReactiveFormsModule, SubmitDirective, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './booking-form.component.html',
  styleUrl: './booking-form.component.scss',
})
export class BookingFormComponent {
  protected readonly booking = inject(TableBooking);
  protected readonly choice = inject(TableChoice);

  protected readonly messages = bookingMessages;
  /**
   * Follows the seat count: 12 seats left put 12 into the text, and an unknown count falls back to
   * 0.
   */
  protected readonly personsMessages = computed(() => bookingMessages.persons(this.choice.noOfPerson()));
  /**
   * The flag stays set after a failed try, so it is slotTime that ends the complaint once a slot
   * is chosen.
   */
  protected readonly slotMissing = computed(() => this.booking.showmsg2() && !this.choice.slotTime());
  protected readonly save = () => this.booking.saveForm();
}
