/*
 * Checks what ends the wait for the first screen, and how long an early reply can be taken. The
 * tests set `pictureComes` on the window, which outlives a test, so it is deleted again after
 * each.
 */
import { expectPicture, firstScreenShown, sendEarly, takeEarly } from './early-requests';

describe('the wait for the first screen', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => {
    vi.useRealTimers();
    Reflect.deleteProperty(window, 'pictureComes');
  });

  // 500 ms have passed before `happen` runs, so the first row's further 500 reach the limit of
  // 1000.
  it.each<[string, () => unknown]>([
    ['after a second', () => vi.advanceTimersByTime(500)],
    ['at a press', () => document.body.dispatchEvent(new Event('pointerdown'))],
    ['at a key', () => document.body.dispatchEvent(new Event('keydown'))],
  ])('for a picture that never comes ends %s', async (_, happen) => {
    const ended = vi.fn();
    expectPicture(Promise.resolve(true));
    void firstScreenShown()?.then(ended);
    await vi.advanceTimersByTimeAsync(500);
    expect(ended).not.toHaveBeenCalled();
    happen();
    await vi.advanceTimersByTimeAsync(0);
    expect(ended).toHaveBeenCalled();
  });
});

it('gives an early reply to all who ask while the first screen is drawn, and to nobody later', async () => {
  vi.stubGlobal('fetch', () => Promise.resolve(new Response('today')));
  let drawn: (comes: boolean) => void = () => undefined;
  expectPicture(new Promise((resolve) => (drawn = resolve)));
  const shown = firstScreenShown();
  void sendEarly('/message', '{}');
  const ask = () => takeEarly('/message', '{}')?.then((reply) => reply.text());
  // A response body can be read only once; both reads work because each caller gets a clone.
  expect([await ask(), await ask()]).toEqual(['today', 'today']);

  // No picture comes, so the wait ends and the requests taken meanwhile are forgotten.
  drawn(false);
  await shown;
  expect(ask()).toBeUndefined();
  vi.unstubAllGlobals();
  Reflect.deleteProperty(window, 'pictureComes');
});
