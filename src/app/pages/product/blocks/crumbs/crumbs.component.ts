/*
 * Draws the breadcrumb of the product page. The page's signals go through `crumbsOf`, and what
 * comes back is shown behind a fixed home link, as a button where a crumb has a listing and as
 * text where it has none. A press runs `open`, which may pass over the home page before the
 * listing opens.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { ListingOpener } from '../../../../catalogue/listing-opener';
import { Store } from '../../../../core/shop/store';
import { ProductDetailsPage } from '../../state/product-details-page';
import { Crumb, crumbsOf } from './crumb-rows';

/** The way back to the home page and to the listing. */
@Component({
  selector: 'app-crumbs',
  imports: [RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <nav aria-label="Breadcrumb">
      <ol class="plain-list">
        <li><a routerLink="/">Home</a></li>
        @for (crumb of crumbs(); track $index) {
          <li>
            @if (crumb.opens) {
              <button type="button" class="plain-button" (click)="open(crumb)">{{ crumb.text }}</button>
            } @else {
              <span>{{ crumb.text }}</span>
            }
          </li>
        }
      </ol>
    </nav>
  `,
  styles: `
    ol {
      display: flex;
      flex-wrap: wrap;
      margin-block: -0.25rem;
      color: var(--shop-muted);
      font-size: 0.875rem;
      overflow-wrap: anywhere;
    }
    li {
      display: flex;
      align-items: center;
      min-height: 1.75rem;
    }
    li:not(:last-child)::after {
      content: '/';
      margin-inline: 0.5rem;
    }
    a,
    button {
      // room for a finger, which does not push the lines apart
      margin-block: -0.5rem;
      padding-block: 0.7rem;
      color: var(--shop-accent-text);
      text-decoration: none;

      &:hover {
        text-decoration: underline;
      }
    }
  `,
})
export class CrumbsComponent {
  /**
   * Injected here and not in `open`, because `inject` has no context to work in once a handler
   * runs.
   */
  private readonly listing = inject(ListingOpener);
  private readonly page = inject(ProductDetailsPage);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /**
   * Crumbs with fixed text stand from the start; those that take their text from a record appear
   * once the page has it.
   */
  protected readonly crumbs = computed(() =>
    crumbsOf(this.store.title, {
      product: this.page.product(),
      detail: this.page.newProductDetails(),
      from: this.page.bcrumbs_category(),
    }),
  );

  protected async open({ opens, overHome }: Crumb): Promise<void> {
    // Waits for the home page, so that the two navigations do not overtake each other. If the
    // first does not succeed, the listing stays closed too.
    if (overHome && !(await this.router.navigateByUrl('/'))) return;
    await this.listing.openListing(opens, 'productCrumb');
  }
}
