/*
 * Lays out a heading, a paragraph and the parent's projected content beside a picture. Below
 * 600.02px the grid has one column and the words stand above the picture; from there on it has two
 * equal ones.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { WholePictureComponent } from '../../../ui/whole-picture.component';

/** A heading, some words and a link beside a picture; on a phone one below the other. Its content is the link. */
@Component({
  selector: 'app-text-and-picture',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div>
      <h2 class="section-heading">{{ heading() }}</h2>
      <p>{{ text() }}</p>
      <ng-content />
    </div>
    <app-whole-picture alt="" [src]="image()" [class.first]="pictureFirst()" />
  `,
  host: { class: 'container section' },
  styles: `
    :host {
      display: grid;
      align-items: center;
      gap: clamp(1.25rem, 5vw, 4rem);
      max-width: 68rem;
    }
    h2 {
      margin-bottom: 0.75rem;
    }
    p {
      margin-bottom: 1.5rem;
      color: var(--shop-muted);
      font-size: 1.0625rem;
    }
    app-whole-picture {
      aspect-ratio: 6 / 5;
      border-radius: 1rem;
    }
    @media (min-width: 600.02px) {
      :host {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }
      .first {
        order: -1;
      }
    }
  `,
})
export class TextAndPictureComponent {
  readonly heading = input.required<string>();
  readonly text = input<string>();
  readonly image = input<string>();
  /**
   * Heeded by the wide layout alone, as `order: -1` stands inside the media query. The markup
   * keeps the words first, so the narrow layout and a screen reader meet the heading before the
   * picture.
   */
  readonly pictureFirst = input(false);
}
