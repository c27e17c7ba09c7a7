/*
 * Draws the food shops' home page: messages, a visually hidden title, the shop's blocks and, if
 * the settings show it, a floating badge. It provides one FoodHomePage, which the blocks below it
 * inject, so they share its signals and its requests are sent once per page. It also scrolls to
 * the section on preparing when the address asks for it.
 */
import { ChangeDetectionStrategy, Component, Type, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router, Scroll } from '@angular/router';
import { filter } from 'rxjs';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { BlocksComponent } from '../../ui/blocks.component';
import { SectionScroll } from '../../ui/section-scroll';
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
    <app-blocks [blocks]="blocks()" [first]="1" />
    @if (store.config.HOME_SETTINGS.float_button.show) {
      <app-floating-badge />
    }
  `,
})
export class HomeComponent {
  readonly blocks = input.required<readonly Type<unknown>[]>();
  protected readonly store = inject(Store);

  constructor() {
    // Its loads are under way before the first block is drawn.
    inject(FoodHomePage);
    const route = inject(ActivatedRoute);
    const scroll = inject(SectionScroll);
    // A function, so that the query is read at each Scroll event and not just once when the
    // component is created. Nothing but the exact text 'true' counts; a missing parameter gives
    // null and no scrolling.
    const asksForSection = () => route.snapshot.queryParamMap.get('gotoPrepare') === 'true';
    // The router itself scrolls at the end of every navigation. Back has a position: it returns to where the customer was.
    inject(Router)
      .events.pipe(
        filter((event) => event instanceof Scroll && !event.position && asksForSection()),
        takeUntilDestroyed(),
      )
      .subscribe(() => scroll.to(() => document.getElementById('how_to_prepare')));
  }
}
