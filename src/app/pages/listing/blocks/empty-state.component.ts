/*
 * Fills the room of an empty listing, with a notice or with a picture that may have a button below
 * it. The two ways out differ: the notice's link goes to the home page by the router, while the
 * button stays on the listing and has ListingPage take back the choices.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { ListingPage } from '../listing-page';

/** The no-result picture, alone or with a way back to the whole listing, or a boxed notice that leads home. */
export type EmptyState = 'picture' | 'backButton' | 'backText' | 'notice';

/** What stands in place of the products when there are none. */
@Component({
  selector: 'app-empty-state',
  imports: [IconComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (kind() === 'notice') {
      <section>
        <h2>No products available</h2>
        <p>Sorry, there are currently no products available in this category {{ page.category() }}</p>
        <a class="btn btn-primary" routerLink="/">GO BACK TO HOME</a>
      </section>
    } @else {
      <img [src]="noResult" width="240" height="160" alt="No results" />
      @if (kind() !== 'picture') {
        <button
          type="button"
          class="btn"
          [class]="kind() === 'backButton' ? 'btn-outline-primary' : 'btn-link'"
          (click)="page.clearAll()"
        >
          <app-icon name="chevron-left" /> Back
        </button>
      }
    }
  `,
  styles: `
    :host {
      display: grid;
      justify-items: center;
      gap: 1rem;
      margin-block: 3rem;
      text-align: center;
    }
    section {
      max-width: 36rem;
      padding: clamp(1.5rem, 5vw, 3rem);
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
      background: var(--shop-surface);
    }
    h2 {
      font-size: 1.375rem;
    }
    p {
      margin: 0;
      color: var(--shop-muted);
      overflow-wrap: anywhere;
    }
    a {
      margin-top: 1.5rem;
    }
  `,
})
export class EmptyStateComponent {
  /**
   * Tested twice by the template. With 'backText', for example, the test for 'notice' fails, so
   * the picture is drawn; the test against 'picture' then lets the button through, and not being
   * 'backButton' it looks like a link. A new kind would take that same path unless it gets a
   * branch of its own.
   */
  readonly kind = input.required<EmptyState>();
  protected readonly page = inject(ListingPage);
  protected readonly noResult = inject(Store).picture('CommonAsset/noresult.jpeg');
}
