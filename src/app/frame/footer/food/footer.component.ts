import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { FooterSection } from '../sections/footer-section';
import { FooterSectionsComponent } from '../sections/footer-sections.component';
import { plainFooter } from '../sections/plain-footer';

const newsletter = {
  heading: 'SIGN UP FOR OUR NEWSLETTER TO GET ALL UPDATES!',
  placeholder: 'Your Email Id...',
  button: 'SUBSCRIBE',
};

/** The footer of the food shops. Tovrin has its newsletter only, above a footer of its own. */
@Component({
  selector: 'app-footer',
  imports: [FooterSectionsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-footer-sections [sections]="sections" />',
})
export class FooterComponent {
  private readonly store = inject(Store);
  protected readonly sections: FooterSection[] = this.store.is('Tovrin')
    ? [{ kind: 'newsletter', ...newsletter }]
    : plainFooter(this.store, { newsletter });
}
