import { Component, Type, inject, input } from '@angular/core';
import { BlocksComponent } from '../../ui/blocks.component';
import { HomePage } from './home-page';

@Component({
  selector: 'app-home-two',
  imports: [BlocksComponent],
  providers: [HomePage],
  template: '<app-blocks [blocks]="blocks()" />',
})
export class HomeTwoComponent {
  readonly blocks = input.required<readonly Type<unknown>[]>();

  constructor() {
    // Its loads are under way before the first block is drawn.
    inject(HomePage);
  }
}
