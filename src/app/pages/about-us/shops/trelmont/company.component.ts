/*
 * Lays out Trelmont's company page from the shop's `about` texts, with a motto and a grid of
 * picture and text tiles.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { BesidePictureComponent } from '../../blocks/beside-picture.component';
import { PictureRowComponent } from '../../blocks/picture-row.component';

/**
 * The tile order depends on the number of columns. From 700px two tiles share a row, so items 3
 * and 4, then 7 and 8, put their text first. Below that each tile has its own row and the even
 * items do so. The limits 699.98px and 700px keep both rules from applying at once.
 */
@Component({
  selector: 'app-trelmont-company',
  imports: [BesidePictureComponent, PictureComponent, PictureRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './company.component.html',
  host: { class: 'container' },
  styles: `
    @use '../../company-page';

    .motto {
      margin-bottom: 1rem;
      padding-left: 1rem;
      border-left: 3px solid var(--shop-accent);
      font-size: 1.125rem;
    }
    /* a chequerboard: every other row begins with its text */
    .tiles {
      display: grid;
      overflow: hidden;
      border-radius: 1rem;
      background: var(--shop-surface);

      li {
        display: grid;
        grid-template-columns: repeat(auto-fit, minmax(min(7.5rem, 100%), 1fr));
        align-items: center;
      }
      div {
        padding: clamp(0.75rem, 2vw, 1.5rem);
      }
      p {
        margin: 0;
        font-size: 0.9375rem;
        line-height: 1.45;
      }
      @media (max-width: 699.98px) {
        li:nth-child(even) div {
          order: -1;
        }
      }
      @media (min-width: 700px) {
        grid-template-columns: 1fr 1fr;

        li:is(:nth-child(4n + 3), :nth-child(4n)) div {
          order: -1;
        }
      }
    }
  `,
})
export class TrelmontCompanyComponent {
  protected readonly texts = inject(Store).texts('about');
}
