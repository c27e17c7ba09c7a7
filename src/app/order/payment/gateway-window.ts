import { Injectable } from '@angular/core';
import { firstValueFrom, fromEvent, merge, timer } from 'rxjs';
import { GatewayPage, formFor } from './gateway-forms';

/** No event tells that the customer has stopped the page from loading. */
const timeoutMs = 10_000;

/** Takes this window to a gateway. */
@Injectable({ providedIn: 'root' })
export class GatewayWindow {
  /** Resolves when the page has been left, so that a customer who comes Back can pay, or when it evidently stays. */
  async leaveFor(page: GatewayPage): Promise<void> {
    const form = page.form && Object.assign(formFor(page), { hidden: true });
    if (form) document.body.appendChild(form).submit();
    else location.assign(page.url);
    await this.left();
    form?.remove();
  }

  async left(): Promise<void> {
    await firstValueFrom(merge(fromEvent(window, 'pagehide'), timer(timeoutMs)));
  }
}
