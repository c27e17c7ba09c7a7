import { DestroyRef, Injectable, computed, effect, inject, linkedSignal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { Member, memberShape } from '../../catalogue/member';
import { productById } from '../../catalogue/product-by-id';
import { Latest } from '../../core/requests/latest';
import { ServiceRequests } from '../../core/requests/service-requests';
import { firstOf } from '../../core/requests/shapes';

/** The member company that the URL names, for both of its pages. */
@Injectable()
export class MemberPage {
  private readonly route = inject(ActivatedRoute);
  private readonly services = inject(ServiceRequests);
  private readonly loads = new Latest();

  private readonly path = toSignal(this.route.paramMap, { requireSync: true });
  private readonly query = toSignal(this.route.queryParamMap, { requireSync: true });
  private readonly productId = computed(() => this.path().get('id'));
  private readonly loaded = linkedSignal<unknown, Member | undefined>({
    source: this.productId,
    computation: () => undefined,
  });

  /** None until it has arrived, and never that of an earlier URL. */
  readonly product = this.loaded.asReadonly();
  readonly categoryName = computed(() => this.product()?.categories?.[0]?.categories ?? '');
  /** The visitor asked for an enquiry as a guest, and is back from signing in. */
  readonly customerLogin = computed(() => this.query().get('fromLogin') === 'fromLogin');

  constructor() {
    effect(() => {
      this.query();
      const id = this.productId();
      untracked(() => void this.getProductDetails(Number(id)));
    });
    inject(DestroyRef).onDestroy(() => this.loads.void());
  }

  private async getProductDetails(id: number): Promise<void> {
    const answer = await this.services.ask('PRODUCT_DETAILS', productById(id), {
      read: firstOf(memberShape),
      onFailure: 'log',
      latest: this.loads,
    });
    if (!answer?.ok || !answer.data) return;
    window.scrollTo(0, 0);
    this.loaded.set(answer.data);
  }
}
