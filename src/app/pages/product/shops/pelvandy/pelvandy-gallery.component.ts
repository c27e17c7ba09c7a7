/*
 * Places the thumbnails beside the large picture and the short description underneath. The two
 * picture blocks receive no product from here, just a thumbnail width. Without a description the
 * heading is left out too.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { LargePictureComponent } from '../../blocks/media/large-picture.component';
import { ThumbnailsComponent } from '../../blocks/media/thumbnails.component';
import { ProductFacts } from '../../state/product-facts';

/** A column of thumbnails beside the large picture, and the description below both. */
@Component({
  selector: 'app-pelvandy-gallery',
  imports: [LargePictureComponent, MarkupDirective, ThumbnailsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="pictures">
      <app-thumbnails [width]="80" />
      <app-large-picture />
    </div>
    @if (facts.shortDescription()) {
      <h2>Description</h2>
      <div [appMarkup]="facts.shortDescription()"></div>
    }
  `,
  styles: `
    .pictures {
      display: flex;
      align-items: start;
      gap: 0.75rem;
    }
    app-thumbnails {
      flex: 0 0 80px;

      &:empty {
        display: none;
      }
    }
    app-large-picture {
      flex: 1;
    }
    h2 {
      margin: 1.5rem 0 0.5rem;
      font-size: 1.1rem;
    }
  `,
})
export class PelvandyGalleryComponent {
  /**
   * Used for the description alone. The thumbnail width of 80 appears both as an input and as the
   * column's flex basis, so the two must be changed together. An empty thumbnail element is
   * hidden, which also removes the gap beside the picture.
   */
  protected readonly facts = inject(ProductFacts);
}
