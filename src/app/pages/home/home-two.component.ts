import { Component, Type, input } from '@angular/core';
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
}
