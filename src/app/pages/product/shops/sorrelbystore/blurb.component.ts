/*
 * Shows the markup of facts.content1() under a heading that carries the mobile-only class; when
 * there is no content, the heading goes too, so it never stands alone.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { ProductFacts } from '../../state/product-facts';

/** What the book is about. */
@Component({
  selector: 'app-blurb',
  imports: [MarkupDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (facts.content1(); as blurb) {
      <h2 class="mobile-only">Description</h2>
      <div [appMarkup]="blurb"></div>
    }
  `,
  styles: `
    h2 {
      margin-bottom: 0.5rem;
      font-size: 1.1rem;
    }
  `,
})
export class BlurbComponent {
  protected readonly facts = inject(ProductFacts);
}
