import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { OptionRecord } from '../../core/records/records';

/** A button for each size, pack or type. A press on the marked one is reported too: it confirms it. */
@Component({
  selector: 'app-option-buttons',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <fieldset>
      <legend class="form-label" [class.visually-hidden]="!label() || !showsLabel()">{{ label() || 'Options' }}</legend>
      <div>
        @for (option of options(); track $index) {
          @let marked = byMarks() ? !!option.is_default : !!chosen() && option.id === chosen()?.id;
          @let pressed = marked && confirmed();
          <button
            type="button"
            class="btn"
            [class.marked]="marked"
            [attr.aria-pressed]="pressed"
            (click)="picked.emit($index)"
          >
            @if (ticks()) {
              <span class="tick" aria-hidden="true">{{ pressed ? '✓' : '' }}</span>
            }
            {{ option[field()] }}
          </button>
        }
      </div>
    </fieldset>
  `,
  styles: `
    :host {
      display: block;
    }
    legend {
      float: none;
      font-size: var(--choice-font, 1rem);
    }
    div {
      display: var(--choice-display, flex);
      flex-wrap: wrap;
      grid-template-columns: repeat(var(--choice-columns, 1), minmax(0, 1fr));
      gap: var(--choice-gap, 0.5rem);
    }
    button {
      --bs-btn-border-color: var(--shop-line);
      --bs-btn-hover-border-color: var(--shop-accent);
      min-width: 2.75rem;
      min-height: 2.75rem;
      padding-inline: var(--choice-padding, 1rem);
      font-size: var(--choice-font, 1rem);
    }
    button.marked {
      border-color: var(--shop-accent);
      background: var(--shop-accent-soft);
      box-shadow: inset 0 0 0 1px var(--shop-accent);
    }
    /* only proposed: with its empty box it is not to look chosen */
    button.marked[aria-pressed='false'] {
      border-style: dashed;
      background: none;
      box-shadow: none;
    }
    .tick {
      width: 1.125rem;
      height: 1.125rem;
      border: 1px solid var(--shop-muted);
      border-radius: 0.25rem;
      font-size: 0.8125rem;
      line-height: 1rem;
    }
  `,
})
export class OptionButtonsComponent {
  readonly label = input('');
  /** Without it only screen readers hear the label. */
  readonly showsLabel = input(true);
  readonly options = input.required<readonly OptionRecord[]>();
  readonly chosen = input<OptionRecord>();
  /** The options' own `is_default` marks count, in place of `chosen`. */
  readonly byMarks = input(false);
  /** Without it `chosen` is only proposed, and still has to be pressed. */
  readonly confirmed = input(true);
  /** The field that names an option. */
  readonly field = input<'option' | 'type'>('option');
  /** Each button carries a tick box. */
  readonly ticks = input(false);
  /** The position of the pressed option. */
  readonly picked = output<number>();
}
