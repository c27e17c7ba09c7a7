/*
 * Shows the profile of the member held by `MemberPage` and opens an enquiry about it. Until a
 * member has loaded, only the dialog is in the template. The button and the effect in the
 * constructor both go through `submitEnquiry`, which sets the `enquiry` signal; that signal is
 * bound both ways, so the dialog can change it too.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, signal, untracked } from '@angular/core';
import { Member } from '../../../catalogue/member';
import { Store } from '../../../core/shop/store';
import { EnquiryReturn } from '../../../customer/enquiries/enquiry-return';
import { EnquiryDialogComponent } from '../../../customer-forms/enquiry/enquiry-dialog.component';
import { Enquiry } from '../../../customer-forms/enquiry/enquiry-form';
import { EnquiryOpener } from '../../../customer-forms/enquiry/enquiry-opener';
import { enquiryRuleFor } from '../member-enquiry';
import { MemberPage } from '../member-page';
import { ContactDetailsComponent } from '../pieces/contact-details.component';
import { FactsComponent } from '../pieces/facts.component';
import { MemberAboutComponent } from '../pieces/member-about.component';
import { MemberNameComponent } from '../pieces/member-name.component';

/** A member that takes enquiries by a form. */
@Component({
  selector: 'app-company',
  imports: [ContactDetailsComponent, EnquiryDialogComponent, FactsComponent, MemberAboutComponent, MemberNameComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.product(); as member) {
      <article class="container">
        <header>
          <app-member-name [member]="member" />
          <app-facts layout="across" [facts]="facts()" />
        </header>
        <app-member-about [member]="member" [descriptionAs]="isQuelmar ? 'markup' : 'text'" />
        <button type="button" class="btn btn-primary" [class.floats]="isQuelmar" (click)="submitEnquiry(member)">
          Submit Enquiry
        </button>
        <app-contact-details [member]="member" />
      </article>
    }
    <app-enquiry-dialog closeOnBack [closeOnBackdrop]="false" [(enquiry)]="enquiry" />
  `,
  styles: `
    @use '../panel';

    article {
      display: flex;
      flex-direction: column;
      gap: clamp(1rem, 2vw, 1.5rem);
      max-width: 72rem;
      padding-block: clamp(1rem, 3vw, 2rem) 3rem;
    }
    header {
      display: grid;
      gap: 1rem;
    }
    app-member-about,
    app-contact-details {
      @include panel.panel;
    }
    .btn {
      min-height: 3rem;
    }
    @media (max-width: 600px) {
      // it floats over the whole profile, and leaves the footer free
      .floats {
        position: sticky;
        bottom: calc(env(safe-area-inset-bottom) + 1rem);
        align-self: center;
        order: 1;
        width: 70vw;
        box-shadow: var(--shop-shadow);
      }
    }
    @media (min-width: 768px) {
      article {
        display: grid;
        grid-template: auto auto 1fr / minmax(0, 3fr) minmax(20rem, 2fr);
      }
      header {
        grid-column: 1 / -1;
      }
      app-member-about {
        grid-row: span 2;
      }
    }
  `,
})
export class CompanyComponent {
  private readonly opener = inject(EnquiryOpener);
  protected readonly page = inject(MemberPage);
  /**
   * In this shop the description is passed on as markup, and the button gets the class `floats`.
   * Up to a width of 600px that makes it stick near the bottom, and its `order: 1` moves it behind
   * the contact details.
   */
  protected readonly isQuelmar = inject(Store).is('Quelmar');

  protected readonly enquiry = signal<Enquiry | undefined>(undefined);
  /**
   * The `?? {}` is needed because undefined cannot be destructured. The three labels are always
   * there; a missing profile or contact only leaves their values undefined.
   */
  protected readonly facts = computed(() => {
    const { company_profile: profile, contact_details: contact } = this.page.product() ?? {};
    return [
      { label: 'CEO/Owner:', value: profile?.['ceo/md/owner name'] },
      { label: 'Established In:', value: profile?.established_since },
      { label: 'Website:', value: contact?.website },
    ];
  });

  constructor() {
    // Fetched here because `inject` needs an injection context, which the effect's callback does
    // not have.
    const back = inject(EnquiryReturn);
    effect(() => {
      const member = this.page.product();
      // The order of the conditions matters: `take()` is not called until there is a member to
      // open the form for. `untracked` leaves the member as the effect's only dependency, so
      // signals read while the form is built cannot run it again.
      untracked(() => member && back.take() && this.submitEnquiry(member));
    });
  }

  /**
   * The rule is made anew for the member at hand, since its fields differ: if the first category
   * entry has no name, the category becomes a field of kind 'text' for the customer to fill in.
   */
  protected submitEnquiry(member: Member): void {
    this.enquiry.set(this.opener.about(member, enquiryRuleFor(member)));
  }
}
