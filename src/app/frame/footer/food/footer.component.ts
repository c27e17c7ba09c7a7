/*
 * Settles which sections the food footer has and starts the loading of their data. The list is
 * complete when the constructor ends, before the template first passes it down.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FooterSection } from '../sections/footer-section';
import { FooterSectionsComponent } from '../sections/footer-sections.component';
import { FoodFooter } from './food-footer';
import { FooterOutletsComponent } from './footer-outlets.component';
import { LowerBlockComponent } from './lower-block.component';

/** The footer of the food shops. Tovrin has its newsletter only, above a footer of its own. */
@Component({
  selector: 'app-footer',
  imports: [FooterSectionsComponent],
  providers: [FoodFooter],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-footer-sections [sections]="sections" />',
})
export class FooterComponent {
  protected readonly sections: FooterSection[] = [
    {
      kind: 'newsletter',
      heading: 'SIGN UP FOR OUR NEWSLETTER TO GET ALL UPDATES!',
      placeholder: 'Your Email Id...',
      button: 'SUBSCRIBE',
    },
  ];

  /**
   * The order of the pushes is the order of the list: Gorvella ends with newsletter, outlets,
   * lower block and powered-by, Quirrel with the first three.
   */
  constructor() {
    const footer = inject(FoodFooter);
    // Leaves before the two loads as well, so a shop with the newsletter alone asks for neither
    // outlets nor logo.
    if (footer.row.newsletterOnly) return;
    this.sections.push({ kind: 'block', block: FooterOutletsComponent }, { kind: 'block', block: LowerBlockComponent });
    if (footer.row.poweredBy) this.sections.push({ kind: 'poweredBy' });
    // Both loads run side by side and catch their own failures, so neither holds up the footer or
    // the other one.
    void footer.getOutletData();
    void footer.getLogo();
  }
}
