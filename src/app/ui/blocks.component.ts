import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, computed, input } from '@angular/core';

/** Draws a page's blocks, top to bottom. They find the page's controller by injection. */
@Component({
  selector: 'app-blocks',
  imports: [NgComponentOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (block of blocks(); track keys()[$index]) {
      <ng-container *ngComponentOutlet="block" />
    }
  `,
  styles: ':host { display: contents; }',
})
export class BlocksComponent {
  readonly blocks = input.required<readonly Type<unknown>[]>();

  /** A block keeps its view when the list changes around it; one that stands twice, such as a divider, goes by place. */
  protected readonly keys = computed(() =>
    this.blocks().map((block, index, all) => (all.indexOf(block) === index ? block : index)),
  );
}
