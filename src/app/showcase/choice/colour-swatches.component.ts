/*
 * Draws one toggle button for each colour record and reports the position of the one pressed. It
 * keeps no selection of its own: the pressed look comes from is_default on the records, so the
 * host has to move that mark in answer to picked before another colour shows as chosen.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { OptionRecord } from '../../core/records/records';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';

/** The colours of the chosen size, each as a small picture. */
@Component({
  selector: 'app-colour-swatches',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (child of colours(); track $index) {
      @let asset = child.assets?.[0];
      <button
        type="button"
        class="plain-button"
        [attr.aria-label]="child.color || 'Colour ' + ($index + 1)"
        [attr.title]="child.color"
        [attr.aria-pressed]="!!child.is_default"
        (click)="picked.emit($index)"
      >
        <app-picture
          [src]="thumbnails() ? asset?.image_source_thumbnail : asset?.image_source"
          [placeholder]="placeholder"
        />
      </button>
    }
  `,
  host: { role: 'group', '[attr.aria-label]': 'label()' },
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--choice-gap, 0.625rem);
    }
    button {
      width: var(--swatch-width, 4.5rem);
      overflow: hidden;
      border: 1px solid var(--shop-line);
      border-radius: 0.5rem;
    }
    button:hover,
    button[aria-pressed='true'] {
      border-color: var(--shop-accent);
    }
    button[aria-pressed='true'] {
      box-shadow: 0 0 0 2px var(--shop-accent);
    }
  `,
})
export class ColourSwatchesComponent {
  /**
   * Undefined and an empty list both draw no buttons. The emitted position is an index into this
   * list, so the host has to look it up in the same order. A colour without a name is announced by
   * its place, the second one as "Colour 2".
   */
  readonly colours = input.required<readonly OptionRecord[] | undefined>();
  /** On a card it names the goods too. */
  readonly label = input('Colours');
  /**
   * True takes the thumbnail of the first asset, with no fallback to the full image where the
   * thumbnail is missing.
   */
  readonly thumbnails = input(false);
  /** The position of the pressed colour. */
  readonly picked = output<number>();

  /**
   * Looked up once and shared by all the buttons.
   */
  protected readonly placeholder = inject(Store).picture('assets/images/gorvella/NoImage.png');
}
