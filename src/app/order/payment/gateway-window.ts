import { Injectable } from '@angular/core';
import { firstValueFrom, fromEvent, merge, timer } from 'rxjs';

export interface GatewayPage {
  readonly url: string;
  /** Posted to the URL. Without them it is only opened. */
  readonly form?: Readonly<Record<string, string>>;
}

/** No event tells that the customer has stopped the page from loading. */
const longestWait = 10_000;

/** Takes this window to a gateway. */
@Injectable({ providedIn: 'root' })
export class GatewayWindow {
  /** Resolves when the page has been left, so that a customer who comes Back can pay, or when it evidently stays. */
  async leaveFor({ url, form: fields }: GatewayPage): Promise<void> {
    const form = Object.assign(document.createElement('form'), { method: 'POST', action: url, hidden: true });
    if (fields) {
      for (const [name, value] of Object.entries(fields)) {
        form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
      }
      document.body.appendChild(form).submit();
    } else {
      location.assign(url);
    }
    await firstValueFrom(merge(fromEvent(window, 'pagehide'), timer(longestWait)));
    form.remove();
  }
}
