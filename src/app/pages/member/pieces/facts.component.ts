import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LongAddressComponent } from '../../../ui/long-address.component';

export interface Fact {
  readonly label: string;
  readonly value: string | undefined;
  /** Makes the value a link. */
  readonly href?: string;
  readonly newWindow?: boolean;
}

/** Labelled lines about a member: one below the other, or side by side where there is room. */
@Component({
  selector: 'app-facts',
  imports: [LongAddressComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dl [class]="layout()">
      @for (fact of facts(); track fact.label) {
        <div>
          <dt>{{ fact.label }}</dt>
          <dd>
            @if (fact.href) {
              <a
                class="stretched-link"
                rel="noopener"
                [href]="fact.href"
                [attr.target]="fact.newWindow ? '_blank' : null"
                ><app-long-address [text]="fact.value"
              /></a>
            } @else {
              <app-long-address [text]="fact.value || missing()" />
            }
          </dd>
        </div>
      }
    </dl>
  `,
  styles: `
    :host {
      display: block;
    }
    dl {
      display: grid;
      margin: 0;
    }
    div {
      position: relative;
      display: grid;
      grid-template-columns: min(var(--label-width, 7.5rem), 32vw) minmax(0, 1fr);
      gap: 0 0.5rem;
      padding-block: 0.375rem;
    }
    dt {
      color: var(--shop-muted);
      font-weight: 400;
    }
    dd {
      margin: 0;
      font-weight: 500;
      overflow-wrap: anywhere;
    }
    @media (pointer: coarse) {
      div:has(a) {
        padding-block: 0.625rem;
      }
    }
    @media (min-width: 600.02px) {
      .across {
        display: flex;
        flex-wrap: wrap;
        column-gap: 2.5rem;

        div {
          display: block;
        }
      }
    }
  `,
})
export class FactsComponent {
  readonly facts = input.required<readonly Fact[]>();
  readonly layout = input<'down' | 'across'>('down');
  /** Stands for a value that the record lacks. */
  readonly missing = input('-');
}
