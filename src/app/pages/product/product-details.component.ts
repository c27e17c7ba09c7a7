/*
 * Puts a product page together: it provides and creates the state objects, then shows the product
 * in the blocks of the layout it is given. The frame has three states: the product once its record
 * is there and the wait for the layout is over, a message with a way on if the page reports
 * trouble, and a grey outline otherwise. The state objects belong to this component, so they live
 * and end with it and the blocks inside share them. The enquiry form is either one the layout
 * names or the usual one, fetched when somebody wishes for it.
 */
import { NgComponentOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  OnInit,
  inject,
  input,
  viewChild,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { skip } from 'rxjs';
import { ListingOpener } from '../../catalogue/listing-opener';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { BlocksComponent } from '../../ui/blocks.component';
import { MissingDialogComponent } from '../../ui/dialog/missing-dialog.component';
import { windowUpTo } from '../../ui/window-width';
import { ProductEnquiry } from './blocks/enquiry/product-enquiry';
import { ProductEnquiryComponent } from './blocks/enquiry/product-enquiry.component';
import { ProductLayout } from './product-layout';
import { DeliveryCheck } from './state/delivery-check';
import { FeaturedProducts } from './state/featured-products';
import { ProductChoice } from './state/product-choice';
import { ProductDetailsPage } from './state/product-details-page';
import { ProductFacts } from './state/product-facts';
import { ProductMedia } from './state/product-media';
import { ProductPromotion } from './state/product-promotion';
import { ProductPurchase } from './state/product-purchase';
import { ProductOffers } from './state/product-offers';
import { ProductReviews } from './state/reviews/product-reviews';
import { ProductTabs } from './state/product-tabs';
import { SocialLinks } from './state/social-links';

/** All are created with the page, so that none misses the first load. */
const controllers = [
  ProductDetailsPage,
  ProductFacts,
  ProductTabs,
  ProductOffers,
  FeaturedProducts,
  ProductReviews,
  DeliveryCheck,
  ProductChoice,
  ProductMedia,
  ProductEnquiry,
  ProductPurchase,
  ProductPromotion,
  SocialLinks,
];

/** How long a product waits for what its layout `awaits`. */
const timeoutMs = 700;

/** One product, in the layout of its shop. */
@Component({
  selector: 'app-product-details',
  imports: [AlertsComponent, BlocksComponent, MissingDialogComponent, NgComponentOutlet, ProductEnquiryComponent],
  providers: controllers,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <div #frame class="container" tabindex="-1">
      @if (page.newProductDetails() && !awaiting()) {
        @if (blocks().main; as main) {
          <div class="columns">
            @if (!narrow()) {
              <div class="gallery"><app-blocks [blocks]="blocks().gallery ?? []" /></div>
            }
            <div class="main" [class.sticks]="blocks().mainSticks"><app-blocks [blocks]="main" /></div>
          </div>
        }
        <div class="below"><app-blocks [blocks]="blocks().below" [first]="blocks().main ? 0 : 2" /></div>
      } @else if (page.trouble(); as trouble) {
        <div class="trouble" role="status">
          @if (trouble === 'unknown') {
            <h1>We could not find this product</h1>
            <p>It may have been taken out of the shop.</p>
            <button type="button" class="btn btn-primary" (click)="listing.openListing()">See all products</button>
          } @else {
            <h1>This product could not be loaded</h1>
            <p>Please check your connection.</p>
            <button type="button" class="btn btn-primary" (click)="page.load()">Try again</button>
          }
        </div>
      } @else {
        <div class="columns waiting" role="status" aria-label="Loading the product">
          <div class="picture"></div>
          <div class="lines"><i></i><i></i><i></i></div>
        </div>
      }
    </div>
    @if (blocks().enquiry; as form) {
      <ng-container *ngComponentOutlet="form" />
    } @else {
      <!-- without a button too, the way back from signing in opens it; no other visit has to fetch the forms -->
      @defer (when enquiry.wish()) {
        <app-product-enquiry />
      } @error {
        <app-missing-dialog what="The form" [wanted]="!!enquiry.wish()" (told)="enquiry.wish.set(undefined)" />
      }
    }
  `,
  styleUrl: './product-details.component.scss',
})
export class ProductDetailsComponent implements OnInit {
  /**
   * A layout without a main part draws just the blocks below, over the full width. An enquiry
   * component named here replaces the deferred form.
   */
  readonly blocks = input.required<ProductLayout>();

  protected readonly enquiry = inject(ProductEnquiry);
  protected readonly listing = inject(ListingOpener);
  /**
   * While this holds, the gallery column isn't created at all, so a layout has to offer pictures
   * to small windows in another block.
   */
  protected readonly narrow = windowUpTo(600);
  protected readonly page = inject(ProductDetailsPage);
  /**
   * Holds back a product that has already loaded, so that it doesn't appear before what its layout
   * waits for. It starts as false, as many a layout may have nothing to wait for.
   */
  protected readonly awaiting = signal(false);
  private readonly injector = inject(Injector);
  /**
   * Undefined until the view has been rendered for the first time.
   */
  private readonly frame = viewChild<ElementRef<HTMLElement>>('frame');

  constructor() {
    // Angular creates a provider when it is first injected; listing it isn't enough. A state
    // object that no block asks for, or asks for late, would otherwise miss what happens before.
    for (const controller of controllers) inject<unknown>(controller);
    // the card or button that asks for another load goes away with it: the keyboard carries on at the top
    this.page.asked.pipe(skip(1), takeUntilDestroyed()).subscribe(() => {
      const frame = this.frame()?.nativeElement;
      // Moves the focus just if it is inside the frame, so somebody typing elsewhere on the page
      // isn't interrupted. The frame can take it because of its tabindex of -1, and the scroll
      // position is left alone.
      if (frame?.contains(document.activeElement)) frame.focus({ preventScroll: true });
    });
  }

  /**
   * Reads the layout here and not in the constructor, where a required input has no value yet and
   * reading it throws.
   */
  ngOnInit(): void {
    // Gets this component's injector, through which the layout can reach the state objects
    // provided above. It is asked once; a later change of the layout starts no new wait.
    const load = this.blocks().awaits?.(this.injector);
    // With nothing to wait for, the product is shown as soon as its record is there.
    if (!load) return;
    this.awaiting.set(true);
    // Whichever ends first releases the product: work of 200 ms shows it after 200 ms, work of 3
    // seconds after 700 ms. The slower work isn't cancelled and may still finish behind the page.
    void Promise.race([load, new Promise((over) => setTimeout(over, timeoutMs))]).then(() => this.awaiting.set(false));
  }
}
