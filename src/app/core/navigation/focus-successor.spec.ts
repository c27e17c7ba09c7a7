/*
 * Checks when the focus reaches the successor of a removed button: after the wait, at the next
 * key, or not at all if it has gone elsewhere. Three buttons are drawn anew for each test, with
 * the focus on the first, and fake timers stand in for the wait.
 */
import { focusHolder, focusSuccessor } from './focus-successor';

describe('the focus of a control that goes', () => {
  const draw = () => document.body.appendChild(document.createElement('button'));
  let [pressed, next, other]: HTMLElement[] = [];

  beforeEach(() => {
    // a test before this one may have left a successor waiting
    window.dispatchEvent(new Event('keydown'));
    vi.useFakeTimers();
    [pressed, next, other] = [draw(), draw(), draw()];
    pressed.focus();
  });
  afterEach(() => {
    for (const button of [pressed, next, other]) button.remove();
    vi.useRealTimers();
  });

  it('comes to its successor once a screen reader has noticed', () => {
    // Removing the focused button leaves the focus on the body, which counts as lost.
    pressed.remove();
    focusSuccessor(next);
    expect(document.activeElement).toBe(document.body);
    expect(focusHolder()).toBe(next);
    vi.advanceTimersByTime(100);
    expect(document.activeElement).toBe(next);
  });

  it('comes with the next key, which acts there', () => {
    pressed.remove();
    focusSuccessor(next);
    let focused: Element | null = null;
    // The waiting handler captures at the window, so the focus has moved before this listener on
    // the body runs.
    document.body.addEventListener('keydown', () => (focused = document.activeElement), { once: true });
    document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Tab', bubbles: true }));
    expect(focused).toBe(next);
  });

  it('stays where the customer has put it meanwhile', () => {
    pressed.remove();
    focusSuccessor(next);
    other.focus();
    vi.advanceTimersByTime(100);
    expect(document.activeElement).toBe(other);
  });

  it('moves at once from a control that stays', () => {
    // The pressed button is still there with its focus, so nothing has to be waited for.
    focusSuccessor(next);
    expect(document.activeElement).toBe(next);
  });
});
