/*
 * Draws a list of footer links: an entry with a route becomes a router anchor, one without becomes
 * a button that runs its `open` callback. The entries handed in pass through a computed filter,
 * and the template reads the filtered list, also to decide whether it is long enough to scroll. A
 * click on an anchor goes to the router and also to a check that scrolls up when that page is
 * already open.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { ShopPages } from '../../../core/navigation/shop-pages';
import { FooterLink } from './footer-section';

/** Its host says whether the entries stand below or beside one another. */
@Component({
  selector: 'app-link-list',
  imports: [RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul [class.long]="shown().length > 10">
      @for (link of shown(); track $index) {
        <li>
          @if (link.route) {
            <a [routerLink]="link.route" (click)="showTop(link.route)">{{ link.label }}</a>
          } @else {
            <button type="button" (click)="link.open?.()">
              @if (link.signature) {
                <span class="signature">{{ link.signature }}</span>&ngsp;
              }
              {{ link.label }}
            </button>
          }
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
    }
    ul {
      display: flex;
      flex-flow: var(--list-flow, column);
      gap: 0 1.5rem;
      margin: 0;
      padding: 0;
      list-style: none;
    }
    /* The categories of a large shop. They fade out where more of them follow; the room around is for focus rings. */
    .long {
      max-height: 28rem;
      margin-inline: -0.375rem;
      padding: 0 0.375rem 2.5rem;
      overflow-y: auto;
      scroll-padding-bottom: 2.5rem;
      mask-image: linear-gradient(#000 calc(100% - 2.5rem), transparent);
    }
    a,
    button {
      display: inline-block;
      padding: 0.25rem 0;
      border: 0;
      background: none;
      color: inherit;
      font: inherit;
      text-align: start;
      text-decoration: none;
    }
    .signature {
      font:
        italic 1em / 1 'Segoe Script',
        'Snell Roundhand',
        cursive;
    }
    a:hover,
    button:hover {
      text-decoration: underline;
      text-underline-offset: 0.25em;
    }
    @media (max-width: 600px), (pointer: coarse) {
      a,
      button {
        padding-block: 0.625rem;
        min-height: 2.75rem;
      }
    }
  `,
})
export class LinkListComponent {
  private readonly pages = inject(ShopPages);
  private readonly router = inject(Router);
  readonly links = input.required<FooterLink[]>();
  /**
   * Entries without a route stay, since a button needs no page; the others stay if `pages.has`
   * accepts their route. The template counts after this filter: 12 entries of which 3 drop out
   * leave 9, so the list does not get the `long` class.
   */
  protected readonly shown = computed(() => this.links().filter(({ route }) => !route || this.pages.has(route)));

  /** Every page opens at its top, but for the one that is open already: there the router does nothing. */
  protected showTop(route: string): void {
    // The router changes its url after the click has been handled, so this still compares with the
    // page the click came from. The url includes query and fragment: at `/services?x=1` a link to
    // `/services` does not match.
    if (this.router.url === route) window.scrollTo({ top: 0, behavior: 'smooth' });
  }
}
