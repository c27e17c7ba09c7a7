/*
 * Shows a centred heading with a decorative rule and one line of text below. The rule is drawn by
 * the style sheet after the title, so it adds no element to the markup.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A title, a short rule, and a line below it. */
@Component({
  selector: 'app-wendalis-heading',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 class="section-heading">{{ heading() }}</h2>
    <p>{{ line() }}</p>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: clamp(1.25rem, 2.5vw, 2rem);
      text-align: center;
    }
    h2 {
      margin: 0;
      letter-spacing: 0.06em;
    }
    h2::after {
      content: '';
      display: block;
      width: 3.5rem;
      height: 3px;
      margin: 0.75rem auto;
      border-radius: 2px;
      background: var(--shop-accent);
    }
    p {
      margin: 0;
      color: var(--shop-muted);
    }
  `,
})
export class WendalisHeadingComponent {
  /**
   * Required, so a template that leaves it out fails to compile.
   */
  readonly heading = input.required<string>();
  /**
   * Shown as plain text through interpolation; markup in it would appear literally.
   */
  readonly line = input.required<string>();
}
