/*
 * Runs the overlay's component and its service together under a fake clock, and reads the result
 * from the page. Calls on the service say when work begins and ends; the component answers with a
 * plain cover or a modal dialog. Reading the text can itself move the clock, so the order of the
 * checks matters.
 */
import { TestBed } from '@angular/core/testing';
import { fillBrowserGaps } from '../testing/browser-gaps';
import { LoaderComponent } from './loader.component';
import { LoaderService } from './loader.service';
import { ModalStack } from './modal-stack';

function open() {
  fillBrowserGaps();
  const view = TestBed.createComponent(LoaderComponent);
  const host = view.nativeElement as HTMLElement;
  const cover = () => host.querySelector('div.cover:not([hidden]), dialog[open]');
  /** The overlay's text once a short wait would be over, or nothing while it is away. */
  const shown = () => {
    // Words appear 300 ms after the cover. Without a cover the clock stands still, so a check for
    // "" uses up no time.
    if (cover()) vi.advanceTimersByTime(300);
    view.detectChanges();
    return [...(cover()?.querySelectorAll('h2, h3') ?? [])].map(({ textContent }) => textContent).join(' ');
  };
  shown();
  return { loader: TestBed.inject(LoaderService), shown, cover };
}

/** Work that ends when the test says so. */
function work() {
  let end!: () => void;
  let fail!: (reason: Error) => void;
  // A promise runs its executor at once, so both functions are set before `work` returns.
  const done = new Promise<void>((...settle) => ([end, fail] = settle));
  return { done, end, fail };
}

const loading = 'Loading...';
const paying = `${loading} Please wait, We are processing...`;

describe('the overlay', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  it('stays, with the word of the work that still runs, until the last has ended or failed', async () => {
    const { loader, shown } = open();
    const [first, second] = [work(), work()];
    const [payment, charge] = [loader.cover(first.done, 'Payment'), loader.cover(second.done, 'checkout')];
    expect(shown()).toBe(loading);
    // Nothing called `emitLoading` before, so this must leave both pieces of work covered.
    loader.emitComplete();
    second.fail(new Error('no line'));
    await expect(charge).rejects.toThrow('no line');
    expect(shown()).toBe(paying);
    first.end();
    await payment;
    expect(shown()).toBe('');
  });

  it('waits for a pause in quick presses, and leaves the page with the work that it covers', async () => {
    const { loader, shown } = open();
    const [slow, quick] = [work(), work()];
    // Each call starts the 300 ms anew: due at 300, then 550, then 800. At 750 nothing shows, at
    // 800 the overlay does.
    void loader.cover(slow.done, 'checkout', 300);
    await vi.advanceTimersByTimeAsync(250);
    void loader.cover(quick.done, 'checkout', 300);
    await vi.advanceTimersByTimeAsync(250);
    loader.putOff(300);
    await vi.advanceTimersByTimeAsync(250);
    expect(shown()).toBe('');
    await vi.advanceTimersByTimeAsync(50);
    expect(shown()).toBe(loading);
    loader.uncover();
    expect(shown()).toBe('');
    const next = work();
    const menu = loader.cover(next.done, 'customize');
    // This work was dropped by `uncover`, so its end must not take away the cover of the next one.
    slow.end();
    // Moves no time, but lets the promise callbacks run.
    await vi.advanceTimersByTimeAsync(0);
    expect(shown()).toContain('Yummy');
    next.end();
    await menu;
    expect(shown()).toBe('');
  });

  it('keeps off keys and the presses of a screen reader, and is modal only above a dialog', () => {
    const { loader, cover } = open();
    const pressed = vi.fn();
    const button = document.body.appendChild(document.createElement('button'));
    const press = () => {
      // some screen readers press like a mouse, but not by the place on the screen
      button.dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 1 }));
      button.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
      button.dispatchEvent(new InputEvent('beforeinput', { data: '5', bubbles: true }));
    };
    for (const type of ['click', 'keydown', 'beforeinput']) button.addEventListener(type, pressed);
    loader.emitLoading();
    press();
    expect(pressed).not.toHaveBeenCalled();
    expect(cover()?.tagName).toBe('DIV');
    const dialog = document.body.appendChild(document.createElement('dialog'));
    const close = TestBed.inject(ModalStack).open({ dialog });
    // The change from the plain cover to the dialog happens in an effect, which waits for this
    // tick.
    TestBed.tick();
    expect(cover()?.tagName).toBe('DIALOG');
    loader.emitComplete();
    close();
    press();
    // One for each type of event: the blocking listeners went with the cover.
    expect(pressed).toHaveBeenCalledTimes(3);
    button.remove();
    dialog.remove();
  });

  it('counts no calls that have no work of their own', () => {
    const { loader, shown } = open();
    loader.emitLoading('Payment');
    expect(shown()).toBe(paying);
    // Replaces the first call's entry, so a single `emitComplete` ends both.
    loader.emitLoading();
    expect(shown()).toBe(loading);
    loader.emitComplete();
    expect(shown()).toBe('');
  });
});
