import { Injectable, Injector, afterNextRender, inject, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { AlertService, briefly } from '../messages/alert.service';
import { HeaderPanels } from '../messages/header-panels';
import { AppService } from './app.service';
import { RequestFailure, failureBody } from './request-failure';

/** Shown where a service gives no reason. */
export const unknownReason = 'Something bad happened. Please try again!';
/** `unknownReason`, as the checkout and the listing word it. */
export const somethingBad = 'Something bad happened; Please try again!';

/** The service's own words, wherever in its refusal it has put them. */
export function reasonOf(failure: unknown): string {
  const body = failureBody(failure);
  return body?.error?.message || body?.message || somethingBad;
}

/** Tells the customer why a request failed. */
@Injectable({ providedIn: 'root' })
export class FailureService {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly injector = inject(Injector);
  private readonly panels = inject(HeaderPanels);
  private readonly router = inject(Router);

  /**
   * The usual error alert; an ended session leads to the sign-in page. Whoever does not know why their work has failed
   * leaves the failure out: then that of the newest reply tells whether the session has ended. A guest has none.
   */
  async show(failure: unknown, otherwise = unknownReason): Promise<void> {
    // a bug of the app, not a failure of a service, belongs into the console too
    if (failure instanceof Error && !(failure instanceof RequestFailure)) console.error(failure);
    const newest = untracked(() => (this.app.userId() ? this.app.lastFailure() : undefined));
    if (!(await this.sessionEnded(failure ?? newest)))
      this.alerts.error(failureBody(failure)?.message || otherwise, briefly);
  }

  /** An error alert whose words may be `somethingBad`, from a caller that does not know the failure. */
  async tell(message: string): Promise<void> {
    if (message === somethingBad) await this.show(undefined, message);
    else this.alerts.error(message, briefly);
  }

  /**
   * For a load that the customer has not asked for. It never leads to the sign-in page, so an ended session is left to the
   * press that finds it, whose message this one would cover.
   */
  tellOfLoad(failure: unknown): void {
    if (failureBody(failure)?.statusCode !== 403) this.alerts.error(reasonOf(failure), briefly);
  }

  /** Resolves with true when the service no longer knows the session: then the sign-in page has opened and says so. */
  async sessionEnded(failure: unknown): Promise<boolean> {
    if (failureBody(failure)?.statusCode !== 403) return false;
    // the header's dialogs outlive a page, and would cover this one
    this.panels.closeAll();
    // replaces the page in the history, because Back would only lead to the same failure
    await this.router.navigateByUrl('/login-new', { replaceUrl: true });
    // the page's alert view listens from its first render on, and there may be no other
    await new Promise<void>((drawn) => afterNextRender(drawn, { injector: this.injector }));
    this.alerts.error('Session Time Out! Please login Again', briefly);
    return true;
  }
}
