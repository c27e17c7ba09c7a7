import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Blocks } from '../../core/shop/shop-blocks';
import { BlocksComponent } from '../../ui/blocks.component';
import { AboutUsPage } from './about-us-page';

@Component({
  selector: 'app-about-us',
  imports: [BlocksComponent],
  providers: [AboutUsPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-blocks [blocks]="blocks()" />',
})
export default class AboutUsComponent {
  readonly blocks = input.required<Blocks>();

  constructor() {
    // the controller is needed also where no block injects it: it sets the window's title
    inject(AboutUsPage);
  }
}
