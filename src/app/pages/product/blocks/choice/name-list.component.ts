/*
 * Puts a heading above a bulleted list of names. What the parent binds to `of` passes through
 * `namesOf`, and the list follows when that input changes.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { namesOf } from '../../../../catalogue/words/names-of';

/** The colours, materials or thicknesses in which a product is made. */
@Component({
  selector: 'app-name-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>{{ heading() }}</h2>
    <ul>
      @for (name of names(); track $index) {
        <li>{{ name }}</li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
    }
    h2 {
      margin-bottom: 0.5rem;
      font-size: 1.1rem;
    }
    ul {
      margin: 0;
      padding-left: 1.25rem;
    }
  `,
})
export class NameListComponent {
  readonly heading = input.required<string>();
  /**
   * Typed by the first parameter of `namesOf`, so the input takes what that function takes and
   * follows a change of its signature.
   */
  readonly of = input.required<Parameters<typeof namesOf>[0]>();

  protected readonly names = computed(() => namesOf(this.of()));
}
