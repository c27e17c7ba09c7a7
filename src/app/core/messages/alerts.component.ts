import { ChangeDetectorRef, Component, DestroyRef, ElementRef, OnInit, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Alert, AlertService, AlertType, defaultAlertId } from './alert.service';

const lifetime = 4000;
const fading = 250;

/**
 * Shows the latest alert addressed to it. Of several views with one id the oldest speaks, so that nobody hears a
 * message twice. Those with the default id lie at the top of the window, above open dialogs.
 */
@Component({
  selector: 'app-alerts',
  template: `
    @if (shown; as alert) {
      <div
        class="notice"
        [class]="kinds[alert.type ?? 0]"
        [class.fading]="alert.fade"
        [attr.role]="alert.type === AlertType.Error || alert.type === AlertType.Warning ? 'alert' : 'status'"
      >
        <span [innerHTML]="alert.message"></span>
        @if (alert.type === AlertType.Info) {
          <button type="button" (click)="remove(alert)">DISMISS</button>
        }
      </div>
    }
  `,
  host: { '[class.floating]': 'floating', '[attr.popover]': 'floating ? "manual" : null' },
  styles: `
    :host {
      display: block;
    }
    :host(.floating) {
      position: fixed;
      z-index: 10500;
      inset: max(0.75rem, env(safe-area-inset-top)) 0 auto;
      width: min(40rem, calc(100vw - 1.5rem));
      margin: 0 auto;
      padding: 0;
      border: 0;
      background: none;
      overflow: visible;
      pointer-events: none;
    }
    .notice {
      padding: 0.875rem 1rem;
      border-left: 10px solid;
      border-radius: 0.5rem;
      color: #343a40;
      box-shadow: 0 0.5rem 1.5rem rgb(0 0 0 / 18%);
      transition: opacity 250ms;
      overflow-wrap: anywhere;
    }
    .fading {
      opacity: 0;
    }
    .success {
      background: #e2f4e7;
      border-color: #2e8b57;
    }
    .error {
      background: #fde7e7;
      border-color: #c62828;
    }
    .warning {
      background: #fff3d6;
      border-color: #d98e04;
    }
    .info {
      width: fit-content;
      margin: auto;
      border: 0;
      background: #343a40;
      color: #fff;
    }
    button {
      pointer-events: auto;
      margin-left: 1rem;
      padding: 0.25rem 0.5rem;
      border: 0;
      background: none;
      color: inherit;
      text-decoration: underline;
    }
  `,
})
export class AlertsComponent implements OnInit {
  private readonly alerts = inject(AlertService);
  private readonly changes = inject(ChangeDetectorRef);
  private readonly destroyed = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly id = input(defaultAlertId);
  readonly fade = input(true);

  protected readonly AlertType = AlertType;
  protected readonly kinds = ['success', 'error', 'info', 'warning'];
  private alert?: Alert;

  protected get shown(): Alert | undefined {
    return this.speaks ? this.alert : undefined;
  }

  protected get floating(): boolean {
    return this.id() === defaultAlertId;
  }

  private get speaks(): boolean {
    return [...this.alerts.views].find(({ id }) => id() === this.id()) === this;
  }

  ngOnInit(): void {
    this.alerts
      .onAlert(this.id())
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe((alert) => this.take(alert));
    this.alerts.views.add(this);
    this.destroyed.onDestroy(() => this.alerts.views.delete(this));
  }

  protected remove(alert: Alert): void {
    if (this.alert !== alert) return;
    if (!this.fade()) return this.show(undefined);
    alert.fade = true;
    this.changes.markForCheck();
    setTimeout(() => this.alert === alert && this.show(undefined), fading);
  }

  private take(alert: Alert): void {
    if (alert.message) {
      const shown = { ...alert };
      this.show(shown);
      this.lift();
      if (alert.autoClose) setTimeout(() => this.remove(shown), lifetime);
    } else if (this.alert?.keepAfterRouteChange) {
      this.alert.keepAfterRouteChange = false;
    } else {
      this.show(undefined);
    }
  }

  /** What is shown last lies on top, so a message must be shown anew to lie above a dialog. */
  private lift(): void {
    if (!this.floating || !this.speaks || !this.host.isConnected || !('showPopover' in this.host)) return;
    if (this.host.matches(':popover-open')) this.host.hidePopover();
    this.host.showPopover();
  }

  private show(alert: Alert | undefined): void {
    this.alert = alert;
    this.changes.markForCheck();
  }
}
