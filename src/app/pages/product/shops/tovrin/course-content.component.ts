/*
 * Shows what a course teaches as a one-line section, if the product facts allow it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { SectionsComponent } from '../../blocks/sections/sections.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';

@Component({
  selector: 'app-course-content',
  imports: [SectionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (shown) {
      <app-sections [sections]="[{ heading, lines: [what_you_will_learn()] }]" />
    }
  `,
})
export class CourseContentComponent {
  private readonly record = inject(ProductDetailsPage).newProductDetails;

  /**
   * Read once at creation, so groups must already have a third entry by then.
   */
  protected readonly shown = inject(ProductFacts).groups[2].showondetailpage;
  protected readonly heading = "What you'll learn:";
  /**
   * A record without course details yields an empty line; the section itself is still passed on.
   */
  protected readonly what_you_will_learn = computed(() => this.record()?.course_duration?.what_you_will_learn ?? '');
}
