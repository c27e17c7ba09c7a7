import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MoneyPipe } from '../../../../core/shop/money';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';

/** The same four plants below every product; they open nothing. */
@Component({
  selector: 'app-related-plants',
  imports: [MoneyPipe, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 class="section-heading">RELATED PRODUCTS</h2>
    <ul class="card-grid">
      @for (plant of plants; track $index) {
        <li class="card">
          <app-picture [src]="plant.image" [alt]="plant.name" [placeholder]="store.config.noImageAvailable" />
          <div class="card-body">
            <h3 class="card-name">{{ plant.name }}</h3>
            <p class="price">
              {{ plant.price | money: 'decimals' }}
              <s><span class="visually-hidden">instead of </span>{{ plant.msrp | money: 'decimals' }}</s>
            </p>
          </div>
        </li>
      }
    </ul>
  `,
  styles: `
    @media (min-width: 600.02px) {
      ul {
        grid-template-columns: repeat(4, minmax(0, 1fr));
      }
    }
  `,
})
export class RelatedPlantsComponent {
  protected readonly store = inject(Store);
  protected readonly plants = this.store.texts('productDetails').related;
}
