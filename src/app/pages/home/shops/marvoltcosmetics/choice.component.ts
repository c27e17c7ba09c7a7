/*
 * Puts a heading over the grid of featured products. Above 600px it sets --columns to 4, which the
 * embedded list inherits; below that, the list falls back to its own 2.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MarvoltFeaturedComponent } from './featured.component';

@Component({
  selector: 'app-marvolt-choice',
  imports: [MarvoltFeaturedComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <h2 class="section-heading text-center">FOUNDER'S CHOICE</h2>
      <app-marvolt-featured />
    </section>
  `,
  styles: `
    @media (min-width: 600.02px) {
      section {
        --columns: 4;
      }
    }
  `,
})
export class MarvoltChoiceComponent {}
