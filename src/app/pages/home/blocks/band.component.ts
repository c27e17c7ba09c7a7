import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { Store } from '../../../core/shop/store';

/** A section from edge to edge on the shop's background picture, under a centred heading if it has one. */
@Component({
  selector: 'app-band',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container">
      @if (heading()) {
        <h2 class="section-heading text-center" [class.barred]="barred()">{{ heading() }}</h2>
      }
      <ng-content />
    </section>
  `,
  host: { '[style.--picture]': 'background', '[class.tinted]': 'tinted()' },
  styles: `
    :host {
      --ground: #fff;
      /* The picture shines through faintly, so that the words stay readable. */
      --veil: color-mix(in srgb, var(--ground) 88%, transparent);
      display: block;
      padding-block: clamp(2rem, 5vw, 4rem);
      background:
        linear-gradient(var(--veil), var(--veil)),
        var(--picture, none) var(--ground);
    }
    :host(.tinted) {
      --ground: var(--shop-accent-soft);
    }
    .barred::before {
      content: '';
      display: block;
      width: 3px;
      height: 2rem;
      margin: 0 auto 0.75rem;
      border-radius: 2px;
      background: var(--shop-accent);
    }
  `,
})
export class BandComponent {
  readonly heading = input<string>();
  /** A short upright bar stands above the heading. */
  readonly barred = input(false, { transform: booleanAttribute });
  /** Sets it off from its neighbours. */
  readonly tinted = input(false, { transform: booleanAttribute });

  private readonly picture = inject(Store).texts('home').background;
  protected readonly background = this.picture && `url("${this.picture}")`;
}
