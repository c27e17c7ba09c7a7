import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute, Router, Scroll } from '@angular/router';
import { filter } from 'rxjs';
import { FoodHomePage } from '../food-home-page';
import { AboutListComponent } from './about-list.component';

/** The about list that a URL with `gotoPrepare` leads to. */
@Component({
  selector: 'app-how-to-prepare',
  imports: [AboutListComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-about-list />',
  host: { id: 'how_to_prepare' },
  styles: ':host { display: block; }',
})
export class HowToPrepareComponent {
  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const page = inject(FoodHomePage);
    const route = inject(ActivatedRoute);
    // The router scrolls at the end of every navigation, and the products above push the list down when they arrive.
    const routerScrolled = toSignal(inject(Router).events.pipe(filter((event) => event instanceof Scroll)));
    const productsArrived = computed(() => !!page.products());
    afterRenderEffect(() => {
      routerScrolled();
      productsArrived();
      if (route.snapshot.queryParamMap.get('gotoPrepare') === 'true') host.scrollIntoView();
    });
  }
}
