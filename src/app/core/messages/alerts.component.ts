import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  OnInit,
  afterRenderEffect,
  computed,
  inject,
  input,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Alert, AlertService, AlertType, defaultAlertId } from './alert.service';
import { ModalStack } from './modal-stack';

/** An alert with its turn. Each one is a new element, or nobody would notice the same message again. */
type Told = Alert & { readonly turn: number };

const lifetime = 4000;
const fading = 250;
/** How soon a message looks again whether it is still being read. */
const grace = 1000;

/**
 * Shows the latest alert for its `id`. Of several views with the same id only the oldest shows it, so that a screen
 * reader reads it once. Those with the default id lie at the top of the window, above open dialogs.
 */
@Component({
  selector: 'app-alerts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div #place [class.floating]="floating()">
      @for (alert of shown(); track alert.turn) {
        <div
          class="notice"
          [class]="kinds[alert.type ?? 0]"
          [class.fading]="alert.fade"
          [attr.role]="alert.type === AlertType.Error || alert.type === AlertType.Warning ? 'alert' : 'status'"
        >
          <span [innerHTML]="alert.message"></span>
          @if (alert.type === AlertType.Info) {
            <button type="button" (click)="alert.dismissed?.(); remove()">DISMISS</button>
          }
        </div>
      }
    </div>
  `,
  styles: `
    /* a floating message takes no cell in the grid of a page */
    :host {
      display: contents;
    }
    .floating {
      position: fixed;
      z-index: 10500;
      inset: calc(env(safe-area-inset-top) + 0.75rem) env(safe-area-inset-right) auto env(safe-area-inset-left);
      width: min(42rem, 100vw - 1.5rem - env(safe-area-inset-left) - env(safe-area-inset-right));
      margin: 0 auto;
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
      animation: arrive 250ms;
    }
    @keyframes arrive {
      from {
        translate: 0 -0.75rem;
      }
    }
    /* on the page or in a form it has a place of its own, and lies over nothing */
    :not(.floating) > .notice {
      margin-block: 0.5rem;
      box-shadow: none;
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
  private readonly destroyed = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly stack = inject(ModalStack);

  readonly id = input(defaultAlertId);
  /** false: a closed alert goes at once. Not used by the app. */
  readonly fade = input(true);

  protected readonly AlertType = AlertType;
  protected readonly kinds = ['success', 'error', 'info', 'warning'];
  protected readonly floating = computed(() => this.id() === defaultAlertId);
  private readonly alert = signal<Told | undefined>(undefined);
  private readonly isOldest = computed(() => this.alerts.views().find(({ id }) => id() === this.id()) === this);
  /** One at most. */
  protected readonly shown = computed(() => {
    const alert = this.alert();
    return alert && this.isOldest() && (alert.stands?.() ?? true) ? [alert] : [];
  });
  private readonly place = viewChild.required<ElementRef<HTMLElement>>('place');
  private timer?: ReturnType<typeof setTimeout>;
  private turns = 0;
  private pointed = false;

  constructor() {
    // Everything outside the uppermost modal dialog is inert and lies behind it, so the message moves into the dialog.
    const visited = computed(() => (this.floating() && this.shown().length ? this.stack.top() : undefined));
    afterRenderEffect((onCleanup) => {
      const dialog = visited();
      if (!dialog) return;
      const place = this.place().nativeElement;
      let wanted = true;
      // a dialog that is still sliding in would move the message with it
      void Promise.allSettled(dialog.getAnimations().map(({ finished }) => finished)).then(() => {
        if (wanted) dialog.append(place);
      });
      onCleanup(() => {
        wanted = false;
        this.host.append(place);
      });
    });
    // presses go through to what a floating message covers, so it hears of no pointer itself
    const follow = ({ pointerType, clientX, clientY }: PointerEvent) => {
      const notice = pointerType === 'mouse' && this.place().nativeElement.firstElementChild;
      const place = notice ? notice.getBoundingClientRect() : undefined;
      this.pointed =
        !!place && clientX >= place.left && clientX < place.right && clientY >= place.top && clientY < place.bottom;
    };
    addEventListener('pointermove', follow, { passive: true });
    this.destroyed.onDestroy(() => {
      clearTimeout(this.timer);
      removeEventListener('pointermove', follow);
    });
  }

  ngOnInit(): void {
    this.alerts
      .onAlert(this.id())
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe((alert) => untracked(() => this.take(alert)));
    this.destroyed.onDestroy(this.alerts.enlist(this));
  }

  protected remove(): void {
    if (!this.fade()) return this.show(undefined);
    this.alert.update((alert) => alert && { ...alert, fade: true });
    this.after(fading, () => this.show(undefined));
  }

  private take(alert: Alert): void {
    const shown = this.alert();
    if (alert.message) this.show(alert);
    else if (shown?.keepAfterRouteChange) this.alert.set({ ...shown, keepAfterRouteChange: false });
    else this.show(undefined);
  }

  private show(alert: Alert | undefined): void {
    clearTimeout(this.timer);
    this.alert.set(alert && { ...alert, turn: ++this.turns });
    this.pointed = false;
    if (alert?.autoClose) this.after(lifetime, () => this.expire());
  }

  /** Whoever has the pointer or the focus on it may still be reading. */
  private expire(): void {
    const inUse = this.pointed || this.place().nativeElement.contains(document.activeElement);
    if (inUse) this.after(grace, () => this.expire());
    else this.remove();
  }

  private after(milliseconds: number, step: () => void): void {
    clearTimeout(this.timer);
    this.timer = setTimeout(step, milliseconds);
  }
}
