/*
 * Draws the shop's footer by calling the row held in `ShopFooter` with a `StoreFooter` of the
 * component's own. The row has to be loaded first, which `loadTwoFooter` sees to.
 */
import { ChangeDetectionStrategy, Component, Injector, Type, computed, inject } from '@angular/core';
import { FooterSectionsComponent } from '../sections/footer-sections.component';
import { ShopFooter } from './shops';
import { StoreFooter } from './store-footer';

@Component({
  selector: 'app-two-footer',
  imports: [FooterSectionsComponent],
  providers: [StoreFooter],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-footer-sections [sections]="sections()" />',
})
export class TwoFooterComponent {
  private readonly footer = inject(StoreFooter);
  private readonly row = inject(ShopFooter).row;
  /**
   * Signals that the row function reads become dependencies, so sections that use them are rebuilt
   * when a load fills them. Without a row the list is empty.
   */
  protected readonly sections = computed(() => this.row()?.(this.footer) ?? []);

  constructor() {
    this.footer.load();
  }
}

export async function loadTwoFooter(injector: Injector): Promise<Type<unknown>> {
  await injector.get(ShopFooter).load();
  return TwoFooterComponent;
}
