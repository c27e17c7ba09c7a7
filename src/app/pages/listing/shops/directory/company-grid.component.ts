/*
 * Fills the listing with member cards, using the same cell template for both stores. The store is
 * asked once, and that one answer decides the empty state, the prefix of web addresses and the
 * text for a company without a website.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { MemberCardComponent } from '../../../../showcase/cards/member-card.component';
import { GridHeadComponent } from '../../blocks/grid-head.component';
import { ListingShellComponent } from '../../blocks/listing-shell.component';
import { ListingPage } from '../../listing-page';

/** The member companies of Quelmar and Umbrel. */
@Component({
  selector: 'app-company-grid',
  imports: [GridHeadComponent, ListingShellComponent, MemberCardComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-listing-shell [empty]="umbrel ? 'backText' : 'backButton'">
      <app-grid-head heading="Companies" crumb="Companies" [last]="page.category()" />
      <ng-template #cell let-company let-index="index">
        <app-member-card
          [product]="company"
          [index]="index"
          [webPrefix]="umbrel ? 'https://' : '//'"
          [noWebsite]="umbrel ? '-' : ''"
        />
      </ng-template>
    </app-listing-shell>
  `,
  styles: 'app-listing-shell { --cards: repeat(auto-fill, minmax(min(18rem, 100%), 1fr)); }',
})
export class CompanyGridComponent {
  protected readonly page = inject(ListingPage);
  protected readonly umbrel = inject(Store).is('Umbrel');
}
