/*
 * Lays out the contact page: messages, two quick lines for e-mail and phone, the contact area,
 * further contacts and, where the shop sells, the query area. It provides ContactPage itself, so
 * this component and the contact area inside it share one instance, and each new opening of the
 * page asks the services afresh. The quick lines come from the contact request, while the rows in
 * the contact area come from the shop's texts or its outlet.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { IconComponent } from '../../ui/icon.component';
import { LongAddressComponent } from '../../ui/long-address.component';
import { ContactAreaComponent } from './contact-area.component';
import { ContactPage } from './contact-page';
import { mailRow, phoneRow } from './contact-rows';
import { MoreContactsComponent } from './more-contacts.component';
import { QueryAreaComponent } from './queries/query-area.component';

/**
 * The class is the default export because the route imports this module without naming a class.
 * The grid of the quick lines has fixed tracks, so late texts do not move what stands below.
 */
@Component({
  selector: 'app-contact-us',
  imports: [
    AlertsComponent,
    ContactAreaComponent,
    IconComponent,
    LongAddressComponent,
    MoreContactsComponent,
    QueryAreaComponent,
  ],
  providers: [ContactPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <ul class="plain-list">
      @for (line of lines(); track line.icon) {
        <li>
          <app-icon class="text-primary" [name]="line.icon" />
          @if (line.link) {
            <a [href]="line.link"><app-long-address [text]="line.value" /></a>
          } @else {
            {{ line.value }}
          }
        </li>
      }
    </ul>
    <div class="columns">
      <header>
        <h1 class="section-heading mb-1">HELP CENTER</h1>
        <p class="m-0 text-body-secondary">We are here to help you</p>
      </header>
      <app-contact-area />
    </div>
    <app-more-contacts />
    @if (page.sells) {
      <hr />
      <app-query-area class="columns" />
    }
  `,
  host: { class: 'container' },
  styles: `
    :host {
      display: block;
      max-width: 72rem;
      padding-block: 1rem 3rem;
    }
    /* rows and columns do not follow the texts, which come later */
    ul {
      display: grid;
      grid-template-rows: repeat(2, minmax(2.25rem, auto));
      margin-bottom: 1rem;

      @media (min-width: 600.02px) {
        grid-template: minmax(2.25rem, auto) / 20rem 12rem;
        justify-content: end;
      }
    }
    li {
      display: flex;
      align-items: center;
      gap: 0.5rem;
      overflow-wrap: anywhere;
    }
    .columns {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-items: start;
      gap: 1.25rem 2.5rem;

      @media (min-width: 62em) {
        grid-template-columns: 16rem minmax(0, 1fr);
      }
    }
    hr {
      margin-block: 2rem;
    }
  `,
})
export default class ContactUsComponent {
  protected readonly page = inject(ContactPage);
  /**
   * Both rows have an empty label, so the template tracks them by icon. Before the reply the
   * values are empty and no link is drawn; a phone text such as "1 / 2" stays plain text.
   */
  protected readonly lines = computed(() => [
    { icon: 'mail' as const, ...mailRow('', this.page.contactEmail()) },
    { icon: 'phone' as const, ...phoneRow('', this.page.contactPhone()) },
  ]);
}
