/*
 * Holds the form for investor enquiries and sends it to the server. The page opens with an empty
 * form, which is also cleared when the customer goes. Sending takes a copy of the entries, waits
 * for the answer, and then checks that page and customer are still there before it shows or clears
 * anything.
 */
import { DestroyRef, Injectable, inject } from '@angular/core';
import { FormBuilder, ValidatorFn, Validators } from '@angular/forms';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { openPage } from '../../core/navigation/open-page';
import { FailureService } from '../../core/requests/failure.service';
import { ServiceRequests } from '../../core/requests/service-requests';
import { Store } from '../../core/shop/store';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { emailPattern } from '../../core/typing/email-pattern';
import { SignedInCustomerService } from '../../customer/signed-in-customer.service';
import { LateTyping } from '../../ui/form/late-typing';
import { notBlank } from '../../ui/form/not-blank';

/**
 * The form has one checkbox for each entry, matched by position, so the order here decides which
 * text a tick stands for.
 */
export const interests = ['Setting up a Production Unit', 'Joint Venture with Indian company', 'Technology Transfer'];

/**
 * Fails with the required error while no box is ticked. After a reset the values are null, which
 * counts as not ticked.
 */
const oneTicked: ValidatorFn = ({ value }) => ((value as unknown[]).some(Boolean) ? null : { required: true });

@Injectable()
export class InvestorPage {
  private readonly alerts = inject(AlertService);
  private readonly customer = inject(SignedInCustomerService);
  private readonly failures = inject(FailureService);
  private readonly forms = inject(FormBuilder);
  private readonly lateTyping = inject(LateTyping);
  private readonly left = inject(DestroyRef);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);

  /** In the order of the record. Once it has been reset, an empty field is sent as null. */
  readonly sendquery_umbrel = this.forms.group({
    mobile_no: [null as number | null, [Validators.required, Validators.pattern(/^[1-9]\d{9}$/)]],
    investor_email: ['', [Validators.required, Validators.maxLength(50), Validators.pattern(emailPattern)]],
    investor_company_name: ['', [Validators.required, notBlank]],
    investor_address: ['', [Validators.required, notBlank]],
    investor_website: '',
    investor_profile: '',
    contact_person: '',
    designation_contact_person: '',
    details_of_interest: this.forms.array(
      interests.map(() => false),
      oneTicked,
    ),
    products_of_manufacture: '',
    proposed_investment_amount: '',
    any_other_details: '',
    details_from_umbrel: '',
  });

  constructor() {
    openPage({ scrollToTop: true, clearSearchTerm: true });
    whenCustomerGoes(() => this.sendquery_umbrel.reset());
  }

  /**
   * An arrow function, so that it keeps its this when handed over as a callback.
   */
  readonly saveForm_umbrel = async () => {
    const entries = this.sendquery_umbrel.getRawValue();
    // The interests come after the spread in order to replace the ticks by texts. With the first
    // and third ticked, the result is "Setting up a Production Unit,,Technology Transfer".
    const investor_creation = {
      domain_name: this.store.identity.DOMAIN_NAME,
      ...entries,
      // each interest keeps its place between the commas
      details_of_interest: interests.map((text, place) => (entries.details_of_interest[place] ? text : '')).join(),
    };
    // This and the watch on the form must start before the request, since they compare the state
    // at sending with the state at the answer.
    const isHere = this.customer.presence();
    const isAsSent = this.lateTyping.watch(this.sendquery_umbrel);
    const answer = await this.services.ask(
      'INVESTOR_CREATE',
      { payload: { investor_creation } },
      { accept: 'confirmed', onFailure: 'quiet' },
    );
    // An answer that arrives too late must not scroll, show a message or clear the form of
    // somebody else.
    if (this.left.destroyed || !isHere()) return;
    // Failures other than a refusal go to the shared failure service; a refusal gets the warning
    // below. Either way the entries stay in the form.
    if (!answer.ok && !answer.failure.refusal) return this.failures.show(answer.failure);
    window.scrollTo(0, 0);
    if (!answer.ok) return this.alerts.warn('Something bad happened', briefly);
    // Entries changed during the request would be lost in the reset, so the method ends here.
    if (!isAsSent()) return;
    this.sendquery_umbrel.reset();
    this.alerts.success('Form Has Been Submitted Successfully', briefly);
  };
}
