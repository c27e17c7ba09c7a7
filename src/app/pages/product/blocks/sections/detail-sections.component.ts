/*
 * Collects what the page knows of a product from several injected objects and lets detailSections
 * choose and order the sections for this shop. The result is computed again whenever one of the
 * signals read here changes, and an empty result draws nothing.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';
import { ProductOffers } from '../../state/product-offers';
import { detailSections } from './detail-sections';
import { SectionsComponent } from './sections.component';

/** Instructions, features, dimensions and the like, as far as the shop shows them. */
@Component({
  selector: 'app-detail-sections',
  imports: [SectionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (sections().length) {
      <app-sections [sections]="sections()" />
    }
  `,
})
export class DetailSectionsComponent {
  private readonly facts = inject(ProductFacts);
  private readonly offers = inject(ProductOffers).offers;
  private readonly page = inject(ProductDetailsPage);
  private readonly store = inject(Store);

  protected readonly sections = computed(() => {
    const record = this.page.newProductDetails();
    // Waits for the record, since some sections are made whatever it holds: the dimensions would
    // otherwise show their labels without values. The product may still be missing at this point.
    if (!record) return [];
    return detailSections(this.store.title, {
      record,
      product: this.page.product(),
      chartImages: this.facts.chartImages(),
      offers: this.offers(),
      email: this.store.texts('contact').email,
    });
  });
}
