/*
 * Draws the logo, the links and the rights row from the shop's settings and the shared
 * `FoodFooter`. The logo's box keeps its height while the picture is loading or has failed; an
 * image error empties `logoImage`, which takes the broken picture away. With `social` the rights
 * text always stands beside the icons. With `rights` alone it shows until the first outlet turns
 * out to have an FSSAI certification, so it may be there at first and go once the outlets have
 * loaded.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { FooterLink, SocialIcon } from '../sections/footer-section';
import { LinkListComponent } from '../sections/link-list.component';
import { SocialIconsComponent } from '../sections/social-icons.component';
import { FoodFooter } from './food-footer';

/** The logo, the pages that the shop's settings name, and the closing row. */
@Component({
  selector: 'app-lower-block',
  imports: [LinkListComponent, SocialIconsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      @if (!footer.row.withoutLogo) {
        <div class="logo" [style.width.px]="footer.row.logoWidth ?? 100">
          @if (footer.logoImage(); as logo) {
            <img loading="lazy" [src]="logo" [alt]="store.title" (error)="footer.logoImage.set(undefined)" />
          }
        </div>
      }
      <app-link-list [links]="links" />
      @if (footer.row.social) {
        <div class="closing">
          <app-social-icons [icons]="icons" />
          <p>{{ rights }}</p>
        </div>
      } @else if (footer.row.rights && !footer.showCertificate()) {
        <p class="closing">{{ rights }}</p>
      }
    </div>
  `,
  host: { '[class]': 'footer.row.look' },
  styles: `
    :host {
      display: block;
      border-top: 1px solid var(--shop-line);
    }
    :host(.footer-ostrevy),
    :host(.footer-belquist) {
      background: var(--shop-accent-soft);
    }
    .container,
    .closing {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: space-between;
      gap: 0.75rem 2rem;
    }
    .container {
      --list-flow: row wrap;
      padding-block: 1.25rem;
    }
    .logo {
      height: 60px;
    }
    img {
      width: 100%;
      height: 100%;
      object-fit: contain;
      object-position: left;
    }
    .closing {
      flex-basis: 100%;
    }
    p {
      margin: 0;
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
  `,
})
export class LowerBlockComponent {
  protected readonly footer = inject(FoodFooter);
  protected readonly store = inject(Store);
  protected readonly rights = this.store.texts('footer').rights;

  /**
   * Takes one leading slash off, if there is one, and puts one on, so 'about' and '/about' both
   * become '/about', and an empty link becomes '/'. Entries have to be paths within the app, since
   * a full web address would get a slash in front too.
   */
  protected readonly links: FooterLink[] = this.store.config.footer.map(({ label, link }) => ({
    label,
    route: `/${link.replace(/^\//, '')}`,
  }));
  /**
   * Made for each shop but drawn only where the row has `social`, which in the table is Moribel's
   * alone.
   */
  protected readonly icons: SocialIcon[] = [
    { network: 'instagram', link: this.store.texts('social').instagram, newTab: true },
    { network: 'google-plus' },
  ];
}
