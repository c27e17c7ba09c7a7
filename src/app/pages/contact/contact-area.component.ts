/*
 * Shows a button to the customer's orders and, below it, the shop's contact rows with a map for
 * one shop. What changes over time comes from the ContactPage that the surrounding page provides:
 * the second block is drawn only while details() has rows. The rest is worked out once from the
 * Store as the component is created, so the order of the fields matters: later ones read earlier
 * ones.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { webUrl } from '../../core/navigation/safe-url';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';
import { ContactPage } from './contact-page';
import { waitsForOutlet } from './contact-rows';
import { ContactRowsComponent } from './contact-rows.component';

/** The way to the customer's orders, and the shop's contact details. */
@Component({
  selector: 'app-contact-area',
  imports: [ContactRowsComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="panel">
      @if (page.sells) {
        <div class="purchases">
          <app-picture [class.logo]="ownLogo" [ratio]="ownLogo ? '3' : '1'" [src]="picture" [eager]="true" />
          <div>
            <h2 class="mb-1">TRACK, CANCEL, RETURN/<wbr />EXCHANGE</h2>
            <p class="m-0 text-body-secondary">Manage your purchases</p>
          </div>
          <button type="button" class="btn btn-primary" (click)="page.showOrder()">ORDERS</button>
        </div>
      }
      @if (page.details().length) {
        <div class="details">
          <div [class.waits]="waits">
            @if (!store.is('Vospery')) {
              <h2>Contact Details:</h2>
            }
            <app-contact-rows [rows]="page.details()" />
          </div>
          @if (map) {
            <iframe
              title="Our location on a map"
              width="300"
              height="200"
              allowfullscreen
              loading="lazy"
              referrerpolicy="no-referrer-when-downgrade"
              [src]="map"
            ></iframe>
          }
        </div>
      }
    </div>
  `,
  styles: `
    @use 'panel';

    .purchases,
    .details {
      display: flex;
      flex-wrap: wrap;
      gap: 1rem 1.25rem;
    }
    .purchases {
      align-items: center;

      > div {
        flex: 1 1 12rem;
      }
      + .details {
        margin-top: 1.25rem;
        padding-top: 1.25rem;
        border-top: 1px solid var(--shop-line);
      }
    }
    .details > div {
      flex: 1 1 18rem;
    }
    app-picture {
      width: 4rem;
    }
    .logo {
      width: 9rem;
    }
    iframe {
      max-width: 100%;
      border-radius: 0.5rem;
    }
    /* room for the address that is still to come */
    @media (max-width: 600px) {
      .waits {
        --last-row: 4.65em;
      }
      .btn {
        width: 100%;
      }
    }
  `,
})
export class ContactAreaComponent {
  private readonly sanitizer = inject(DomSanitizer);
  protected readonly page = inject(ContactPage);
  protected readonly store = inject(Store);

  /**
   * These shops show their own logo in place of the orders drawing. The template then also asks
   * for ratio 3 instead of 1 and adds the logo class, which widens the picture from 4rem to 9rem.
   */
  protected readonly ownLogo = this.store.is(
    'Dunmerrow',
    'Vospery',
    'Harrowind',
    'Hestimor',
    'Marvolt Cosmetics',
    'Salvinth',
    'Pelvandy',
    'Wendalis',
  );
  protected readonly picture = this.ownLogo ? this.store.config.logo : this.store.picture('assets/images/orders.svg');
  /**
   * While true, narrow screens keep 4.65em free for the last row, so the page does not jump when
   * the outlet's address arrives. The style travels as the custom property --last-row, which the
   * rows component inherits.
   */
  protected readonly waits = waitsForOutlet(this.store);

  /**
   * False for every shop but Yestrum, so the map text of another shop is not even read.
   */
  private readonly mapUrl = this.store.is('Yestrum') && webUrl(this.store.texts('contact').map);
  /**
   * Angular refuses a plain string as the src of an iframe, so the address has to be wrapped.
   * Wrapping it once in a field keeps the same object through every check; a new object each time
   * would load the map again.
   */
  protected readonly map = this.mapUrl ? this.sanitizer.bypassSecurityTrustResourceUrl(this.mapUrl) : undefined;
}
