import { ChangeDetectionStrategy, Component } from '@angular/core';
import { companyShape } from '../../../catalogue/member';
import { ProductRecord } from '../../../core/requests/records';
import { MemberCardComponent } from '../../../showcase/cards/member-card.component';
import { FeaturedProductsComponent } from './featured-products.component';

/** The featured companies of a directory. */
@Component({
  selector: 'app-featured-members',
  imports: [FeaturedProductsComponent, MemberCardComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-featured-products [words]="words">
      <ng-template let-member let-index="index"><app-member-card [product]="member" [index]="index" /></ng-template>
    </app-featured-products>
  `,
})
export class FeaturedMembersComponent {
  protected readonly words = (member: ProductRecord) => JSON.stringify(companyShape(member)) ?? '';
}
