import { DestroyRef, Injectable, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, NonNullableFormBuilder, Validators } from '@angular/forms';
import { ActivatedRoute, ParamMap, Router } from '@angular/router';
import { AlertService, briefly } from '../../../core/messages/alert.service';
import { openPage } from '../../../core/navigation/open-page';
import { AppService } from '../../../core/requests/app.service';
import { FailureService, unknownReason } from '../../../core/requests/failure.service';
import { Answer, ServiceRequests } from '../../../core/requests/service-requests';
import { Read, fields, firstOf, number, numberOrText, text } from '../../../core/records/shapes';
import { StoredLine } from '../../../order/placed/stored-order';
import { StoredOrders } from '../../../order/placed/stored-orders';
import { LateTyping } from '../../../ui/form/late-typing';

const reviewShape = fields({ id: numberOrText, rating: number, title: text, comments: text }, 'id');
type Review = Read<typeof reviewShape>;

/**
 * The product that the URL names, and its requests. Each URL gets a new object, by which late replies for the former
 * one are recognised.
 */
interface Subject {
  readonly id: string;
  readonly i?: number;
  readonly pid: string;
  readonly parentid?: string;
  ordered?: Promise<boolean>;
  lookedUp?: Promise<boolean>;
  earlier?: Review;
}

const firstTen = {
  pagination: true,
  paginationDetails: { limit: 0, pageSize: 10 },
  sorting: true,
  sortingDetails: { email: -1 },
};

/** One review for each product of an order: an earlier one is edited. */
@Injectable()
export class ReviewPage {
  private readonly alerts = inject(AlertService);
  private readonly failures = inject(FailureService);
  private readonly lateTyping = inject(LateTyping);
  private readonly orders = inject(StoredOrders);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly customer_id = inject(AppService).userId();
  private subject?: Subject;

  readonly orderId = signal('');
  /** Only when the order has the URL's product at the URL's position. */
  readonly line = signal<StoredLine | undefined>(undefined);
  readonly addReviewForm = inject(NonNullableFormBuilder).group({
    rating: ['', Validators.required],
    title: ['', [Validators.required, Validators.minLength(3), Validators.maxLength(120)]],
    comments: ['', [Validators.minLength(3), Validators.maxLength(2000)]],
  });

  constructor() {
    openPage({ scrollToTop: true, clearSearchTerm: true });
    inject(DestroyRef).onDestroy(() => (this.subject = undefined));
    // the answer is not used: this only shows early that the session has ended
    const extras = { find: { id: this.customer_id }, ...firstTen };
    void this.services.ask('GET_CUSTOMER', { extras }, { accept: 'lenient', onFailure: 'alert' });
    inject(ActivatedRoute)
      .queryParamMap.pipe(takeUntilDestroyed())
      .subscribe((query) => this.open(query));
  }

  rate(stars: unknown): void {
    const { rating } = this.addReviewForm.controls;
    rating.markAsDirty();
    rating.setValue(text(stars) ?? '');
  }

  async addReview(): Promise<void> {
    const { subject } = this;
    if (!subject || !(await this.known(subject)) || subject !== this.subject) return;
    const line = this.line();
    if (!line) return this.alerts.error(unknownReason, briefly);
    // the earlier review may have filled a field meanwhile
    if (this.addReviewForm.invalid) return;

    const isAsSent = this.lateTyping.watch(this.addReviewForm);
    const answer = await this.send(subject, line);
    if (subject !== this.subject) return;
    // the review may be stored although the reply was lost, so the next Submit looks for it first
    if (!answer.ok && !answer.failure.refusal && !subject.earlier) subject.lookedUp = undefined;
    window.scrollTo(0, 0);
    if (answer.ok && !isAsSent()) {
      // the next Submit looks for the stored review, to change it
      subject.lookedUp = undefined;
    } else if (answer.ok) {
      this.addReviewForm.reset();
      await this.router.navigate(['/my-order-details', subject.id], { state: { result: 'Thanks for the rating' } });
    } else if (answer.failure.refusal) this.alerts.warn(answer.message || unknownReason, briefly);
    else await this.failures.show(answer.failure);
  }

  private open(query: ParamMap): void {
    const subject: Subject = {
      id: query.get('id') ?? '',
      i: number(query.get('i')),
      pid: query.get('pid') ?? '',
      parentid: query.get('parentid') || undefined,
    };
    this.subject = subject;
    this.orderId.set(subject.id);
    this.line.set(undefined);
    this.addReviewForm.reset();
    subject.ordered = this.loadOrder(subject);
    subject.lookedUp = this.lookUp(subject);
  }

  /** Waits for both look-ups, and repeats one that has failed. False while it is unknown whether a review exists. */
  private async known(subject: Subject): Promise<boolean> {
    if (!(await subject.ordered)) await (subject.ordered = this.loadOrder(subject));
    return (await subject.lookedUp) || (subject.lookedUp = this.lookUp(subject));
  }

  private async loadOrder(subject: Subject): Promise<boolean> {
    const answer = await this.orders.ownById(subject.id, 'log');
    if (!answer.ok || subject !== this.subject) return answer.ok;
    const line = answer.data?.product_details?.products?.[subject.i ?? -1];
    this.line.set(text(line?.product_id) === subject.pid ? line : undefined);
    if (!subject.earlier) fill(this.addReviewForm.controls.title, answer.data?.customer?.customer_name);
    return true;
  }

  private async lookUp(subject: Subject): Promise<boolean> {
    const { id: order_number, pid: product_id, parentid: parent_id } = subject;
    const answer = await this.services.ask(
      'GETALLREVIEW',
      { extras: { find: { customer_id: this.customer_id, product_id, parent_id, order_number }, ...firstTen } },
      { read: firstOf(reviewShape), accept: 'lenient', onFailure: 'quiet' },
    );
    if (subject !== this.subject) return false;
    if (!answer.ok) void this.failures.show(answer.failure);
    else if (answer.data) {
      subject.earlier = answer.data;
      const { rating, title, comments } = this.addReviewForm.controls;
      fill(rating, text(answer.data.rating || undefined));
      fill(title, answer.data.title);
      fill(comments, answer.data.comments);
    }
    return answer.ok;
  }

  /** An edited review, too, waits for the shop's approval. */
  private send({ id, pid, parentid, earlier }: Subject, { product_name }: StoredLine): Promise<Answer<undefined>> {
    const { rating, title, comments } = this.addReviewForm.getRawValue();
    const today = new Date();
    const add_review = {
      rating: Number(rating),
      title,
      comments,
      parent_id: parentid,
      product_id: pid,
      order_number: id,
      product_name,
      status: 'unapproved',
      customer_id: this.customer_id,
      reviewed_date: `${today.getDate()}-${today.getMonth() + 1}-${today.getFullYear()}`,
    };
    const request = { payload: { add_review }, find: earlier && { id: earlier.id } };
    return this.services.ask(earlier ? 'EDITREVIEW' : 'ADDREVIEW', request, { onFailure: 'quiet' });
  }
}

/** Keeps what the customer has typed. */
function fill(control: FormControl<string>, value = ''): void {
  if (control.pristine) control.setValue(value);
}
