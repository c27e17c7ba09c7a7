/*
 * Hands the column counts to the stylesheet as custom properties; the width of an item is worked
 * out there, so a narrower window needs no code. A press comes up from the tile and leaves with
 * the entry it belongs to.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { PictureTileComponent } from './picture-tile.component';

/** Pictures to press, in rows of equal frames. A last row that is not full stands in the middle. */
@Component({
  selector: 'app-picture-tiles',
  imports: [PictureTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="plain-list">
      @for (tile of tiles(); track $index) {
        <li>
          <app-picture-tile
            [image]="tile.image"
            [name]="tile.name"
            [nameStands]="nameStands()"
            [whole]="nameStands() === 'below'"
            [ratio]="ratio()"
            (pressed)="pressed.emit(tile)"
          />
        </li>
      }
    </ul>
  `,
  host: { '[style.--wide]': 'columns()', '[style.--narrow]': 'narrowColumns() ?? columns()' },
  styles: `
    :host {
      display: block;
    }
    ul {
      --columns: var(--wide);
      --gap: var(--tile-gap, clamp(0.75rem, 2vw, 1.5rem));
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      gap: var(--gap);
    }
    li {
      /* a hair less, so that rounding never breaks the row */
      width: calc((100% + var(--gap)) / var(--columns) - var(--gap) - 0.05px);
    }
    @media (max-width: 600px) {
      ul {
        --columns: var(--narrow);
      }
    }
  `,
})
export class PictureTilesComponent<Tile extends { image?: string; name?: string }> {
  /**
   * An entry with neither name nor picture becomes an empty frame, so blank entries can hold the
   * room.
   */
  readonly tiles = input.required<readonly Tile[]>();
  /**
   * Four columns with a gap of 16px in 1000px give (1000 + 16) / 4 - 16 - 0.05 = 237.95px each;
   * with three gaps that is 999.8px, and a fifth tile wraps.
   */
  readonly columns = input.required<number>();
  /** On screens up to 600 px wide. */
  readonly narrowColumns = input<number>();
  /**
   * Only "below" makes the whole tile pressable.
   */
  readonly nameStands = input<'below' | 'over' | 'none'>('below');
  readonly ratio = input('1');
  readonly pressed = output<Tile>();
}
