/*
 * Binds the review form's template to a ReviewPage, which holds the form, the line being reviewed
 * and the requests. The component provides that object itself, so it lives and ends with the form.
 * Kept here are display matters: the rating as a signal, the rating words and the validation
 * messages.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterLink } from '@angular/router';
import { FieldComponent } from '../../../ui/form/field.component';
import { SubmitDirective } from '../../../ui/form/submit.directive';
import { TypedDirective } from '../../../ui/form/typed.directive';
import { IconComponent } from '../../../ui/icon.component';
import { StarsComponent } from '../../../ui/stars.component';
import { ReviewPage } from './review-page';

@Component({
  selector: 'app-review-form',
  imports: [
    FieldComponent,
    IconComponent,
    ReactiveFormsModule,
    RouterLink,
    StarsComponent,
    SubmitDirective,
    TypedDirective,
  ],
  providers: [ReviewPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './review-form.component.html',
  styles: `
    @use '../page';
    @include page.page(42rem);

    .product {
      min-height: 1.55em;
      margin-block: 0.25rem 1.25rem;
      color: var(--shop-muted);
    }
    form {
      @include page.panel;
    }
    app-stars {
      margin-left: -0.5rem;
    }
    .fault {
      width: fit-content;
      margin: 0;
      padding: 0.125rem 0.625rem;
      border-radius: 0.375rem;
      background: #fde7e7;
      color: #8f1d14;
      font-size: 0.9375rem;
    }
  `,
})
export class ReviewFormComponent {
  protected readonly page = inject(ReviewPage);
  /**
   * `valueChanges` emits nothing on subscription, so the empty start value stands in for the
   * untouched control. An earlier review's rating is filled in after a reply, and the signal then
   * refreshes this OnPush view.
   */
  protected readonly rating = toSignal(this.page.addReviewForm.controls.rating.valueChanges, { initialValue: '' });
  protected readonly addReview = () => this.page.addReview();

  protected readonly titles = ['Worst', 'Bad', 'Not bad', 'Good', 'Excellent'];
  /**
   * The keys are the error names of Angular's validators. The 120 repeats the limit set on `title`
   * in ReviewPage, so change both together.
   */
  protected readonly nameMessages = {
    required: 'Name required.',
    minlength: 'Add a name is too short.',
    maxlength: "Add a name can't be more than 120 characters long.",
  };
  /**
   * There is no `required` text because the review may stay empty: `minLength(3)` accepts '' but
   * refuses two characters.
   */
  protected readonly reviewMessages = {
    minlength: 'Add a written review is too short.',
    maxlength: "Add a written review can't be more than 2000 characters long.",
  };
}
