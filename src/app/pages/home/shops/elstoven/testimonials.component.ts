import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { TestimonialsComponent } from '../../../../ui/testimonials.component';

@Component({
  selector: 'app-elstoven-testimonials',
  imports: [TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section>
      <div class="container">
        <h2 class="section-heading text-center">WHAT DO OUR CUSTOMERS SAY</h2>
        <app-testimonials look="quoted" [voices]="reviews" />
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
export class ElstovenTestimonialsComponent {
  protected readonly reviews = inject(Store)
    .texts('home', { testimonials: [] })
    .testimonials.filter((voice) => 'comment' in voice)
    .map(({ user, comment }) => ({ name: `--${user}`, text: comment }));
}
