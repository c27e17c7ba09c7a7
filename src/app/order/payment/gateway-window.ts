import { Injectable } from '@angular/core';
import { firstValueFrom, fromEvent, merge, timer } from 'rxjs';

export interface GatewayPage {
  readonly url: string;
  /** With these fields it is posted to; else it is opened. */
  readonly form?: Readonly<Record<string, string>>;
}

/** The browser does not tell when the customer has stopped it from leaving. */
const longestWait = 10_000;

/** Takes this window to a gateway. */
@Injectable({ providedIn: 'root' })
export class GatewayWindow {
  /** Ends when the page has been left, so that Back finds it free again, or when it evidently stays. */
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
