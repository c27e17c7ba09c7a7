import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A centred heading, with a small picture above it and below it the line that is put in. */
@Component({
  selector: 'app-pelvandy-heading',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (picture(); as url) {
      <img [src]="url" width="180" height="48" alt="" loading="lazy" />
    }
    <h2 class="section-heading">{{ text() }}</h2>
    <p><ng-content /></p>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: clamp(1.25rem, 3vw, 2rem);
      text-align: center;
    }
    img {
      margin-bottom: 0.5rem;
      object-fit: contain;
    }
    h2 {
      margin: 0;
      letter-spacing: 0.04em;
    }
    p {
      margin: 0.375rem 0 0;
      color: var(--shop-muted);
    }
    p:empty {
      display: none;
    }
  `,
})
export class PelvandyHeadingComponent {
  readonly text = input.required<string>();
  readonly picture = input<string>();
}
