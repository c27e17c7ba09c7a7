import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { mailLink, memberWebsite, telephoneLink } from '../../../core/navigation/safe-url';
import { Store } from '../../../core/shop/store';
import { EnquiryDialogComponent } from '../../../customer-forms/enquiry/enquiry-dialog.component';
import { PictureComponent } from '../../../ui/picture.component';
import { MemberPage } from '../member-page';
import { Fact, FactsComponent } from '../pieces/facts.component';
import { MemberTroubleComponent } from '../pieces/member-trouble.component';
import { ProfileEnquiry } from './profile-enquiry';

const filled = (facts: readonly Fact[]) => facts.filter(({ value }) => value);

/** A member's profile in one layout for every shop. It leaves out what the record lacks. */
@Component({
  selector: 'app-company-product-details',
  imports: [
    AlertsComponent,
    EnquiryDialogComponent,
    FactsComponent,
    MemberTroubleComponent,
    PictureComponent,
    RouterLink,
  ],
  providers: [MemberPage, ProfileEnquiry],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './company-product-details.component.html',
  styleUrl: './company-product-details.component.scss',
})
export default class CompanyProductDetailsComponent {
  protected readonly page = inject(MemberPage);
  protected readonly form = inject(ProfileEnquiry);
  protected readonly picture = inject(Store).picture('assets/images/association.jpg');

  protected readonly facts = computed(() => {
    const profile = this.page.product()?.company_profile;
    return filled([
      { label: 'CEO/Owner:', value: profile?.['ceo/md/owner name'] },
      { label: 'Established In:', value: profile?.established_since },
      { label: 'Business:', value: profile?.nature_of_business },
      { label: 'Services:', value: profile?.type_of_services },
      { label: 'Specialization:', value: profile?.specialized_in },
    ]);
  });

  protected readonly contacts = computed(() => {
    const member = this.page.product();
    const { website, landline, contact_person_name, mobile, email } = member?.contact_details ?? {};
    return [
      { label: 'Website:', value: website, href: memberWebsite(website, '//'), newWindow: true },
      ...filled([
        { label: 'Landline:', value: landline, href: telephoneLink(landline) },
        { label: 'Contact:', value: contact_person_name },
        { label: 'Mobile:', value: mobile, href: telephoneLink(mobile) },
        { label: 'Email:', value: email, href: mailLink(email) },
        { label: 'Company Location:', value: member?.company_details?.location },
      ]),
    ];
  });
}
