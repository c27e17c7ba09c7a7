/*
 * Raises alerts through `AlertService` and reads what `AlertsComponent` renders for them. Time is
 * faked, so an alert's life can be stepped through without waiting.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { AlertService } from './alert.service';
import { AlertsComponent } from './alerts.component';
import { openShop } from './testing/shop-under-test';

describe('the alert view', () => {
  let view: ComponentFixture<AlertsComponent>;
  let alerts: AlertService;
  // Alerts change state outside the template, so the view is brought up to date before each
  // reading.
  const shown = () => {
    view.detectChanges();
    return view.nativeElement as HTMLElement;
  };

  beforeEach(() => {
    openShop('Kestrune');
    // Must come before any alert is raised, or its timer would run on the real clock and
    // `advanceTimersByTime` would not move it.
    vi.useFakeTimers();
    view = TestBed.createComponent(AlertsComponent);
    alerts = TestBed.inject(AlertService);
    view.detectChanges();
  });
  afterEach(() => vi.useRealTimers());

  // The second alert is 3000 ms old at the first check and 4300 ms at the last. A timer of the
  // first that ends in between must not take it down.
  it('shows the latest alert alone, as long as its own time runs', () => {
    alerts.error('First');
    vi.advanceTimersByTime(3000);
    alerts.success('Second');
    vi.advanceTimersByTime(3000);
    expect(shown().textContent).toContain('Second');
    expect(shown().textContent).not.toContain('First');
    vi.advanceTimersByTime(1300);
    expect(shown().textContent).toBe('');
  });

  // The first `clear` uses up the permission to stay, so the second removes the alert.
  it('keeps an alert over one change of page when it asks for that', () => {
    alerts.info('Kept', { keepAfterRouteChange: true });
    alerts.clear();
    expect(shown().textContent).toContain('Kept');
    alerts.clear();
    expect(shown().textContent).toBe('');
  });

  it('shows markup without what could run', () => {
    alerts.error('<b>No</b><img src="x" onerror="alert(1)"><script>alert(1)</script>');
    expect(shown().querySelector('b')?.textContent).toBe('No');
    expect(shown().innerHTML).not.toMatch(/onerror|script/);
  });

  it('leaves alerts for other views alone', () => {
    alerts.error('Row', { id: 'alert3' });
    expect(shown().textContent).toBe('');
  });
});
