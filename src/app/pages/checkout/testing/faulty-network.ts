import { TestBed } from '@angular/core/testing';
import { EndpointKey } from '../../../core/endpoints/endpoint-table';
import { Store } from '../../../core/shop/store';
import { replies } from '../../../core/testing/shop-under-test';

const calls = {
  quotes: ['GETPORTERCHARGE', 'DUNZO_CHARGES', 'DELHIVERY_CHARGES', 'WRITERS_GET_RATES'],
  coupons: ['GETALL_COUPONCODES'],
  distances: ['GET_LOCATION_DISTANCE'],
  districts: ['DISTRICT_PINCODE'],
  settings: ['GET_SHIPMENTMETHODS', 'GETSHIPPING_SETTINGS'],
  outlets: ['GET_OUTLETS'],
  addresses: ['GET_CUSTOMER_ADDRESSES', 'UPDATE_CUSTOMER_ADDRESSES'],
  'the order': ['ORDER_UPDATION'],
  'the look at the order': ['GETORDERDETAILS'],
} satisfies Record<string, readonly EndpointKey[]>;

export type Calls = keyof typeof calls;

export const allCalls = Object.keys(calls) as Calls[];

/** What happens to some calls. "lost": the service does what it is asked, but its reply is lost. */
export interface Trouble {
  readonly calls: Calls;
  readonly are: 'failing' | 'refused' | 'late' | 'lost';
}

export const refusal = (message: string) => ({ success: 0, status_code: 200, message });

type Fetch = (url: string, init: { body: string }) => Promise<object>;

/** Wraps `fetch`, so that some calls can have trouble. */
export class FaultyNetwork {
  trouble?: Trouble;

  private pending = 0;
  private readonly late: (() => void)[] = [];

  /** Call it after the fake services of a page are set up, because they replace `fetch`. */
  install(): void {
    const { endpoints } = TestBed.inject(Store);
    const ask = globalThis.fetch as unknown as Fetch;
    const reply = (status: number, body: object) => ({
      ok: status === 200,
      status,
      text: () => Promise.resolve(JSON.stringify(body)),
    });
    const carry: Fetch = async (url, init) => {
      const { trouble } = this;
      const kind = trouble && calls[trouble.calls].some((key) => endpoints[key] === url) ? trouble.are : undefined;
      if (kind === 'failing') return reply(500, {});
      if (kind === 'refused') return reply(200, refusal('Not now'));
      const answer = await ask(url, init);
      if (kind === 'lost') return reply(500, {});
      if (kind === 'late') {
        this.pending--;
        await new Promise<void>((arrive) => this.late.push(arrive));
        this.pending++;
      }
      return answer;
    };
    const counted: Fetch = async (url, init) => {
      this.pending++;
      return carry(url, init).finally(() => this.pending--);
    };
    Object.assign(globalThis, { fetch: counted });
  }

  /** Resolves when no request is pending except the late ones. */
  async quiet(): Promise<void> {
    for (let still = 0; still < 3; still = this.pending ? 0 : still + 1) {
      TestBed.tick();
      await replies();
    }
  }

  async letLateOnesArrive(): Promise<void> {
    while (this.late.length) {
      this.late.splice(0).forEach((arrive) => arrive());
      await this.quiet();
    }
  }

  /** For replies whose page has been reloaded. */
  dropLateOnes(): void {
    this.late.splice(0);
  }
}
