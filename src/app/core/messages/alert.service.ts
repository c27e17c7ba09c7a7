import { Injectable, inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { Observable, Subject, filter } from 'rxjs';

export enum AlertType {
  Success,
  Error,
  Info,
  Warning,
}

export interface Alert {
  /** The views that it is addressed to. */
  id: string;
  type?: AlertType;
  /** An alert without a message clears the views. */
  message?: string;
  /** Leaves by itself after a few seconds. */
  autoClose?: boolean;
  /** Outlives one clear order, so one change of page. */
  keepAfterRouteChange?: boolean;
  fade?: boolean;
}

export type AlertOptions = Pick<Partial<Alert>, 'id' | 'autoClose' | 'keepAfterRouteChange'>;

export const defaultAlertId = 'default-alert';

const usual: AlertOptions = { autoClose: true, keepAfterRouteChange: false };

/** Carries a message for the customer to the alert views that are open at that moment. */
@Injectable({ providedIn: 'root' })
export class AlertService {
  private readonly alerts = new Subject<Alert>();

  /** The open views, oldest first: a page and its header often hold one each. */
  readonly views = new Set<{ id: () => string }>();

  constructor() {
    inject(Router).events.subscribe((event) => {
      if (event instanceof NavigationStart) this.clear();
    });
  }

  onAlert(id = defaultAlertId): Observable<Alert> {
    return this.alerts.pipe(filter((alert) => alert.id === id));
  }

  success(message: string, options: AlertOptions = usual): void {
    this.alert({ ...options, type: AlertType.Success, message });
  }

  error(message: string, options: AlertOptions = usual): void {
    this.alert({ ...options, type: AlertType.Error, message });
  }

  info(message: string, options: AlertOptions = usual): void {
    this.alert({ ...options, type: AlertType.Info, message });
  }

  warn(message: string, options: AlertOptions = usual): void {
    this.alert({ ...options, type: AlertType.Warning, message });
  }

  alert(alert: Partial<Alert>): void {
    this.alerts.next({ ...alert, id: alert.id || defaultAlertId });
  }

  clear(): void {
    this.alert({});
  }
}
