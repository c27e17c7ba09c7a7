import { Injectable, inject, signal } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { Observable, Subject, filter } from 'rxjs';

export enum AlertType {
  Success,
  Error,
  Info,
  Warning,
}

export interface Alert {
  /** The `id` of the alert views that show it. */
  readonly id: string;
  readonly type?: AlertType;
  /** An alert without a message clears the views. */
  readonly message?: string;
  /** Closes by itself after a few seconds. */
  readonly autoClose?: boolean;
  /** Stays through one `clear()`, and so through one change of page. */
  readonly keepAfterRouteChange?: boolean;
  /** Once it is false, the alert has gone. */
  readonly stands?: () => boolean;
  /** The customer has closed it. */
  readonly dismissed?: () => void;
  readonly fade?: boolean;
}

export type AlertOptions = Pick<Partial<Alert>, 'id' | 'autoClose' | 'keepAfterRouteChange' | 'stands' | 'dismissed'>;

export const defaultAlertId = 'default-alert';

/** The options of almost every alert. One that is raised without any stays until the next alert or page. */
export const briefly: AlertOptions = { autoClose: true, keepAfterRouteChange: false };

/** A message is markup; a name in it is not. */
export function nameInMessage(name: string): string {
  return name.replace(/&/g, '&amp;').replace(/</g, '&lt;');
}

/** Carries a message for the customer to the alert views that are open at that moment. */
@Injectable({ providedIn: 'root' })
export class AlertService {
  private readonly alerts = new Subject<Alert>();
  private readonly open = signal<readonly { readonly id: () => string }[]>([]);

  /** The open views, oldest first: a page and its header often hold one each. */
  readonly views = this.open.asReadonly();

  constructor() {
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationStart) this.clear();
    });
  }

  /** Adds a view to `views`. The returned function removes it. */
  enlist(view: { readonly id: () => string }): () => void {
    this.open.update((views) => [...views, view]);
    return () => this.open.update((views) => views.filter((other) => other !== view));
  }

  onAlert(id = defaultAlertId): Observable<Alert> {
    return this.alerts.pipe(filter((alert) => alert.id === id));
  }

  success(message: string, options?: AlertOptions): void {
    this.alert({ ...options, type: AlertType.Success, message });
  }

  error(message: string, options?: AlertOptions): void {
    this.alert({ ...options, type: AlertType.Error, message });
  }

  info(message: string, options?: AlertOptions): void {
    this.alert({ ...options, type: AlertType.Info, message });
  }

  warn(message: string, options?: AlertOptions): void {
    this.alert({ ...options, type: AlertType.Warning, message });
  }

  alert(alert: Partial<Alert>): void {
    this.alerts.next({ ...alert, id: alert.id || defaultAlertId });
  }

  clear(): void {
    this.alert({});
  }
}
