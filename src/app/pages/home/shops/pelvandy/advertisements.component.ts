/*
 * Lays two large pictures, each with a shop button, on either side of a column of small ones. All
 * the pictures come from one list in the shop's home texts, and the position in it decides the
 * place. A button opens the listing of its side's category.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';
import { HomePage } from '../../home-page';

/** A picture for the boys and one for the girls, with two small ones between them. */
@Component({
  selector: 'app-pelvandy-advertisements',
  imports: [PictureComponent, WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container section">
      @for (side of sides; track side) {
        <div class="side">
          <app-whole-picture [src]="advertisements[$index]" alt="" />
          <button
            type="button"
            class="btn btn-primary"
            [attr.aria-label]="'SHOP NOW: ' + side"
            (click)="page.openListing({ category: side })"
          >
            SHOP NOW
          </button>
        </div>
        @if ($first) {
          <div class="middle">
            @for (picture of advertisements.slice(2); track $index) {
              <app-picture [src]="picture" alt="" />
            }
          </div>
        }
      }
    </div>
  `,
  styles: `
    .container,
    .middle {
      --gap: clamp(0.75rem, 2vw, 1.5rem);
      display: grid;
      gap: var(--gap);
    }
    .container {
      grid-template-columns: 1fr calc(20% - 0.8 * var(--gap)) 1fr;
    }
    .side {
      position: relative;
    }
    app-whole-picture {
      aspect-ratio: 1;
    }
    app-picture,
    app-whole-picture {
      border-radius: 1rem;
    }
    button {
      position: absolute;
      bottom: 4%;
      left: 50%;
      translate: -50%;
      padding-inline: 1.75rem;
      border-radius: 2rem;
      white-space: nowrap;
    }
    @media (max-width: 600px) {
      .container {
        grid-template-columns: 1fr;
      }
      .middle {
        grid-template-columns: 1fr 1fr;
      }
    }
  `,
})
export class PelvandyAdvertisementsComponent {
  protected readonly page = inject(HomePage);
  /**
   * Index 0 is the picture for BOYS, 1 the one for GIRLS, and slice(2) puts the rest in the
   * middle, so four pictures give two small ones. The width of the middle column makes two square
   * pictures and their gap as tall as a side: with 1000px and a gap of 20px it gets 184px, each
   * side 388px, and 2 times 184 plus 20 is 388.
   */
  protected readonly advertisements = inject(Store).texts('home', { advertisements: [] }).advertisements;
  protected readonly sides = ['BOYS', 'GIRLS'];
}
