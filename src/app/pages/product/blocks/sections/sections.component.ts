/*
 * Renders a list of sections in the order given. Inside a section the template fixes the order of
 * the parts, from heading and picture to text, facts and the address for size help, and leaves out
 * those that are missing. It knows nothing of shops or products, so the builders of the sections
 * decide on all content.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { PictureComponent } from '../../../../ui/picture.component';
import { FactsComponent } from './facts.component';
import { Section } from './section';

/** Sections, one below the other and separated by lines. */
@Component({
  selector: 'app-sections',
  imports: [FactsComponent, MarkupDirective, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (section of sections(); track $index) {
      <section [class.ruled]="!$last && !section.joined">
        @if (section.heading) {
          <h2>{{ section.heading }}</h2>
        }
        @if (section.picture; as picture) {
          <app-picture ratio="4 / 3" [src]="picture.url" [alt]="picture.alt" [placeholder]="noPicture" />
        }
        @for (line of section.lines; track $index) {
          <p>{{ line }}</p>
        }
        @for (markup of section.markup; track $index) {
          <div [appMarkup]="markup"></div>
        }
        @if (section.facts; as facts) {
          <app-facts [facts]="facts" />
        }
        @if (section.sizeHelpAt; as email) {
          <p>
            (If you find it difficult to decide on the size, please email to <b>{{ email }}</b> for clarification.)
          </p>
        }
      </section>
    }
  `,
  styles: `
    :host,
    section {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 1.25rem;
    }
    section {
      gap: 0.625rem;
    }
    .ruled {
      padding-bottom: 1.25rem;
      border-bottom: 1px solid var(--shop-line);
    }
    h2,
    p {
      margin: 0;
    }
    h2 {
      font-size: 1.1rem;
    }
    .markup:empty {
      display: none;
    }
    app-picture {
      --picture-background: var(--shop-surface);
      border-radius: 0.75rem;
    }
  `,
})
export class SectionsComponent {
  /**
   * A line is drawn below a section unless it is the last or is marked as joined: of three
   * sections with the first one joined, just the second gets a line. Keep empty sections out of
   * the list, as they would still take up a gap and could carry a line.
   */
  readonly sections = input.required<readonly Section[]>();
  /**
   * Passed to the picture component as its placeholder; read once from the shop's configuration.
   */
  protected readonly noPicture = inject(Store).config.noImageAvailable;
}
