/*
 * Draws a contact as an address element: postal lines, phone numbers and an e-mail address, which
 * is a link only if the contact asks for it. Parts that are missing leave no empty paragraph
 * behind.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { mailLink } from '../../../core/navigation/safe-url';
import { IconComponent } from '../../../ui/icon.component';
import { LongAddressComponent } from '../../../ui/long-address.component';
import { PhoneNumbersComponent } from '../../phone-numbers.component';
import { Contact } from './footer-section';

/**
 * Lines and phones are tracked by index because they are plain values that may repeat. The e-mail
 * shows `text` if there is one, but a link still goes to `address`. A parent that sets the class
 * `in-a-row` on the host gets the parts side by side from 48em up.
 */
@Component({
  selector: 'app-contact-block',
  imports: [IconComponent, LongAddressComponent, PhoneNumbersComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <address>
      @if (contact().address?.length) {
        <p>
          <app-icon name="location" />
          <span>
            @for (line of contact().address; track $index) {
              <span class="line">{{ line }}</span>
            }
          </span>
        </p>
      }
      @for (phone of contact().phones; track $index) {
        <p class="phone"><app-icon [name]="phone.icon" /> <app-phone-numbers [text]="phone.text" /></p>
      }
      @if (contact().email; as email) {
        <p>
          <app-icon [name]="email.icon" />
          @if (email.opensMail) {
            <a [href]="mailLink(email.address)"><app-long-address [text]="email.text ?? email.address" /></a>
          } @else {
            <app-long-address [text]="email.text ?? email.address" />
          }
        </p>
      }
    </address>
  `,
  styles: `
    address {
      margin: 0;
    }
    p {
      display: flex;
      gap: 0.625rem;
      margin: 0;
      padding-block: 0.375rem;
      overflow-wrap: anywhere;
    }
    app-icon {
      margin-top: 0.25em;
    }
    .line {
      display: block;
    }
    /* in letters: large ones need the room */
    @media (min-width: 48em) {
      :host(.in-a-row) address {
        display: flex;
        justify-content: space-between;
        gap: 2rem;
      }
      :host(.in-a-row) p:last-child {
        flex: none;
      }
    }
    @media (min-width: 62em) {
      :host(.in-a-row) .phone {
        flex: none;
      }
    }
    a {
      color: inherit;
    }
  `,
})
export class ContactBlockComponent {
  readonly contact = input.required<Contact>();
  /**
   * Lets the template call the imported function.
   */
  protected readonly mailLink = mailLink;
}
