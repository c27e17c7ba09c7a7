import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, Type, input } from '@angular/core';

/** Draws a page's blocks, top to bottom. They find the page's controller by injection. */
@Component({
  selector: 'app-blocks',
  imports: [NgComponentOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (block of blocks(); track block) {
      <ng-container *ngComponentOutlet="block" />
    }
  `,
  styles: ':host { display: contents; }',
})
export class BlocksComponent {
  readonly blocks = input.required<readonly Type<unknown>[]>();
}
