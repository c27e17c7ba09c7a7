import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../core/shop/store';
import { DialogComponent } from '../../ui/dialog/dialog.component';
import { QrShowcasePage } from './qr-showcase-page';
import { ShowcaseBoxComponent } from './showcase-box.component';

/** The page behind the QR code. It stands without the shop's frame, so it has a header and a footer of its own. */
@Component({
  selector: 'app-produt-qr-listing',
  imports: [DialogComponent, RouterLink, ShowcaseBoxComponent],
  providers: [QrShowcasePage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let video = page.modalVideo();
    <app-dialog
      width="50rem"
      [heading]="video?.heading ?? ''"
      [open]="!!video"
      (openChange)="page.closeVideo()"
      (click)="page.closeVideo()"
    >
      <ng-template>
        @if (video) {
          <iframe
            title="YouTube video player"
            allow="autoplay; clipboard-write; encrypted-media; gyroscope; picture-in-picture"
            allowfullscreen
            [src]="video.safeLink"
          ></iframe>
        }
      </ng-template>
    </app-dialog>
    <header>
      <div class="logo">
        @if (page.logoImage(); as logo) {
          <a routerLink="/"><img [src]="logo" [alt]="store.title" /></a>
        }
      </div>
      <h1 class="section-heading">Our Products</h1>
    </header>
    <div class="container">
      @for (product of page.productList(); track product.id) {
        <app-showcase-box [product]="product" />
      }
    </div>
    <footer>
      Click <a [href]="store.texts('footer').appLink" target="_blank" rel="noopener">here</a> to download our mobile app
      for better experience
    </footer>
  `,
  styles: `
    :host {
      display: block;
    }
    iframe {
      display: block;
      width: 100%;
      aspect-ratio: 16 / 9;
    }
    header {
      padding-top: 1.5rem;
      text-align: center;
    }
    .logo,
    img {
      width: 14rem;
      height: 4rem;
      margin: 0 auto 0.75rem;
      object-fit: contain;
    }
    .container {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-content: start;
      gap: 1.5rem;
      max-width: 56rem;
      /* the footer waits below the window, where the products that arrive do not push it */
      min-height: 100vh;
    }
    footer {
      margin-top: 2rem;
      padding: 1.5rem 1rem;
      background: var(--shop-accent-soft);
      text-align: center;
    }
  `,
})
export class ProductQRListingComponent {
  /**
   * The instance comes from this component's own providers, so a newly opened page starts without
   * products, logo or video, and the boxes below inject the same one. Injecting it is what starts
   * the two loads.
   */
  protected readonly page = inject(QrShowcasePage);
  /**
   * Read for the title, which is the logo's alternative text, and for the app link in the footer.
   */
  protected readonly store = inject(Store);
}
