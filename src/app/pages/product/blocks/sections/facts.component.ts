import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Fact } from './section';

/** Labels with their values beside them. */
@Component({
  selector: 'app-facts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dl>
      @for (fact of facts(); track $index) {
        <div>
          <dt>{{ fact[0] }}</dt>
          <dd>{{ fact[1] }}</dd>
        </div>
      }
    </dl>
  `,
  styles: `
    dl {
      display: grid;
      gap: 0.375rem;
      margin: 0;
    }
    div {
      display: grid;
      grid-template-columns: 8.5rem minmax(0, 1fr);
      gap: 0.75rem;
    }
    dt {
      color: var(--shop-muted);
      font-weight: 400;
    }
    dd {
      margin: 0;
    }
  `,
})
export class FactsComponent {
  readonly facts = input.required<readonly Fact[]>();
}
