/*
 * Decides by shop and product type whether the stars appear below the price, and wires them to the
 * reviews. `shown` settles the visibility, `linked` whether the rating gets the product's id, and
 * a press runs `reviewredirect`, which opens the reviews tab and scrolls to it. The field groups
 * are found by their position in `ProductFacts`, so the order of those groups matters.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { RatingComponent } from '../../../../ui/rating.component';
import { SectionScroll } from '../../../../ui/section-scroll';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';
import { ProductTabs } from '../../state/product-tabs';
import { singlePrice } from './prices';

/** The stars and the number of reviews below the price. */
@Component({
  selector: 'app-rating-row',
  imports: [RatingComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (shown()) {
      <app-rating
        [average]="facts.currentRating()"
        [count]="facts.groups[3].fields[1].visibility ? facts.reviews() : undefined"
        [text]="store.is('Yestrum') ? 'reviews' : 'customer reviews'"
        [reviewsOf]="linked() ? page.newId() : undefined"
        [pressable]="store.is('Marvolt Cosmetics')"
        (pressed)="reviewredirect()"
      />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class RatingRowComponent {
  protected readonly facts = inject(ProductFacts);
  protected readonly page = inject(ProductDetailsPage);
  private readonly scroll = inject(SectionScroll);
  protected readonly store = inject(Store);
  private readonly tabs = inject(ProductTabs);

  private readonly variable = computed(() => this.page.newProductDetails()?.product_type === 'Variable');

  /** Most shops show a rating only together with a price. */
  protected readonly shown = computed(() => {
    if (!this.facts.groups[3].showondetailpage) return false;
    // Products with variants are settled here by the shop alone; no price is asked for.
    if (this.variable()) return !this.store.is('Pelvandy', 'SorrelbyStore');
    if (this.store.is('Ostrevy', 'Wendalis', 'Yestrum')) return true;
    return !this.store.is('Trelmont', 'Tovrin') && !!singlePrice(this.page.newProductDetails());
  });

  protected readonly linked = computed(() =>
    this.variable() ? !this.store.is('Yestrum') : this.store.is('Harrowind', 'Ostrevy', 'Wendalis'),
  );

  protected reviewredirect(): void {
    // The place of the field in its group serves as the place of the tab on the page, so both have
    // to keep the same order.
    const { fields } = this.facts.groups[5];
    const place = fields.findIndex(({ labelname }) => labelname === 'Reviews');
    this.tabs.changeTab('Reviews');
    const tabs = () => document.querySelectorAll<HTMLElement>('app-product-tabs [role="tab"]');
    // The tab is looked up by a function, when the scroll asks for it, and not before the tab has
    // been changed.
    this.scroll.to(() => tabs()[place], { block: 'center' });
  }
}
