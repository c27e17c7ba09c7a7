/*
 * Fetches the reviews that match a filter and sorts the outcome for the caller: a list, even an
 * empty one, is a result to store, while undefined tells the caller to leave its state alone.
 * Loads given the same `Latest` supersede one another, so lists that load independently need one
 * each.
 */
import { Injectable, inject } from '@angular/core';
import { FailureService } from '../../../../core/requests/failure.service';
import { Latest } from '../../../../core/requests/latest';
import { RequestExtras } from '../../../../core/records/records';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { listOf } from '../../../../core/records/shapes';
import { ProductReviewRecord, reviewShape } from './review-summary';

@Injectable({ providedIn: 'root' })
export class ReviewLoader {
  private readonly failures = inject(FailureService);
  private readonly services = inject(ServiceRequests);

  /** Any reply counts, one without a list as an empty one. Nothing after a failure, or when a newer load has followed. */
  async load(
    find: RequestExtras['find'],
    latest: Latest,
    onFailure: 'alert' | 'quiet' = 'alert',
  ): Promise<ProductReviewRecord[] | undefined> {
    const extras = {
      find,
      pagination: true,
      paginationDetails: { limit: 0, pageSize: 10 },
      sorting: true,
      sortingDetails: { email: -1 },
    };
    // Quiet whatever the caller chose, because a refusal must be told from other failures before
    // one is shown.
    const answer = await this.services.ask(
      'GETALLREVIEW',
      { extras },
      { read: listOf(reviewShape), accept: 'lenient', onFailure: 'quiet', latest },
    );
    if (!answer) return undefined;
    if (answer.ok) return answer.data;
    // An empty array is truthy, so callers that test the result still store it.
    if (answer.failure.refusal) return [];
    if (onFailure === 'alert') await this.failures.show(answer.failure);
    return undefined;
  }
}
