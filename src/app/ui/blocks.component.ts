import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, computed, input } from '@angular/core';
import { gradually } from './gradually';

/** Draws a page's blocks, top to bottom. They find the page's controller by injection. */
@Component({
  selector: 'app-blocks',
  imports: [NgComponentOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (block of shown(); track keys()[$index]) {
      <ng-container *ngComponentOutlet="block" />
    }
  `,
  styles: ':host { display: contents; }',
})
export class BlocksComponent {
  readonly blocks = input.required<readonly Type<unknown>[]>();

  /** How many blocks the first screen needs. With it, the others follow them one by one when the app starts. */
  readonly first = input(Infinity);

  protected readonly shown = gradually(this.blocks, this.first, 1);

  /** A block keeps its view when the list changes around it; one that stands twice, such as a divider, goes by place. */
  protected readonly keys = computed(() =>
    this.blocks().map((block, index, all) => (all.indexOf(block) === index ? block : index)),
  );
}
