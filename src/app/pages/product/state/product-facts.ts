import { Injectable, computed, inject } from '@angular/core';
import { isVariable } from '../../../cart/variants/variant-choice';
import { Store } from '../../../core/shop/store';
import { detailPageGroups } from './detail-page-groups';
import { ProductDetailsPage } from './product-details-page';

/** Some catalogues hold line breaks and blanks as the two characters "\n" and "\s". */
const cleaned = (text = '') => text.replaceAll('\\n', '').replaceAll('\\s', '');

/** What several blocks read from the records of the product. */
@Injectable()
export class ProductFacts {
  private readonly page = inject(ProductDetailsPage);
  private readonly store = inject(Store);
  private readonly record = this.page.newProductDetails;
  private readonly texts = computed(() => this.record()?.description ?? {});
  /** The outlet's texts. Until its record is there, those of the other one hold their place. */
  private readonly basicTexts = computed(() =>
    this.store.is('Dristafel', 'Yestrum', 'Salvinth', 'Pelvandy')
      ? {}
      : ((this.page.product() ?? this.record())?.description ?? {}),
  );

  readonly groups = detailPageGroups;
  readonly category = computed(() =>
    this.store.is('Dristafel') ? undefined : this.record()?.categories?.[0]?.categories,
  );
  readonly listcategory = computed(() => this.page.product()?.categorynames?.flatMap(({ name }) => name ?? []) ?? []);

  /** The short description, as markup. */
  readonly content1 = computed(() => this.basicTexts()['short_desc'] ?? '');
  readonly contentOtherDesc = computed(() => this.basicTexts()['other_description'] ?? '');
  readonly shortDescription = computed(() => cleaned(this.texts()['short_desc']));
  readonly description = computed(() => cleaned(this.texts()['description']));
  readonly otherDescription = computed(() => cleaned(this.texts()['other_description']));
  readonly metaDescription = computed(() => cleaned(this.texts()['meta_description']));
  readonly instructionDesc = computed(() => this.texts()['instruction_description'] ?? '');
  readonly bulletPoints = computed(() => this.texts()['bullet_points'] ?? '');

  /** The product has variants, and one of them has to be chosen. */
  readonly showSize = computed(() => isVariable(this.record()));
  readonly variantName = computed(() => this.record()?.variant?.name ?? '');
  readonly variants = computed(() => this.record()?.variant?.option_values ?? []);

  readonly currentRating = computed(() => this.record()?.reviews?.average ?? 0);
  readonly reviews = computed(() => this.record()?.reviews?.total_reviews ?? 0);

  /** The size chart. */
  readonly chartImages = computed(() => {
    if (this.store.is('Dunmerrow')) return this.record()?.assets?.[1]?.image_source;
    return this.store.is('Dristafel', 'Wendalis', 'Hestimor', 'Salvinth')
      ? this.record()?.chart_image?.[0]?.image_source
      : undefined;
  });
}
