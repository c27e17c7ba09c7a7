/*
 * Loads the member whose id is in the path and offers it as signals. A new id or a changed query
 * starts a load, which ends by filling `loaded` or by setting `lack`, the reason why there is
 * none. Leaving the page voids a load that is still running.
 */
import { DestroyRef, Injectable, computed, effect, inject, linkedSignal, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { Member, memberShape } from '../../catalogue/member';
import { productById } from '../../catalogue/product-by-id';
import { Latest } from '../../core/requests/latest';
import { ServiceRequests } from '../../core/requests/service-requests';
import { firstOf } from '../../core/records/shapes';

/** The member company that the URL names, for both of its pages. */
@Injectable()
export class MemberPage {
  private readonly route = inject(ActivatedRoute);
  private readonly services = inject(ServiceRequests);
  private readonly loads = new Latest();

  private readonly path = toSignal(this.route.paramMap, { requireSync: true });
  private readonly query = toSignal(this.route.queryParamMap, { requireSync: true });
  private readonly productId = computed(() => this.path().get('id'));
  /**
   * A new id empties this at once, before its answer arrives. A change of the query alone keeps
   * the member in view while it is loaded again.
   */
  private readonly loaded = linkedSignal<unknown, Member | undefined>({
    source: this.productId,
    computation: () => undefined,
  });
  private readonly lack = signal<'unknown' | 'failed' | undefined>(undefined);

  /** None until it has arrived, and never that of an earlier URL. */
  readonly product = this.loaded.asReadonly();
  /** Why there is no member to show. One that is shown stays when a later load fails. */
  readonly trouble = computed(() => (this.product() ? undefined : this.lack()));
  readonly categoryName = computed(() => this.product()?.categories?.[0]?.categories ?? '');

  constructor() {
    effect(() => {
      // Read only so that the effect depends on it; the request itself uses just the id.
      this.query();
      this.productId();
      untracked(() => void this.getProductDetails());
    });
    inject(DestroyRef).onDestroy(() => this.loads.void());
  }

  async getProductDetails(): Promise<void> {
    this.lack.set(undefined);
    const answer = await this.services.ask('PRODUCT_DETAILS', productById(Number(this.productId())), {
      read: firstOf(memberShape),
      onFailure: 'log',
      latest: this.loads,
    });
    // There may be no answer because of `latest`; the member and `lack` then stay as they are.
    if (!answer) return;
    if (!answer.ok) return this.lack.set(answer.failure.status === 404 ? 'unknown' : 'failed');
    // A successful reply without a record counts like a 404: the member is unknown, and the load
    // has not failed.
    if (!answer.data) return this.lack.set('unknown');
    window.scrollTo(0, 0);
    this.loaded.set(answer.data);
  }
}
