/*
 * Draws seven stages in a row and highlights those up to the stage it is given. The names come
 * from a service, asked once at creation, while the position comes from comparing the given stage
 * with the stored names. The two lists differ in order, so an index table brings the service's
 * names into the order of the stored ones.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { ServiceRequests } from '../../../core/requests/service-requests';
import { fields, positions, text } from '../../../core/records/shapes';
import { IconComponent } from '../../../ui/icon.component';

/** As they are stored in orders, with the blank after "HR Interview". */
const stages = [
  'Pre-placement talk',
  'Written test (cut off - 50%)',
  'Technial Interview',
  'HR Interview ',
  'Training',
  'Share Payment Link',
  'Employee On-Boarding',
];

/** The service lists the last two stages the other way round. */
const entries = [0, 1, 2, 3, 4, 6, 5];

/** The stages of a Tovrin application, and how far it has come. */
@Component({
  selector: 'app-stage-strip',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 id="selection-process">Selection Process:</h2>
    <ol class="plain-list" aria-labelledby="selection-process">
      @for (name of names(); track $index) {
        <li [class.reached]="$index <= reached()" [attr.aria-current]="$index === reached() ? 'step' : null">
          <span>{{ name }}</span>
          @if (!$last) {
            <app-icon name="chevron-right" />
          }
        </li>
      }
    </ol>
  `,
  styles: `
    @use 'section';

    ol {
      display: flex;
      margin-top: 1rem;
      font-size: 0.875rem;
      line-height: 1.3;
      overflow-wrap: normal;
    }
    li {
      display: flex;
      flex: 1 1 auto;
      align-items: center;
      color: var(--shop-muted);
    }
    span {
      display: grid;
      flex: 1;
      place-items: center;
      align-self: stretch;
      min-height: 2.75rem;
      padding: 0.625rem 0.5rem;
      border-radius: 0.5rem;
      background: var(--shop-surface);
      text-align: center;
    }
    app-icon {
      margin: 0.125rem;
    }
    .reached span {
      background: #025ff4;
      color: #fff;
      font-weight: 600;
    }
    /* seven names do not fit across a narrow screen */
    @media (max-width: 899.98px) {
      ol,
      li {
        flex-direction: column;
      }
      app-icon {
        rotate: 90deg;
      }
    }
  `,
})
export class StageStripComponent {
  private readonly services = inject(ServiceRequests);
  /**
   * Undefined until a list has arrived, which reached() uses to tell "not loaded" from "loaded".
   */
  private readonly listof_Selection = signal<readonly { readonly name?: string }[] | undefined>(undefined);

  readonly stage = input<string>();

  /**
   * The sixth name shown is the service's entry 6 and the seventh its entry 5. There are seven
   * items even before the list arrives, with empty names.
   */
  protected readonly names = computed(() => entries.map((entry) => this.listof_Selection()?.at(entry)?.name));
  /**
   * The match is exact, blanks included. 'Training' gives 4, so the first five items are
   * highlighted; an unknown or absent stage gives -1 and none is. The order of the stored stages
   * must therefore match the order shown.
   */
  protected readonly reached = computed(() => (this.listof_Selection() ? stages.indexOf(this.stage() ?? '') : -1));

  constructor() {
    void this.load();
  }

  private async load(): Promise<void> {
    // Names are picked by index afterwards, so an unusable entry must keep its place rather than
    // be dropped.
    const read = positions(fields({ name: text }), {});
    const answer = await this.services.ask('GET_SELECTIONPROCESS', {}, { read, accept: 'lenient', onFailure: 'log' });
    // After a failure the list stays undefined: no stage is highlighted, and the customer is not
    // told.
    if (answer.ok) this.listof_Selection.set(answer.data);
  }
}
