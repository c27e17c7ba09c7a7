/*
 * Shows the large pictures on narrow screens and, at two shops, the product's name above them.
 * ProductMedia supplies the pictures and the row of gallery settings. The name is looked up in the
 * loaded details by way of the title field's `nestedinfo`.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { MetaDataMapService } from '../../../../catalogue/metadata-map.service';
import { titleCase } from '../../../../catalogue/words/title-case';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';
import { ProductMedia } from '../../state/product-media';

/** Narrow screens of the shops whose price box has no picture: the chosen variant's, at two of them below the name. */
@Component({
  selector: 'app-title-row',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (withName && media.row().pictures !== 'none') {
      <h1>{{ name() }}</h1>
    }
    @for (picture of media.largePictures(); track $index) {
      <app-picture [src]="picture" [alt]="media.name()" [placeholder]="noImage" [eager]="true" />
    }
  `,
  host: { class: 'mobile-only' },
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 1rem;
    }
    h1 {
      margin: 0;
      font-size: 1.375rem;
    }
    app-picture {
      border-radius: 0.75rem;
    }
  `,
})
export class TitleRowComponent {
  private readonly fields = inject(MetaDataMapService);
  private readonly page = inject(ProductDetailsPage);
  private readonly store = inject(Store);
  /**
   * The title is taken by its position, first field of the first group, as in the price box. A
   * change in that order changes the heading of both.
   */
  private readonly title = inject(ProductFacts).groups[0].fields[0];

  protected readonly media = inject(ProductMedia);
  protected readonly noImage = this.store.picture('assets/images/gorvella/NoImage.png');
  /**
   * Settled once, when the component is built. The template also asks that the gallery row is not
   * 'none' before it shows the name.
   */
  protected readonly withName = this.store.is('Dunmerrow', 'Yestrum') && this.title.visibility;
  /**
   * Follows the loaded details, and is undefined-tolerant by its cast, since there may be no
   * details yet.
   */
  protected readonly name = computed(() =>
    titleCase(this.fields.findData(this.page.newProductDetails(), this.title.nestedinfo) as string | undefined),
  );
}
