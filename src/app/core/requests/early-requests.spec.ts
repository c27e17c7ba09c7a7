import { expectPicture, firstScreenShown } from './early-requests';

describe('the wait for the first screen', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => {
    vi.useRealTimers();
    Reflect.deleteProperty(window, 'pictureComes');
  });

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
