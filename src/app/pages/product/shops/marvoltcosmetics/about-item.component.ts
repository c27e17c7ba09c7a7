/*
 * Shows two headed sections of product text, provided the third entry of the facts' groups is
 * switched on for the detail page.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { SectionsComponent } from '../../blocks/sections/sections.component';
import { ProductFacts } from '../../state/product-facts';

@Component({
  selector: 'app-about-item',
  imports: [SectionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (facts.groups[2].showondetailpage) {
      <app-sections [sections]="sections()" />
    }
  `,
})
export class AboutItemComponent {
  protected readonly facts = inject(ProductFacts);
  /**
   * The first section joins two texts in this order; as a computed, it follows the facts when they
   * change.
   */
  protected readonly sections = computed(() => [
    { heading: 'About this Item', markup: [this.facts.metaDescription(), this.facts.shortDescription()] },
    { heading: 'Directions for use', markup: [this.facts.instructionDesc()] },
  ]);
}
