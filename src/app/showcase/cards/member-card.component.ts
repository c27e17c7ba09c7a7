/*
 * Renders one member company as a card whose details are spread over three tabs: profile, contacts
 * and address. The product record is turned into a company shape once, and the template reads the
 * tabs' values from that, while name, category and links to the member's page come from the record
 * itself. Phone, email and web site become links through shared helpers, and each has its own way
 * of standing empty. The parent supplies the record and the card's position, which keeps the panes
 * of several cards apart.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { companyShape } from '../../catalogue/member';
import { ProductRecord } from '../../core/records/records';
import { mailLink, memberWebsite, telephoneLink } from '../../core/navigation/safe-url';
import { Store } from '../../core/shop/store';
import { LongAddressComponent } from '../../ui/long-address.component';
import { PictureComponent } from '../../ui/picture.component';
import { TabDirective, TabsComponent } from '../../ui/tabs.component';
import { ProductLinkDirective } from './product-link.directive';

/** A member company of a directory: who it is, how to reach it, where it stands. */
@Component({
  selector: 'app-member-card',
  imports: [LongAddressComponent, PictureComponent, ProductLinkDirective, TabDirective, TabsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let member = product();
    @let profile = company()?.company_profile;
    @let contact = company()?.contact_details;
    <article class="card">
      <div class="card-body">
        <header>
          <a [appProductLink]="member.id" tabindex="-1" aria-hidden="true">
            <app-picture [src]="profile?.logo" [placeholder]="noPicture" alt="" />
          </a>
          <div>
            <h3 class="card-name">
              <a [appProductLink]="member.id" [attr.aria-label]="member.name ? null : 'Member'">{{ member.name }}</a>
            </h3>
            <p>{{ member.categories?.[0]?.categories }}</p>
          </div>
        </header>
        <app-tabs steady [label]="member.name">
          <ng-template appTab="profile" label="Company Profile" icon="info" [panelId]="'profile' + index()">
            <dl>
              <dt>Services:</dt>
              <dd>{{ profile?.type_of_services || '-' }}</dd>
              <dt>Business:</dt>
              <dd>{{ profile?.nature_of_business }}</dd>
            </dl>
          </ng-template>
          <ng-template appTab="contacts" label="Company Contacts" icon="globe" [panelId]="'contacts' + index()">
            <dl>
              <dt>Mobile:</dt>
              <dd>
                @if (contact?.mobile; as mobile) {
                  <a [href]="telephoneLink(mobile)">{{ mobile }}</a>
                }
              </dd>
              <dt>Email:</dt>
              <dd>
                @if (contact?.email; as email) {
                  <a [href]="mailLink(email)"><app-long-address [text]="email" /></a>
                }
              </dd>
              <dt>Website:</dt>
              <dd>
                @if (website(); as url) {
                  <a [href]="url" target="_blank" rel="noopener"><app-long-address [text]="contact?.website" /></a>
                } @else {
                  {{ contact?.website || noWebsite() }}
                }
              </dd>
            </dl>
          </ng-template>
          <ng-template appTab="location" label="Company Address" icon="location" [panelId]="'location' + index()">
            <dl>
              <dt>Location:</dt>
              <dd>{{ company()?.company_details?.location }}</dd>
            </dl>
          </ng-template>
        </app-tabs>
        <a
          class="btn btn-outline-primary"
          [appProductLink]="member.id"
          [attr.aria-label]="'View Details: ' + (member.name ?? '')"
        >
          View Details
        </a>
      </div>
    </article>
  `,
  styles: `
    :host {
      display: block;
      height: 100%;
      container-type: inline-size;
    }
    .card-body {
      gap: 0;
    }
    header {
      display: grid;
      grid-template-columns: 4.5rem 1fr;
      gap: 0.875rem;
      align-items: center;
    }
    app-picture {
      border: 1px solid var(--shop-line);
      border-radius: var(--bs-border-radius);
    }
    h3 {
      min-height: 0;
    }
    p {
      margin: 0.125rem 0 0;
      overflow: hidden;
      color: var(--shop-muted);
      font-size: 0.875rem;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    header > div {
      min-width: 0;
    }
    app-tabs {
      flex: 1;
      margin-block: 0.75rem 1rem;
    }
    dl {
      display: grid;
      grid-template-columns: auto 1fr;
      gap: 0.25rem 0.75rem;
      align-content: start;
      margin: 0;
      font-size: 0.9375rem;
    }
    dt {
      color: var(--shop-muted);
      font-weight: 400;
    }
    dd {
      min-width: 0;
      margin: 0;
      overflow-wrap: anywhere;
    }
    /* very large letters leave a value no room beside its label */
    @container (max-width: 14rem) {
      dl {
        grid-template-columns: minmax(0, 1fr);
      }
    }
  `,
})
export class MemberCardComponent {
  /**
   * A record without a name still gives usable links: the heading's link is then labelled
   * 'Member', and the button reads 'View Details: ' with nothing after it. The logo's link is left
   * out of the tab order and hidden from screen readers, since the heading leads to the same page.
   */
  readonly product = input.required<ProductRecord>();
  /** The card's position in its list, from 0; it ends the ids of the panes. */
  readonly index = input.required<number>();
  /** What stands before a web site as the company typed it. */
  readonly webPrefix = input<'//' | 'https://'>('//');
  /** Stands where there is no web site. */
  readonly noWebsite = input('');

  /**
   * Read once when the card is created, and used as the placeholder for the logo.
   */
  protected readonly noPicture = inject(Store).config.noImageAvailable;
  /**
   * A template sees just the members of its class, so the imported helpers are put on it as
   * fields. They are called there as methods, and must therefore not depend on `this`.
   */
  protected readonly telephoneLink = telephoneLink;
  protected readonly mailLink = mailLink;
  /**
   * The template reads each part of this with `?.`, so a member whose company data is incomplete
   * still gets a whole card. Missing services show as '-', while business and location stay blank.
   */
  protected readonly company = computed(() => companyShape(this.product()));
  protected readonly website = computed(() =>
    memberWebsite(this.company()?.contact_details?.website, this.webPrefix()),
  );
}
