import { Injectable, inject } from '@angular/core';
import { FailureService } from '../core/requests/failure.service';
import { ServiceRequests } from '../core/requests/service-requests';
import { Read, fields, flag, listOf, number, text } from '../core/records/shapes';

const outletShape = fields({
  id: number,
  name: text,
  address1: text,
  city: text,
  state: text,
  zipcode: text,
  phone: text,
  /** A second telephone number. */
  secphone: text,
  email: text,
  latitude: number,
  longitude: number,
  /** Whether the outlet delivers only within `distance_radius` kilometres. */
  enable_distance_radius: flag,
  distance_radius: number,
  license_no: text,
  allow_table_booking: text,
  certification: text,
  pickup_timings: listOf(fields({ shift_title: text, start_hour: text, end_hour: text })),
});

export type OutletRecord = Read<typeof outletShape>;

/** Reads where the shop has its outlets and how to reach them. */
@Injectable({ providedIn: 'root' })
export class OutletLoader {
  private readonly failures = inject(FailureService);
  private readonly services = inject(ServiceRequests);

  /** Rejects when the request fails or is refused. */
  async load(find: { id?: number } = {}, outlet_id?: number): Promise<OutletRecord[]> {
    const answer = await this.services.ask(
      'GET_OUTLETS',
      { find, outlet_id },
      { read: listOf(outletShape), onFailure: 'quiet' },
    );
    if (!answer.ok) throw answer.failure;
    return answer.data;
  }

  tell(failure: unknown): void {
    this.failures.tellOfLoad(failure);
  }
}
