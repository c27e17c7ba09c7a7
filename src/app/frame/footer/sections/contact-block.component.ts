import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { mailLink } from '../../../core/navigation/safe-url';
import { IconComponent } from '../../../ui/icon.component';
import { PhoneNumbersComponent } from '../../phone-numbers.component';
import { Contact } from './footer-section';

@Component({
  selector: 'app-contact-block',
  imports: [IconComponent, PhoneNumbersComponent],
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
          @let parts = halves(email.text ?? email.address);
          @if (email.opensMail) {
            <a [href]="mailLink(email.address)">{{ parts.name }}<wbr />{{ parts.domain }}</a>
          } @else {
            <span>{{ parts.name }}<wbr />{{ parts.domain }}</span>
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
    @media (min-width: 768px) {
      :host(.in-a-row) address {
        display: flex;
        justify-content: space-between;
        gap: 2rem;
      }
      :host(.in-a-row) p:last-child {
        flex: none;
      }
    }
    @media (min-width: 992px) {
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
  protected readonly mailLink = mailLink;

  /** Where an e-mail address breaks that is too long for its line. */
  protected halves(address: string): { name: string; domain: string } {
    const at = Math.max(0, address.indexOf('@'));
    return { name: address.slice(0, at), domain: address.slice(at) };
  }
}
