/*
 * Draws a picture as a button with its name around or on it, or an empty frame when both name and
 * picture are missing. That frame takes the same ratio, with a blank heading where a name would
 * stand above or below, so the room is held until the content comes. The size of the name follows
 * the tile's own width through container queries, not the window's. The tile keeps no state: its
 * inputs decide what is drawn, and a press only goes out as an event.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { PictureComponent } from '../picture.component';
import { WholePictureComponent } from '../whole-picture.component';

/** A picture to press, with its name above, below or on it. Without a name it only holds the room of a tile to come. */
@Component({
  selector: 'app-picture-tile',
  imports: [PictureComponent, WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (name() || image()) {
      @if (nameStands() === 'above') {
        <h3>{{ name() }}</h3>
      }
      <button type="button" class="plain-button" [attr.aria-label]="name() || 'Open'" (click)="pressed.emit()">
        @if (fills()) {
          <app-whole-picture [style.aspect-ratio]="ratio()" [src]="image()" alt="" />
        } @else {
          <app-picture [ratio]="ratio()" [src]="image()" alt="" />
        }
        @if (nameStands() === 'over') {
          <span class="over">{{ name() }}</span>
        }
      </button>
      @if (nameStands() === 'below') {
        <h3>{{ name() }}</h3>
      }
    } @else {
      <div class="waiting" [style.aspect-ratio]="ratio()"></div>
      @if (nameStands() === 'above' || nameStands() === 'below') {
        <h3>&nbsp;</h3>
      }
    }
  `,
  host: { '[class.whole]': 'whole()', '[class.plain]': "nameStands() === 'none'" },
  styles: `
    :host {
      position: relative;
      display: flex;
      flex-direction: column;
      gap: 0.5rem;
      container-type: inline-size;
    }
    h3 {
      min-height: calc(var(--name-lines, 1) * 1.35em);
      margin: 0;
      font-size: clamp(0.875rem, 0.8rem + 0.4vw, 1.0625rem);
      font-weight: 600;
      line-height: 1.35;
      text-align: center;
    }
    /* so that long words still fit */
    @container (max-width: 9rem) {
      h3 {
        font-size: 0.8125rem;
      }
    }
    @container (max-width: 7rem) {
      h3 {
        min-height: calc(var(--name-lines, 2) * 1.25em);
        font-size: 0.6875rem;
        line-height: 1.25;
      }
    }
    button,
    .waiting {
      position: relative;
      display: block;
      width: 100%;
      overflow: hidden;
      border-radius: 0.75rem;
    }
    button {
      text-transform: inherit;
      box-shadow: 0 0 0 1px var(--shop-line);
    }
    .waiting {
      background: var(--shop-surface);
    }
    :host(.whole) button::after {
      content: '';
      position: absolute;
      inset: 0;
    }
    :host(.whole) button {
      position: static;
    }
    app-picture,
    app-whole-picture {
      transition: scale 0.3s;
    }
    button:hover :is(app-picture, app-whole-picture),
    :host(.whole):hover :is(app-picture, app-whole-picture) {
      scale: 1.04;
    }
    .over {
      position: absolute;
      inset: auto 0 0;
      padding: 2rem 0.75rem 0.75rem;
      background: linear-gradient(transparent, rgb(0 0 0 / 55%) 2rem, rgb(0 0 0 / 70%));
      color: #fff;
      font-weight: 600;
      text-align: center;
    }
    @container (max-width: 12rem) {
      .over {
        padding-inline: 0.375rem;
        font-size: 0.8125rem;
        line-height: 1.3;
      }
    }
  `,
})
export class PictureTileComponent {
  /**
   * Without a picture the button is still drawn as long as there is a name.
   */
  readonly image = input<string | null>();
  /**
   * An empty string counts as no name: with a picture the button is then labelled "Open", without
   * one the tile is an empty frame that cannot be pressed.
   */
  readonly name = input<string>();
  /**
   * With "none" the name is not drawn but still labels the button, which matters because the
   * picture inside has an empty alt.
   */
  readonly nameStands = input<'above' | 'below' | 'over' | 'none'>('below');
  /** The name can be pressed too. */
  readonly whole = input(false);
  /**
   * A CSS aspect-ratio. With `fills` it is set as a style on the whole picture, whose own `ratio`
   * stays unset, so that the picture's proportions do not replace it.
   */
  readonly ratio = input('1');
  /** Beside a picture of other proportions there is a blurred copy of it instead of plain ground. */
  readonly fills = input(false);
  /**
   * With `whole` the button is no longer positioned, so its ::after stretches over the entire host
   * and presses on the heading arrive here too.
   */
  readonly pressed = output();
}
