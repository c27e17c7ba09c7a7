import { TestBed } from '@angular/core/testing';
import { fillBrowserGaps } from '../testing/browser-gaps';
import { LoaderComponent } from './loader.component';
import { LoaderService } from './loader.service';

/** The overlay's text, or nothing while it is away. */
function open() {
  fillBrowserGaps();
  const view = TestBed.createComponent(LoaderComponent);
  const dialog = (view.nativeElement as HTMLElement).querySelector('dialog') as HTMLDialogElement;
  const shown = () => {
    view.detectChanges();
    return dialog.open ? [...dialog.querySelectorAll('h2, h3')].map(({ textContent }) => textContent).join(' ') : '';
  };
  shown();
  return { loader: TestBed.inject(LoaderService), shown };
}

/** Work that ends when the test says so. */
function work() {
  let end!: () => void;
  let fail!: (reason: Error) => void;
  const done = new Promise<void>((...settle) => ([end, fail] = settle));
  return { done, end, fail };
}

const loading = 'Loading...';
const paying = `${loading} Please wait, We are processing...`;

describe('the overlay', () => {
  afterEach(() => vi.useRealTimers());

  it('stays, with the word of the work that still runs, until the last has ended or failed', async () => {
    const { loader, shown } = open();
    const [first, second] = [work(), work()];
    const [payment, charge] = [loader.cover(first.done, 'Payment'), loader.cover(second.done, 'checkout')];
    expect(shown()).toBe(loading);
    loader.emitComplete();
    second.fail(new Error('no line'));
    await expect(charge).rejects.toThrow('no line');
    expect(shown()).toBe(paying);
    first.end();
    await payment;
    expect(shown()).toBe('');
  });

  it('waits for a pause in quick presses, and leaves the page with the work that it covers', async () => {
    vi.useFakeTimers();
    const { loader, shown } = open();
    const [slow, quick] = [work(), work()];
    void loader.cover(slow.done, 'checkout', 300);
    await vi.advanceTimersByTimeAsync(250);
    void loader.cover(quick.done, 'checkout', 300);
    await vi.advanceTimersByTimeAsync(250);
    expect(shown()).toBe('');
    await vi.advanceTimersByTimeAsync(50);
    expect(shown()).toBe(loading);
    loader.uncover();
    expect(shown()).toBe('');
    const next = work();
    const menu = loader.cover(next.done, 'customize');
    slow.end();
    await vi.advanceTimersByTimeAsync(0);
    expect(shown()).toContain('Yummy');
    next.end();
    await menu;
    expect(shown()).toBe('');
  });

  it('counts no calls that have no work of their own', () => {
    const { loader, shown } = open();
    loader.emitLoading('Payment');
    expect(shown()).toBe(paying);
    loader.emitLoading();
    expect(shown()).toBe(loading);
    loader.emitComplete();
    expect(shown()).toBe('');
  });
});
