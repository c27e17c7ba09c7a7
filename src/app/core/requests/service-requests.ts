import { Injectable, inject } from '@angular/core';
import { withChargedPrices } from '../shop/charged-price';
import { Store } from '../shop/store';
import { AppService } from './app.service';
import { EndpointKey } from '../endpoints/endpoint-table';
import { FailureService, reasonOf } from './failure.service';
import { Latest } from './latest';
import { facetShape } from '../records/record-shapes';
import { FacetRecord, RequestExtras } from '../records/records';
import { RequestFailure } from './request-failure';
import { anything, either, fields, number, positions, text } from '../records/shapes';

/** What a request says beside the shop's name. `find` is short for `extras: { find }`; with nothing it finds all. */
export interface ServiceRequest {
  readonly find?: RequestExtras['find'];
  readonly extras?: RequestExtras;
  readonly payload?: Readonly<Record<string, unknown>>;
  readonly outlet_id?: number | null;
  /** In place of the shop's own; `undefined` leaves the field out. */
  readonly user_id?: number | null;
  readonly [field: string]: unknown;
}

/**
 * Who is told of a failure or a refusal.
 * "alert": the customer, by the usual error alert; an ended session leads to the sign-in page.
 * "session": only an ended session is told; the rest goes to the console.
 * "log": the console alone, for loads that the customer has not asked for.
 * "quiet": nobody; the caller says so itself.
 */
export type FailurePolicy = 'alert' | 'session' | 'log' | 'quiet';

export interface Asking<T> {
  /** The shape of `result.data`. Without one the data is not read. */
  readonly read?: (data: unknown) => T;
  readonly onFailure: FailurePolicy;
  /**
   * Which replies count. "success", the usual: `success` is 1. "confirmed": `status_code` is 200 too.
   * "lenient", for catalogue loads: all but those with `success` 0 and no list. "affirmative": `success` is anything
   * that counts as true.
   */
  readonly accept?: 'success' | 'confirmed' | 'lenient' | 'affirmative';
}

export interface Accepted<T> {
  readonly ok: true;
  readonly data: T;
  readonly message: string;
  /** How many records there are on all pages; 0 where the service does not count. */
  readonly total: number;
  /** The reply's `total_count`, by which the order service counts. */
  readonly totalCount?: number;
  /** The facets of a listing, by position. */
  readonly filters: readonly FacetRecord[];
}

export interface Failed {
  readonly ok: false;
  readonly failure: RequestFailure;
  /** The service's own words; empty when it gave none. */
  readonly message: string;
}

export type Answer<T> = Accepted<T> | Failed;

const replyShape = fields({
  success: number,
  status_code: number,
  message: text,
  result: fields({
    data: anything,
    total: either(number, (total) => fields({ value: number })(total)?.value),
    total_count: number,
    filters: positions(facetShape, {}),
  }),
});

/** The usual way to ask the services. `ask` and `upload` never reject. */
@Injectable({ providedIn: 'root' })
export class ServiceRequests {
  private readonly app = inject(AppService);
  private readonly failures = inject(FailureService);
  private readonly store = inject(Store);

  /** With `latest`, a request that a newer one has followed resolves with nothing, and its failure is not reported. */
  ask<T = undefined>(
    endpoint: EndpointKey,
    request: ServiceRequest,
    asking: Asking<T> & { latest: Latest },
  ): Promise<Answer<T> | undefined>;
  ask<T = undefined>(endpoint: EndpointKey, request: ServiceRequest, asking: Asking<T>): Promise<Answer<T>>;
  async ask<T>(
    endpoint: EndpointKey,
    request: ServiceRequest,
    asking: Asking<T> & { latest?: Latest },
  ): Promise<Answer<T> | undefined> {
    const reply = this.app.postApiCall(this.envelope(request), this.store.endpoints[endpoint]);
    const { read } = asking;
    const judged = answerTo(reply, {
      ...asking,
      read: read && ((data) => read(withChargedPrices(data, this.store.title))),
    });
    const answer = await (asking.latest?.of(judged) ?? judged);
    return answer && this.told(answer, endpoint, asking.onFailure);
  }

  /** For the order and payment services, which use no envelope. Unlike `ask` it rejects when there is no reply. */
  post(endpoint: EndpointKey, body: object): Promise<unknown> {
    return this.app.postApiCall(body, this.store.endpoints[endpoint]);
  }

  /** Sends files to the upload service. */
  async upload<T = undefined>(form: FormData, headers: Record<string, string>, asking: Asking<T>): Promise<Answer<T>> {
    return this.told(await answerTo(this.app.sendImage(form, headers), asking), 'UPLOAD_MASK_IMAGE', asking.onFailure);
  }

  private envelope({ find, ...parts }: ServiceRequest): object {
    const extras = find || !parts.payload ? { find: find ?? {} } : undefined;
    return { ...this.app.envelope({ extras }), ...parts };
  }

  private async told<T>(answer: Answer<T>, endpoint: EndpointKey, policy: FailurePolicy): Promise<Answer<T>> {
    if (answer.ok || policy === 'quiet') return answer;
    if (policy === 'alert') await this.failures.show(answer.failure);
    else if (policy === 'log' || !(await this.failures.sessionEnded(answer.failure))) {
      console.warn(`${endpoint}: ${reasonOf(answer.failure)}`, answer.failure);
    }
    return answer;
  }
}

/** Judges a reply and makes its data safe to read. */
export async function answerTo<T>(
  request: Promise<unknown>,
  { read, accept = 'success' }: Omit<Asking<T>, 'onFailure'>,
): Promise<Answer<T>> {
  let body: unknown;
  try {
    body = await request;
  } catch (error) {
    const failure = error instanceof RequestFailure ? error : new RequestFailure(0);
    return { ok: false, failure, message: failure.body?.error?.message || failure.body?.message || '' };
  }
  const { success, status_code, message = '', result = {} } = replyShape(body) ?? {};
  const accepted = {
    success: success === 1,
    confirmed: success === 1 && status_code === 200,
    lenient: success !== 0 || Array.isArray(result.data),
    affirmative: !!(success ?? (body as { success?: unknown } | null)?.success),
  }[accept];
  if (!accepted)
    return { ok: false, failure: new RequestFailure(status_code ?? 200, { message }, { success }), message };
  return {
    ok: true,
    data: read?.(result.data) as T,
    message,
    total: result.total ?? result.total_count ?? 0,
    totalCount: result.total_count,
    filters: result.filters ?? [],
  };
}
