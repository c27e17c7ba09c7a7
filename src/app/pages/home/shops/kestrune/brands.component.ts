/*
 * Turns two lists of the shop's home texts into buttons that lead to product listings. A pressed
 * brand tile passes its name as the brand, a pressed concern passes its name as the category, and
 * both go through the same openListing of the injected HomePage.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureTileComponent } from '../../../../ui/tiles/picture-tile.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { HomePage } from '../../home-page';

/** The three brands, and the concerns that their products help with. */
@Component({
  selector: 'app-kestrune-brands',
  imports: [PictureComponent, PictureTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <ul class="brands plain-list">
        @for (brand of texts.brands; track brand) {
          <li>
            <app-picture-tile
              [image]="brand.image"
              [name]="brand.name"
              nameStands="none"
              ratio="2"
              (pressed)="page.openListing({ brand: brand.name })"
            />
          </li>
        }
      </ul>
      <h2 class="section-heading text-center">Read about your skin concern</h2>
      <ul class="concerns plain-list">
        @for (concern of texts.concerns; track concern) {
          <li>
            <button type="button" class="plain-button" (click)="page.openListing({ category: concern.name })">
              <app-picture fit="cover" ratio="" [src]="concern.image" alt="" />
              <span>{{ concern.name }}</span>
            </button>
          </li>
        }
      </ul>
    </div>
  `,
  styleUrl: './brands.component.scss',
})
export class KestruneBrandsComponent {
  protected readonly page = inject(HomePage);
  /**
   * The names double as filter values: a concern named Acne opens the listing with the category
   * 'Acne', so a changed text also changes what is asked for. A concern's picture has an empty alt
   * because the name stands in the same button.
   */
  protected readonly texts = inject(Store).texts('home', {
    brands: [],
    concerns: [],
  });
}
