/*
 * Draws pairs of label and value as a description list in two columns. The single column for tight
 * spaces depends on the width of this component, not of the window, which is why the host is a
 * size container.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Fact } from './section';

/** Labels with their values beside them. */
@Component({
  selector: 'app-facts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dl>
      @for (fact of facts(); track $index) {
        <dt>{{ fact[0] }}</dt>
        <dd>{{ fact[1] }}</dd>
      }
    </dl>
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }
    dl {
      display: grid;
      grid-template-columns: fit-content(60%) minmax(0, 1fr);
      gap: 0.375rem 0.75rem;
      margin: 0;
    }
    dt {
      min-width: 8.5rem;
      color: var(--shop-muted);
      font-weight: 400;
    }
    dd {
      margin: 0;
    }
    /* very large letters leave a value no room beside its label */
    @container (max-width: 14rem) {
      dl {
        grid-template-columns: minmax(0, 1fr);
      }
    }
  `,
})
export class FactsComponent {
  /**
   * A pair without a value still draws its empty cell; without that cell the next label would slip
   * into the value column.
   */
  readonly facts = input.required<readonly Fact[]>();
}
