/*
 * Lists the shop's phone, mobile and mail contacts in a wrapping row. The details come from the
 * shop's contact texts, read once at creation. Mobile and mail are links, the phone number is
 * plain text.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { IconComponent } from '../../../../ui/icon.component';
import { LongAddressComponent } from '../../../../ui/long-address.component';

@Component({
  selector: 'app-need-help',
  imports: [IconComponent, LongAddressComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 class="section-heading">Need Help?</h2>
    <ul class="plain-list">
      <li><app-icon name="phone" />{{ contact.phone }}</li>
      <li>
        <app-icon name="whatsapp" /><a [href]="call">{{ contact.mobile }}</a>
      </li>
      <li>
        <app-icon name="mail" />
        <span
          ><a [href]="'mailto:' + contact.email"><app-long-address [text]="contact.email" /></a> (Typical response time:
          24 hours)</span
        >
      </li>
    </ul>
  `,
  styles: `
    h2 {
      margin-bottom: 0.5rem;
    }
    ul {
      display: flex;
      flex-wrap: wrap;
      gap: 0 3rem;
    }
    li {
      display: flex;
      align-items: center;
      gap: 0.75rem;
      min-height: 2.75rem;
    }
    app-icon {
      color: var(--shop-accent-text);
      font-size: 1.5rem;
    }
  `,
})
export class NeedHelpComponent {
  /**
   * Must stay above the next field, since initialisers run in order and the link is built from it.
   */
  protected readonly contact = inject(Store).texts('contact');
  /**
   * Strips the spaces for the link while the page shows the number as written: 012 34 56 becomes
   * tel:0123456. Other separators stay.
   */
  protected readonly call = `tel:${this.contact.mobile?.replaceAll(' ', '')}`;
}
