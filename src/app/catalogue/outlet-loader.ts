import { Injectable, inject } from '@angular/core';
import { AlertService } from '../core/messages/alert.service';
import { AppService } from '../core/requests/app.service';
import { reasonOf } from '../core/requests/failure.service';
import { RequestFailure } from '../core/requests/request-failure';
import { Store } from '../core/shop/store';

export interface OutletRecord {
  id?: number;
  name?: string;
  address1?: string;
  city?: string;
  state?: string;
  zipcode?: string;
  phone?: string;
  /** A second telephone number. */
  secphone?: string;
  email?: string;
  license_no?: string;
  allow_table_booking?: string;
  certification?: string;
  pickup_timings?: { shift_title?: string; start_hour?: string; end_hour?: string }[];
}

/** Reads where the shop has its outlets and how to reach them. */
@Injectable({ providedIn: 'root' })
export class OutletLoader {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly store = inject(Store);

  /** Rejects when the request fails or is refused. */
  async load(find: { id?: number } = {}, outlet_id?: number): Promise<OutletRecord[]> {
    const reply = await this.app.postApiCall<OutletRecord[]>(
      { ...this.app.envelope({ extras: { find } }), outlet_id },
      this.store.endpoints.GET_OUTLETS,
    );
    if (reply.success !== 1) throw new RequestFailure(reply.status_code ?? 200, { message: reply.message });
    return reply.result?.data ?? [];
  }

  /** Unlike other failures this one never leads to the sign-in page: nobody asked for these loads. */
  tell(failure: unknown): void {
    this.alerts.error(reasonOf(failure));
  }
}
