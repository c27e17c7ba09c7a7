import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FooterSectionsComponent } from '../sections/footer-sections.component';
import { storeFooterSections } from './footer-rows';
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
  protected readonly sections = computed(() => storeFooterSections(this.footer));

  constructor() {
    this.footer.load();
  }
}
