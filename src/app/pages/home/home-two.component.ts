/*
 * Hosts the home page of a shop: a hidden heading with the shop's title, then the blocks it is
 * given. It provides HomePage, so its blocks share one instance that lasts as long as this
 * component.
 */
import { ChangeDetectionStrategy, Component, Type, inject, input } from '@angular/core';
import { Store } from '../../core/shop/store';
import { BlocksComponent } from '../../ui/blocks.component';
import { HomePage } from './home-page';

@Component({
  selector: 'app-home-two',
  imports: [BlocksComponent],
  providers: [HomePage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<h1 class="visually-hidden">{{ title }}</h1><app-blocks [blocks]="blocks()" [first]="2" />',
})
export class HomeTwoComponent {
  /**
   * The name has to match the resolve key in homeRoutes.
   */
  readonly blocks = input.required<readonly Type<unknown>[]>();
  protected readonly title = inject(Store).title;

  constructor() {
    // Its loads are under way before the first block is drawn.
    inject(HomePage);
  }
}
