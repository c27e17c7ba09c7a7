import { Component, computed, inject, input, signal } from '@angular/core';
import { ProductRecord } from '../../core/requests/records';
import { mailLink, memberWebsite, telephoneLink } from '../../core/navigation/safe-url';
import { Store } from '../../core/shop/store';
import { IconComponent, IconName } from '../../ui/icon.component';
import { PictureComponent } from '../../ui/picture.component';
import { ProductLinkDirective } from './product-link.directive';

const panes: { id: string; label: string; icon: IconName }[] = [
  { id: 'profile', label: 'Company Profile', icon: 'info' },
  { id: 'contacts', label: 'Company Contacts', icon: 'phone' },
  { id: 'location', label: 'Company Address', icon: 'location' },
];

/** A member company of a directory: who it is, how to reach it, where it stands. */
@Component({
  selector: 'app-member-card',
  imports: [IconComponent, PictureComponent, ProductLinkDirective],
  template: `
    @let member = product();
    <article class="card">
      <div class="card-body">
        <header>
          <a [appProductLink]="member.id" tabindex="-1" aria-hidden="true">
            <app-picture [src]="part('company_profile', 'logo')" [placeholder]="noPicture" alt="" />
          </a>
          <div>
            <h3 class="card-name">
              <a [appProductLink]="member.id">{{ member.name }}</a>
            </h3>
            <p>{{ member.categories?.[0]?.categories }}</p>
          </div>
        </header>
        <div class="tabs" role="tablist" [attr.aria-label]="member.name">
          @for (pane of panes; track pane.id) {
            <button
              type="button"
              role="tab"
              [title]="pane.label"
              [attr.aria-label]="pane.label"
              [attr.aria-controls]="pane.id + index()"
              [attr.aria-selected]="pane.id === shown()"
              [tabindex]="pane.id === shown() ? 0 : -1"
              (click)="shown.set(pane.id)"
              (keydown)="press($event)"
            >
              <app-icon [name]="pane.icon" />
            </button>
          }
        </div>
        <div class="panes">
          <div role="tabpanel" [id]="'profile' + index()" [class.hidden]="shown() !== 'profile'">
            <dl>
              <dt>Services:</dt>
              <dd>{{ part('company_profile', 'type_of_services') || '-' }}</dd>
              <dt>Business:</dt>
              <dd>{{ part('company_profile', 'nature_of_business') }}</dd>
            </dl>
          </div>
          <div role="tabpanel" [id]="'contacts' + index()" [class.hidden]="shown() !== 'contacts'">
            <dl>
              <dt>Mobile:</dt>
              <dd>
                @if (part('contact_details', 'mobile'); as mobile) {
                  <a [href]="telephoneLink(mobile)">{{ mobile }}</a>
                }
              </dd>
              <dt>Email:</dt>
              <dd>
                @if (part('contact_details', 'email'); as email) {
                  <a [href]="mailLink(email)">{{ email }}</a>
                }
              </dd>
              <dt>Website:</dt>
              <dd>
                @if (website(); as address) {
                  <a [href]="address" target="_blank" rel="noopener">{{ part('contact_details', 'website') }}</a>
                } @else {
                  {{ part('contact_details', 'website') || noWebsite() }}
                }
              </dd>
            </dl>
          </div>
          <div role="tabpanel" [id]="'location' + index()" [class.hidden]="shown() !== 'location'">
            <dl>
              <dt>Location:</dt>
              <dd>{{ part('company_details', 'location') }}</dd>
            </dl>
          </div>
        </div>
        <a
          class="btn btn-outline-primary"
          [appProductLink]="member.id"
          [attr.aria-label]="'View Details: ' + member.name"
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
    .tabs {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      margin-block: 0.75rem;
      border-bottom: 1px solid var(--shop-line);
    }
    .tabs button {
      min-height: 2.75rem;
      margin-bottom: -1px;
      border: 0;
      border-bottom: 3px solid transparent;
      background: none;
      color: var(--shop-muted);
      font-size: 1.25rem;
    }
    .tabs button:hover {
      color: var(--shop-accent-text);
    }
    .tabs [aria-selected='true'] {
      border-color: var(--shop-accent);
      color: var(--shop-accent-text);
    }
    .panes {
      display: grid;
      flex: 1;
      margin-bottom: 1rem;
    }
    /* All panes take the room of the largest, so that switching moves nothing. */
    .panes > div {
      grid-area: 1 / 1;
    }
    .panes > .hidden {
      visibility: hidden;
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
  `,
})
export class MemberCardComponent {
  readonly product = input.required<ProductRecord>();
  /** The card's position in its list, from 0; it ends the ids of the panes. */
  readonly index = input.required<number>();
  /** What stands before a web site as the company typed it. */
  readonly webPrefix = input<'//' | 'https://'>('//');
  /** Stands where there is no web site. */
  readonly noWebsite = input('');

  protected readonly panes = panes;
  protected readonly shown = signal('profile');
  protected readonly noPicture = inject(Store).config.noImageAvailable;
  protected readonly telephoneLink = telephoneLink;
  protected readonly mailLink = mailLink;
  protected readonly website = computed(() => memberWebsite(this.part('contact_details', 'website'), this.webPrefix()));

  protected part(group: 'company_profile' | 'contact_details' | 'company_details', field: string): string | undefined {
    const value = (this.product()[group] as Record<string, unknown> | null | undefined)?.[field];
    return value ? String(value) : undefined;
  }

  protected press(event: KeyboardEvent): void {
    const way = event.key === 'ArrowRight' ? 1 : event.key === 'ArrowLeft' ? -1 : 0;
    if (!way) return;
    event.preventDefault();
    const next = (panes.findIndex(({ id }) => id === this.shown()) + way + panes.length) % panes.length;
    this.shown.set(panes[next].id);
    ((event.currentTarget as HTMLElement).parentElement?.children[next] as HTMLElement).focus();
  }
}
