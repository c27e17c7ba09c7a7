import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PromisesComponent } from '../../../../ui/promises.component';

@Component({
  selector: 'app-strengths',
  imports: [PromisesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section>
      <div class="container">
        <h2 class="section-heading text-center">What makes our products special?</h2>
        <app-promises learnMoreAt="/about-us" [promises]="strengths" />
      </div>
    </section>
  `,
  styles: `
    section {
      padding-block: clamp(2rem, 5vw, 4rem);
      background: var(--shop-accent-soft);
    }
  `,
})
export class StrengthsComponent {
  protected readonly strengths = inject(Store).texts('home', { strengths: [] }).strengths;
}
