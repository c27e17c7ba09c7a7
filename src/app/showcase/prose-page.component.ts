/*
 * Lays out alerts, a heading and whatever content the parent projects, with no logic beyond one
 * class that turns the card look on. The projected text belongs to the parent's template, so this
 * component's scoped styles would not reach its headings; that is why their rule goes through
 * ::ng-deep, held under .text to leave the page's own h1 alone.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AlertsComponent } from '../core/messages/alerts.component';

/** A page to read: a heading over one column of text, bare or on a card. */
@Component({
  selector: 'app-prose-page',
  imports: [AlertsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <article [class.on-card]="card()">
      <h1>{{ heading() }}</h1>
      <div class="text"><ng-content /></div>
    </article>
  `,
  host: { class: 'container section' },
  styles: `
    :host {
      display: block;
      max-width: 54rem;
    }
    h1 {
      margin: 0;
      padding-bottom: 1rem;
      border-bottom: 2px solid var(--shop-accent);
      font-size: clamp(1.5rem, 4vw, 2.125rem);
      text-wrap: balance;
    }
    .text {
      padding-top: 1.5rem;
      font-size: 1.0625rem;
      line-height: 1.7;
    }
    .text ::ng-deep :is(h1, h2, h3, h4) {
      font-size: 1.2rem;

      &:not(:first-child) {
        margin-top: 1.75rem;
      }
    }
    .on-card {
      border: 1px solid var(--shop-line);
      border-radius: 1rem;

      h1,
      .text {
        padding: clamp(1rem, 3vw, 1.5rem) clamp(1rem, 4vw, 2.5rem);
      }
      h1 {
        border: 0;
        border-radius: 0.95rem 0.95rem 0 0;
        background: var(--shop-accent-soft);
      }
    }
  `,
})
export class ProsePageComponent {
  readonly heading = input.required<string>();
  /**
   * Off unless bound, which leaves the article without border and tinted heading.
   */
  readonly card = input(false);
}
