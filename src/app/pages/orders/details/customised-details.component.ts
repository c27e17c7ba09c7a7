import { ChangeDetectionStrategy, Component, computed, inject, input, model } from '@angular/core';
import { choiceLabel } from '../../../cart/packages/package-choices';
import { Store } from '../../../core/shop/store';
import { StoredLine } from '../../../order/placed/stored-order';
import { DialogComponent } from '../../../ui/dialog/dialog.component';

/** The dishes that the customer chose for a package. */
@Component({
  selector: 'app-customised-details',
  imports: [DialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog [heading]="heading()" [(open)]="open">
      <ng-template>
        @for (category of categories(); track $index) {
          <section>
            <h3>{{ category.title }}</h3>
            <ul class="plain-list">
              @for (dish of category.dishes; track $index) {
                <li>{{ dish }}</li>
              }
            </ul>
          </section>
        }
      </ng-template>
    </app-dialog>
  `,
  styles: `
    :host {
      position: absolute;
    }
    section + section {
      margin-top: 1.25rem;
    }
    h3 {
      font-size: 1rem;
      font-weight: 700;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(3, minmax(0, 1fr));
      gap: 0.5rem;
    }
    @media (max-width: 600px) {
      ul {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }
    }
  `,
})
export class CustomisedDetailsComponent {
  readonly line = input.required<StoredLine>();
  readonly open = model(false);
  private readonly currency = inject(Store).currency;

  /** Not `titleCase`, which would write "Chef'S". */
  protected readonly heading = computed(() =>
    (this.line().product_name ?? '')
      .toLowerCase()
      .replace(/[\p{L}\p{N}]\S*/gu, (word) => word[0].toUpperCase() + word.slice(1)),
  );
  protected readonly categories = computed(() =>
    (this.line().customise_products?.customisedCategory ?? []).map(({ title, chargeable, variants = [] }) => ({
      title,
      dishes: variants.map((dish) => choiceLabel(dish, chargeable ? this.currency : undefined)),
    })),
  );
}
