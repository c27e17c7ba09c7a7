import { Injectable, inject } from '@angular/core';
import { RepricingService } from '../../../../cart/promotions/repricing.service';
import { Latest } from '../../../../core/requests/latest';
import { ServiceRequests } from '../../../../core/requests/service-requests';
import { anything, fields, text } from '../../../../core/requests/shapes';
import { Store } from '../../../../core/shop/store';
import { LocalService } from '../../../../core/storage/local.service';

const districtShape = fields({ district: text, distributors: anything });

/** What depends on the address's zipcode beside the charge: Dunmerrow's prices and Dristafel's distributors. */
@Injectable({ providedIn: 'root' })
export class ZipcodeTerms {
  private readonly repricing = inject(RepricingService);
  private readonly services = inject(ServiceRequests);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly districts = new Latest();

  /** Nobody waits for the answers. */
  askFor(pincode = ''): void {
    if (this.store.is('Dunmerrow')) void this.repricing.repriceAll({ delivery: { pincode }, notice: 'updateProducts' });
    if (this.store.is('Dristafel')) void this.storeDistributors(pincode);
  }

  private async storeDistributors(pincode: string): Promise<void> {
    this.storage.remove('distributors_list');
    this.storage.remove('district');
    const answer = await this.services.ask(
      'DISTRICT_PINCODE',
      { find: { pincode } },
      { read: districtShape, accept: 'confirmed', onFailure: 'log', latest: this.districts },
    );
    if (!answer?.ok || !answer.data) return;
    this.storage.set('distributors_list', JSON.stringify(answer.data.distributors ?? []));
    this.storage.set('district', answer.data.district ?? '');
  }
}
