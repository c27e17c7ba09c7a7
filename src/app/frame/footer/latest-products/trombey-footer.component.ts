/*
 * Hosts the footer's service and draws the sections built from it. The constructor starts three
 * loads without waiting for them, so the footer appears at once and `sections` is computed again
 * as replies fill the signals.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { FooterSectionsComponent } from '../sections/footer-sections.component';
import { latestProductsSections } from './footer-rows';
import { LatestProductsFooter } from './latest-products-footer';

@Component({
  selector: 'app-trombey-footer',
  imports: [FooterSectionsComponent],
  providers: [LatestProductsFooter],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-footer-sections [sections]="sections()" />',
})
export class TrombeyFooterComponent {
  /**
   * Provided by this component, so the state is created and dropped with it.
   */
  private readonly footer = inject(LatestProductsFooter);
  protected readonly sections = computed(() => latestProductsSections(this.footer));

  constructor() {
    void this.footer.getSocialMediaDetails();
    void this.footer.getAllCategories();
    void this.footer.getOutletData();
    // Has to stay in the constructor: `inject` and `takeUntilDestroyed` without an argument need
    // an injection context.
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        // the customer may have chosen another outlet meanwhile
        if (event instanceof NavigationStart) void this.footer.getOutletData();
      });
  }
}
