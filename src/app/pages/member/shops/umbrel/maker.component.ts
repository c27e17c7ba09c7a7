import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ListingOpener } from '../../../../catalogue/listing-opener';
import { memberWebsite } from '../../../../core/navigation/safe-url';
import { Store } from '../../../../core/shop/store';
import { TabDirective, TabsComponent } from '../../../../ui/tabs.component';
import { ZoomComponent } from '../../../../ui/zoom.component';
import { MemberPage } from '../../member-page';
import { ContactDetailsComponent } from '../../pieces/contact-details.component';
import { FactsComponent } from '../../pieces/facts.component';
import { MemberAboutComponent } from '../../pieces/member-about.component';
import { MemberNameComponent } from '../../pieces/member-name.component';
import { ArticleCardComponent } from './article-card.component';
import { categoryPictureOf } from './category-picture';

/** A member with the goods that it makes. They are gathered in the cart, which goes out as one enquiry. */
@Component({
  selector: 'app-maker',
  imports: [
    ArticleCardComponent,
    ContactDetailsComponent,
    FactsComponent,
    MemberAboutComponent,
    MemberNameComponent,
    TabDirective,
    TabsComponent,
    ZoomComponent,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './maker.component.html',
  styleUrl: './maker.component.scss',
})
export class MakerComponent {
  private readonly store = inject(Store);
  protected readonly listing = inject(ListingOpener);
  protected readonly page = inject(MemberPage);

  protected readonly picture = computed(() => {
    const member = this.page.product();
    const name = member && categoryPictureOf(member);
    return name && this.store.picture(name);
  });

  protected readonly facts = computed(() => {
    const { company_profile: profile, contact_details: contact } = this.page.product() ?? {};
    return [
      { label: 'CEO/Owner :', value: profile?.['ceo/md/owner name'] },
      // Umbrel's members keep their markets in this field
      { label: 'Main Markets :', value: profile?.established_since },
      { label: 'Website:', value: contact?.website, href: memberWebsite(contact?.website), newWindow: true },
    ];
  });
}
