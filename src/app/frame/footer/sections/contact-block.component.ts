import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { mailLink } from '../../../core/navigation/safe-url';
import { IconComponent } from '../../../ui/icon.component';
import { Contact } from './footer-section';

@Component({
  selector: 'app-contact-block',
  imports: [IconComponent],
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
        <p class="phone">
          <app-icon [name]="phone.icon" /> <span>{{ phone.text }}</span>
        </p>
      }
      @if (contact().email; as email) {
        <p>
          <app-icon [name]="email.icon" />
          @if (email.opensMail) {
            <a [href]="mailLink(email.address)">{{ email.text ?? email.address }}</a>
          } @else {
            <span>{{ email.address }}</span>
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
    .phone {
      text-wrap: balance;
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
}
