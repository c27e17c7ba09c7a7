import { ChangeDetectionStrategy, Component, Type, inject, input } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { BlocksComponent } from '../../ui/blocks.component';
import { FloatingBadgeComponent } from './blocks/floating-badge.component';
import { FoodHomePage } from './food-home-page';

@Component({
  selector: 'app-home',
  imports: [AlertsComponent, BlocksComponent, FloatingBadgeComponent],
  providers: [FoodHomePage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <h1 class="visually-hidden">{{ store.title }}</h1>
    <app-blocks [blocks]="blocks()" [first]="first" />
    @if (store.config.HOME_SETTINGS.float_button.show) {
      <app-floating-badge />
    }
  `,
})
export class HomeComponent {
  readonly blocks = input.required<readonly Type<unknown>[]>();
  protected readonly store = inject(Store);
  /** A section can be scrolled to the top of the window only when what follows it is drawn. */
  protected readonly first = inject(ActivatedRoute).snapshot.queryParamMap.has('gotoPrepare') ? Infinity : 1;

  constructor() {
    // Its loads are under way before the first block is drawn.
    inject(FoodHomePage);
  }
}
