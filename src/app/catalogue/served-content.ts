import { DestroyRef, inject, signal } from '@angular/core';
import { contentRequest } from '../core/requests/content-request';
import { EndpointKey } from '../core/endpoints/endpoint-table';
import { Latest } from '../core/requests/latest';
import { ServiceRequests } from '../core/requests/service-requests';
import { fields, firstOf, text } from '../core/records/shapes';

/** The wording of one information page, asked for once a visit. To be created in an injection context. */
export class ServedContent {
  private readonly services = inject(ServiceRequests);
  private readonly loads = new Latest();

  /** Markup; nothing until some has come. An empty text is content too. */
  readonly content = signal<string | undefined>(undefined);
  /** The request has ended. What stands below the content waits for this, so that it is not pushed down. */
  readonly settled = signal(false);

  constructor(endpoint: EndpointKey) {
    inject(DestroyRef).onDestroy(() => this.loads.void());
    void this.load(endpoint);
  }

  private async load(endpoint: EndpointKey): Promise<void> {
    const answer = await this.services.ask(endpoint, contentRequest, {
      read: firstOf(fields({ content: text })),
      accept: 'lenient',
      onFailure: 'session',
      latest: this.loads,
    });
    if (answer?.ok) this.content.set(answer.data?.content);
    this.settled.set(true);
  }
}
