/*
 * Draws the investor form and tells its template whether an interest has been given. The form's
 * state lives in the InvestorPage, while this component only turns the status of one of its
 * controls into a signal.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { FieldComponent } from '../../ui/form/field.component';
import { NumberDirective } from '../../ui/form/number.directive';
import { SubmitDirective } from '../../ui/form/submit.directive';
import { TypedDirective } from '../../ui/form/typed.directive';
import { InvestorPage, interests } from './investor-page';

/**
 * Being listed in the providers, InvestorPage is created anew for each instance of the component
 * and goes away with it, so nothing typed outlives the visit unless it is kept elsewhere.
 */
@Component({
  selector: 'app-investor',
  imports: [AlertsComponent, FieldComponent, NumberDirective, ReactiveFormsModule, SubmitDirective, TypedDirective],
  providers: [InvestorPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './investor.component.html',
  styleUrl: './investor.component.scss',
})
export default class InvestorComponent {
  protected readonly page = inject(InvestorPage);
  protected readonly isUmbrel = inject(Store).is('Umbrel');
  protected readonly interests = interests;

  /**
   * Must stand below `page`, because fields are initialised in order. With no initial value given,
   * the signal is undefined until the control first reports a status.
   */
  private readonly ticks = toSignal(this.page.sendquery_umbrel.controls.details_of_interest.statusChanges);
  /**
   * True for undefined as well as for INVALID, PENDING and DISABLED, so it starts out true and
   * turns false with the first VALID.
   */
  protected readonly noInterest = computed(() => this.ticks() !== 'VALID');
}
