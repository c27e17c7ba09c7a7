/*
 * Frames the feedback form and sets a picture of the shop behind it. The form's fields, its
 * sending and the thanks live in FeedbackPage, which this component provides, so they are created
 * and dropped together with it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { EnquiryPictureComponent } from '../../customer-forms/enquiry/enquiry-picture.component';
import { ModalDirective } from '../../ui/dialog/modal.directive';
import { FieldComponent } from '../../ui/form/field.component';
import { SubmitDirective } from '../../ui/form/submit.directive';
import { TypedDirective } from '../../ui/form/typed.directive';
import { FeedbackPage } from './feedback-page';

@Component({
  selector: 'app-feedback-form',
  imports: [
    AlertsComponent,
    EnquiryPictureComponent,
    FieldComponent,
    ModalDirective,
    ReactiveFormsModule,
    SubmitDirective,
    TypedDirective,
  ],
  providers: [FeedbackPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './feedback-form.component.html',
  host: { '[style.background-image]': 'background' },
  styles: `
    :host {
      display: block;
      min-height: 100dvh;
      padding: clamp(1rem, 5vw, 3.5rem) 1rem;
      background: var(--shop-surface) center / cover;
    }
    form {
      max-width: 38rem;
      margin-inline: auto;
      padding: clamp(1.25rem, 4vw, 2.5rem);
      border-radius: 1rem;
      background: #fff;
      box-shadow: var(--shop-shadow);
    }
    h1 {
      margin-bottom: 1.5rem;
      font-size: clamp(1.25rem, 3vw, 1.625rem);
    }
    dialog {
      --dialog-width: 28rem;
      padding: 2.5rem 1.5rem;
      border-top: 0.375rem solid var(--shop-accent);
    }
    #thanks {
      margin: 0;
      font-size: 1.25rem;
      font-weight: 600;
      text-align: center;
    }
  `,
})
export default class FeedbackFormComponent {
  /**
   * The template reaches the form, the picture row and the actions through this one object.
   */
  protected readonly page = inject(FeedbackPage);
  /**
   * Bound as an inline style on the host, so it wins over the `background` shorthand in the
   * styles, whose position and `cover` size still apply to it. The quotes keep a path with spaces
   * or brackets valid as a CSS url. Worked out once, as the field is a plain string.
   */
  protected readonly background = `url("${inject(Store).picture('assets/images/dunmerrow/backfeedback.jpg')}")`;
}
