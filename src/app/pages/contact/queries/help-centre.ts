import { Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { briefly } from '../../../core/messages/alert.service';
import { customerDataShape } from '../../../core/records/record-shapes';
import { LocalService, storedRecord } from '../../../core/storage/local.service';
import { Drafts } from '../../../customer/drafts';
import { EnquiryReturn } from '../../../customer/enquiries/enquiry-return';
import { LetterSender } from '../../../customer/enquiries/letter-sender';
import { ListedOrder } from '../../../order/placed/customer-orders';
import { LateTyping } from '../../../ui/form/late-typing';
import { filledTo } from '../../../ui/form/not-blank';

/** One opening of the dialog. Without an order the query is a general one. */
interface Query {
  readonly order?: ListedOrder;
  readonly form: ReturnType<typeof queryForm>;
}

function queryForm(forms: NonNullableFormBuilder) {
  return forms.group({ queries: ['', [Validators.required, filledTo(3)]], queryimage: '' });
}

/** A customer's queries to the shop, about an order or about anything else. */
@Injectable()
export class HelpCentre {
  private readonly drafts = inject(Drafts);
  private readonly forms = inject(NonNullableFormBuilder);
  private readonly lateTyping = inject(LateTyping);
  private readonly letters = new LetterSender('CREATE_CONTACT_US', briefly);
  private readonly stored = inject(LocalService).watch('CustomerData');
  private readonly customer_data = computed(() => storedRecord(this.stored(), customerDataShape));
  private readonly customer_id = computed(() => this.customer_data()?.userid);

  readonly loggedOut = computed(() => !this.customer_id());
  /** The order list is open. It closes when the customer changes, in any tab. */
  readonly show = linkedSignal({ source: this.customer_id, computation: () => false });
  /** What the dialog is open for. A customer's query goes with them; what a guest has begun stays. */
  readonly query = linkedSignal<number | undefined, Query | undefined>({
    source: this.customer_id,
    computation: (_id, before) => (before?.source ? undefined : before?.value),
  });
  readonly otherQuery = computed(() => !!this.query() && !this.query()?.order);
  /** A guest has tried to send this query. */
  readonly needsSignIn = linkedSignal({ source: () => [this.query(), this.customer_id()], computation: () => false });
  readonly validateForm = signal(false);

  constructor() {
    if (inject(EnquiryReturn).take()) this.showOtherQuery();
  }

  showOrderQuery(): void {
    if (this.loggedOut()) return;
    this.validateForm.set(false);
    this.show.set(true);
  }

  showOtherQuery(): void {
    this.validateForm.set(false);
    this.show.set(false);
    this.writeQuery();
  }

  writeQuery(order?: ListedOrder): void {
    const form = this.drafts.open(['query', order?.id], () => queryForm(this.forms));
    // a page cannot put a file back into its field
    form.controls.queryimage.reset();
    this.query.set({ order, form });
  }

  cancelData(): void {
    this.query.set(undefined);
  }

  readonly sendData = async (): Promise<void> => {
    const [query, customer] = [this.query(), this.customer_data()];
    if (!customer?.userid) return this.needsSignIn.set(true);
    if (!query) return;
    const { order, form } = query;
    const { queries, queryimage } = form.getRawValue();
    const create_contactus = {
      customer_id: customer.userid,
      customer_name: customer.userName,
      phone_number: customer.mobileNo,
      queryimage,
      order_id: order?.id,
      customer_email: customer.email,
      order_summary: order?.order_review?.order_summary,
      queries,
    };
    this.validateForm.set(false);
    const isAsSent = this.lateTyping.watch(form);
    if (!(await this.letters.send({ create_contactus })) || !isAsSent()) return;
    this.drafts.drop(form);
    // meanwhile the dialog may have been opened for another query
    if (this.query()?.form === form) this.cancelData();
  };
}
