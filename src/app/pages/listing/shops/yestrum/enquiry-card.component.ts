/*
 * Presents a product with its colours, materials and thicknesses, and a button to enquire about it
 * in place of a price and a purchase button. The facts are computed from the product record. The
 * name leads to the product's page through ListingPage, while the button gives the whole record to
 * ListEnquiry.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { namesOf } from '../../../../catalogue/words/names-of';
import { ProductRecord } from '../../../../core/records/records';
import { CardNameComponent } from '../../cards/card-name.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { CardPromotionsComponent } from '../../cards/card-promotions.component';
import { ListEnquiry } from '../../enquiry/list-enquiry';
import { ListingPage } from '../../listing-page';

/** A product that is made to order: what it can be made of, and the way to ask for it. */
@Component({
  selector: 'app-enquiry-card',
  imports: [CardNameComponent, CardPictureComponent, CardPromotionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article class="card alone">
      <header>
        <app-card-name
          class="w-100"
          [product]="product()"
          [opens]="true"
          (pressed)="page.productDetails(product().id)"
        />
      </header>
      <div class="picture">
        <app-card-promotions [product]="product()" />
        <app-card-picture [product]="product()" [missing]="noImage" [broken]="noImage" />
      </div>
      <div class="card-body">
        <dl>
          @for (fact of facts(); track fact.heading) {
            <dt>{{ fact.heading }}</dt>
            <dd>• {{ fact.names }}</dd>
          }
        </dl>
        <button type="button" class="btn btn-outline-primary" (click)="enquiry.submitEnquiry(product())">
          Submit Enquiry<span class="visually-hidden">: {{ product().name }}</span>
        </button>
      </div>
    </article>
  `,
  styleUrl: '../../cards/option-card.scss',
  styles: `
    dl {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      gap: 0.375rem 0.75rem;
      margin: 0;
    }
    dd {
      margin: 0;
      color: var(--shop-muted);
      overflow-wrap: anywhere;
    }
    @container (max-width: 15rem) {
      /* as high as a neighbour's name with its badge below */
      app-card-name {
        min-height: 4.45rem;
      }
      dl {
        display: block;
      }
      dd {
        margin-bottom: 0.375rem;
      }
    }
  `,
})
export class EnquiryCardComponent {
  readonly product = input.required<ProductRecord>();

  /**
   * Takes the product itself, not just its id; the card keeps nothing about the enquiry.
   */
  protected readonly enquiry = inject(ListEnquiry);
  protected readonly page = inject(ListingPage);
  /**
   * Covers both a missing picture and one that fails to load.
   */
  protected readonly noImage = 'assets/images/gorvella/NoImage.png';
  protected readonly facts = computed(() => {
    const { color, product_material, thickness } = this.product();
    // Entries keep the order in which they are written, so the rows run Color, Material, Thickness
    // on every card. The headings also serve as track keys and must stay unique. Names are joined
    // by commas: Oak and Ash become "Oak, Ash". No row is filtered out, so a fact without names
    // still shows its heading and bullet.
    return Object.entries({ Color: color, Material: product_material, Thickness: thickness }).map(
      ([heading, list]) => ({ heading, names: namesOf(list).join(', ') }),
    );
  });
}
