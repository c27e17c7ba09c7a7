/*
 * Raises alerts through the service and reads what the view renders, with a fake clock for
 * closing, fading and looking again. `shown` runs change detection before it returns the element,
 * so each reading reflects the current state. Alerts are not replayed, so a view must have been
 * rendered once before one is raised.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AlertService, briefly } from './alert.service';
import { AlertsComponent } from './alerts.component';
import { openShop } from '../testing/shop-under-test';

describe('the alert view', () => {
  let view: ComponentFixture<AlertsComponent>;
  let alerts: AlertService;
  const shown = () => {
    view.detectChanges();
    return view.nativeElement as HTMLElement;
  };

  beforeEach(() => {
    openShop('Kestrune');
    vi.useFakeTimers();
    view = TestBed.createComponent(AlertsComponent);
    alerts = TestBed.inject(AlertService);
    view.detectChanges();
  });
  afterEach(() => vi.useRealTimers());

  it('shows the latest alert alone, as long as its own time runs', () => {
    alerts.error('First', briefly);
    vi.advanceTimersByTime(3000);
    alerts.success('Second', briefly);
    vi.advanceTimersByTime(3000);
    expect(shown().textContent).toContain('Second');
    expect(shown().textContent).not.toContain('First');
    // The second alert began at 3000 ms, expires at 7000 and is gone at 7250 after its fade. The
    // clock now stands at 7300.
    vi.advanceTimersByTime(1300);
    expect(shown().textContent).toBe('');
  });

  it('tells the same failure anew, as an element of its own, which then stays while it fades', () => {
    const notice = () => shown().querySelector('[role=alert]');
    alerts.error('No connection', briefly);
    const first = notice();
    alerts.error('No connection', briefly);
    const second = notice();
    // A new turn makes a new element. Fading keeps the turn, and so the element.
    expect(second).not.toBe(first);
    vi.advanceTimersByTime(4000);
    expect(notice()).toBe(second);
    expect(second?.classList).toContain('fading');
  });

  it('keeps an alert without options, also when the time of the one before it is over', () => {
    alerts.error('First', briefly);
    alerts.error('Lasting');
    vi.advanceTimersByTime(60_000);
    expect(shown().textContent).toBe('Lasting');
  });

  it('stays while the pointer is on it', () => {
    alerts.success('Read me', briefly);
    const notice = shown().querySelector('.notice') as HTMLElement;
    // The notice now spans 100 to 300 across and 10 to 60 down, so 150 is on it and 50 is beside
    // it.
    notice.getBoundingClientRect = () => new DOMRect(100, 10, 200, 50);
    const point = (clientX: number) =>
      window.dispatchEvent(new PointerEvent('pointermove', { pointerType: 'mouse', clientX, clientY: 20 }));
    point(150);
    vi.advanceTimersByTime(30_000);
    expect(shown().textContent).toContain('Read me');
    point(50);
    // While pointed at, the alert is looked at again every 1000 ms. The next look is at 31000 ms,
    // and the fade ends at 31250.
    vi.advanceTimersByTime(1300);
    expect(shown().textContent).toBe('');
  });

  it('speaks once where page and header hold a view each, and keeps an alert over one change of page', async () => {
    const second = TestBed.createComponent(AlertsComponent);
    const texts = () =>
      [view, second].map((each) => {
        each.detectChanges();
        return (each.nativeElement as HTMLElement).textContent;
      });
    second.detectChanges();
    alerts.error('Kept', { keepAfterRouteChange: true });
    const router = TestBed.inject(Router);
    await router.navigateByUrl('/cart');
    // Both views hold the alert, but only the older one shows it. The first navigation merely uses
    // up its `keepAfterRouteChange`.
    expect(texts()).toEqual(['Kept', '']);
    view.destroy();
    // With the older view gone, the second becomes the oldest and shows the alert it has held all
    // along.
    expect(texts()[1]).toBe('Kept');
    await router.navigateByUrl('/');
    expect(texts()[1]).toBe('');
  });

  it('shows markup without what could run', () => {
    // Angular sanitizes what is bound to `innerHTML`: the bold text stays, the handler and the
    // script go.
    alerts.error('<b>No</b><img src="x" onerror="alert(1)"><script>alert(1)</script>');
    expect(shown().querySelector('b')?.textContent).toBe('No');
    expect(shown().innerHTML).not.toMatch(/onerror|script/);
  });

  it('leaves alerts for other views alone', () => {
    alerts.error('Row', { id: 'alert3' });
    expect(shown().textContent).toBe('');
  });
});
