/*
 * Draws label and value pairs as a definition list, with the value as a link where the row has one
 * and as plain text otherwise.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LongAddressComponent } from '../../ui/long-address.component';
import { ContactRow } from './contact-rows';

/**
 * Line breaks in a value show because of pre-line. The last value takes its least height from
 * --last-row, which a parent may set; where it is unset, the height follows the text.
 */
@Component({
  selector: 'app-contact-rows',
  imports: [LongAddressComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dl>
      @for (row of rows(); track row.label) {
        <dt>{{ row.label }}</dt>
        <dd>
          @if (row.link) {
            <a rel="noopener" [href]="row.link" [attr.target]="row.newWindow ? '_blank' : null"
              ><app-long-address [text]="row.value"
            /></a>
          } @else {
            <span>{{ row.value }}</span>
          }
        </dd>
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
      grid-template-columns: auto minmax(0, 1fr);
      gap: 0.5rem 0.875rem;
      margin: 0;
    }
    dt {
      color: var(--shop-muted);
      font-weight: 400;
    }
    dd {
      margin: 0;
      overflow-wrap: anywhere;
      white-space: pre-line;

      &:last-child {
        min-height: var(--last-row);
      }
    }
    /* very large letters leave a value no room beside its label */
    @container (max-width: 14rem) {
      dl {
        grid-template-columns: minmax(0, 1fr);
      }
    }
  `,
})
export class ContactRowsComponent {
  /**
   * Rows are tracked by label, so labels within one list must differ.
   */
  readonly rows = input.required<readonly ContactRow[]>();
}
