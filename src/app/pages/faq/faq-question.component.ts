/*
 * Draws one question as a button with its answer in a panel beneath. A click flips the `open`
 * signal, which drives the button's class, its aria-expanded state and the icon. The style rule
 * `.active + .panel` then unfolds the answer, so the panel must stay the button's next sibling.
 * The hidden visibility keeps a closed answer from screen readers as well.
 */
import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { IconComponent } from '../../ui/icon.component';
import { FaqEntry } from './faq-page';

/** A question that opens and closes its answer, whatever the others do. */
@Component({
  selector: 'app-faq-question',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button
      type="button"
      class="list-row"
      [class.active]="open()"
      [attr.aria-expanded]="open()"
      (click)="open.set(!open())"
    >
      {{ entry().title }}
      <app-icon [name]="open() ? 'minus' : 'plus'" />
    </button>
    <div class="panel">
      <div>
        <p>{{ entry().description }}</p>
      </div>
    </div>
  `,
  styles: `
    :host {
      display: block;
      margin-top: 0.625rem;
    }
    button {
      justify-content: space-between;
      padding: 0.875rem 1rem;
      background: var(--shop-surface);
      font-weight: 600;
      line-height: 1.4;
      overflow-wrap: anywhere;

      &:hover,
      &.active {
        background: var(--shop-line);
        color: inherit;
      }
    }
    app-icon {
      flex: none;
    }
    .panel {
      display: grid;
      grid-template-rows: 0fr;
      visibility: hidden;
      transition: 0.2s ease-out;

      > div {
        overflow: hidden;
      }
    }
    .active + .panel {
      grid-template-rows: 1fr;
      visibility: visible;
    }
    p {
      margin: 0.75rem 1rem;
    }
  `,
})
export class FaqQuestionComponent {
  readonly entry = input.required<FaqEntry>();

  /**
   * Lives as long as the component: a question that a search filters out comes back closed.
   */
  protected readonly open = signal(false);
}
