/*
 * Shows the bar above the checkout, with a logo that leads home and, for some shops, a promotion
 * banner. The shop's row in headerRows is read first and settles the look. The constructor then
 * starts two independent loads, for the gallery's logo and the banner's text, without waiting for
 * either. Their results arrive in signals, which update the template.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { StoreGalleryLoader } from '../../../catalogue/store-gallery';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { fields, firstOf, text } from '../../../core/records/shapes';
import { Store } from '../../../core/shop/store';
import { LocalService } from '../../../core/storage/local.service';
import { MarkupDirective } from '../../../ui/markup.directive';
import { CheckoutHeaderRow, headerRows } from './header-rows';

/**
 * The stored shipment entries that navigateHome removes. An entry that is not listed here stays in
 * storage when the customer leaves by the logo.
 */
const shipmentKeys = [
  'shipment_cost',
  'shipment_cost_with_insurance',
  'insurance_cost',
  'shipment_by',
  'is_insured',
] as const;

/** Replaces the shop's header. Its logo leads to the home page. */
@Component({
  selector: 'app-checkout-header',
  imports: [MarkupDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <header [class]="row.bar">
      <div class="container">
        <a
          href="#/"
          [style.--logo-height.px]="row.logoHeight"
          [style.width.px]="row.logoWidth"
          [attr.aria-label]="store.title + ', home page'"
          (click)="$event.preventDefault(); navigateHome()"
        >
          @if (logoImage(); as logo) {
            <img alt="Logo Image" [src]="logo" (error)="logoImage.set('')" />
          } @else if (logoImage() === '') {
            {{ store.title }}
          }
        </a>
        @if (!row.withoutBanner) {
          <div class="banner" [appMarkup]="bannerMessage()"></div>
        }
      </div>
    </header>
  `,
  styleUrl: './checkout-header.component.scss',
})
export class CheckoutHeaderComponent {
  private readonly gallery = inject(StoreGalleryLoader);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);

  protected readonly store = inject(Store);
  /**
   * A shop without a row gets an empty object: a plain bar, the gallery's logo and a banner. The
   * field has to stand after store and before logoImage, because initializers run in this order
   * and read one another.
   */
  protected readonly row: CheckoutHeaderRow = headerRows[this.store.title] ?? {};
  /** Empty if there is no logo, or it cannot be loaded. Then the shop's name is shown. */
  protected readonly logoImage = signal(this.row.picture && this.store.picture(this.row.picture));
  protected readonly bannerMessage = signal('');

  constructor() {
    void this.getLogoDetails();
    void this.getBannerMessage();
  }

  protected async navigateHome(): Promise<void> {
    for (const key of shipmentKeys) this.storage.remove(key);
    await this.router.navigateByUrl('/');
    // Starts the app anew, so that nothing held in memory outlives the checkout. If the navigation
    // was refused or redirected, the URL differs from '/' and the page keeps running.
    if (this.router.url === '/') location.reload();
  }

  private async getLogoDetails(): Promise<void> {
    const gallery = await this.gallery.load().catch(() => undefined);
    // Until this point logoImage is undefined and the link shows neither picture nor name. A
    // failed load ends in '', which brings up the shop's name. A picture from the row is never
    // overwritten.
    if (!this.row.picture) this.logoImage.set(gallery?.logo ?? '');
  }

  private async getBannerMessage(): Promise<void> {
    const read = firstOf(fields({ eligible_banner_message: text }));
    const answer = await this.services.ask('PROMOTIONS_BANNER', {}, { read, onFailure: 'quiet' });
    // After a failed request the message stays empty, and the customer is not told.
    if (answer.ok) this.bannerMessage.set(answer.data?.eligible_banner_message ?? '');
  }
}
