import { TestBed } from '@angular/core/testing';
import { SecondPress } from './second-press';

const add = '<button>Add</button>';
const stepper = '<button aria-label="Less">−</button>';
const row = '<li><button>Delete</button></li>';

/** Lies under the finger. */
const here = (html: string) => html.replace('<button', '<button data-here');
const underFinger = () => document.querySelector('[data-here]') as Element;
/** Lies just below the finger. */
const below = '<button data-below>Cart</button>';

/** The page moves up by one button. */
function moveUp(): void {
  underFinger().remove();
  document.querySelector('[data-below]')?.toggleAttribute('data-here');
}

interface Case {
  before: string;
  after: string | (() => void);
  /** When it is drawn, in milliseconds after the first press. */
  drawnAt?: number;
  /** What happens right before the last press. */
  meanwhile?: Event;
  /** What happens while the finger is down for the last press. */
  held?: () => void;
  detail?: number;
}

/** Presses one spot at these times. Gives the times of the presses that have counted, without the first one. */
async function counted(
  { before, after, drawnAt = 20, meanwhile, held, detail = 1 }: Case,
  times: readonly number[],
): Promise<number[]> {
  document.body.innerHTML = before;
  document.elementFromPoint = (_, y) => (y > 110 && document.querySelector('[data-below]')) || underFinger();
  const reached: number[] = [];
  let now = 0;
  const press = (event: Event) => event.type === 'click' && now && reached.push(now);
  document.addEventListener('click', press);
  const draw = typeof after === 'string' ? () => (document.body.innerHTML = after) : after;
  for (const time of times) {
    await vi.advanceTimersByTimeAsync(time - now);
    now = time;
    if (meanwhile && time === times.at(-1)) window.dispatchEvent(meanwhile);
    const target = underFinger();
    for (const type of ['pointerdown', 'mousedown', 'click']) {
      const event = new MouseEvent(type, { bubbles: true, cancelable: true, detail, clientX: 90, clientY: 90 });
      Object.defineProperty(event, 'timeStamp', { value: performance.now() });
      target.dispatchEvent(event);
      if (type === 'mousedown' && time === times.at(-1)) held?.();
    }
    if (!time) setTimeout(draw, drawnAt);
  }
  document.removeEventListener('click', press);
  return reached;
}

beforeEach(() => {
  vi.useFakeTimers();
  // jsdom lays nothing out
  vi.spyOn(Element.prototype, 'getClientRects').mockImplementation(function (this: Element) {
    return (this.isConnected ? [{}] : []) as unknown as DOMRectList;
  });
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return { left: 0, top: this.hasAttribute('data-here') ? 0 : 40 } as DOMRect;
  });
  TestBed.inject(SecondPress).watch();
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  document.body.innerHTML = '';
});

const minus = { before: here(add), after: here(stepper) };

it.each<[string, Case, times: readonly number[], counted: readonly number[]]>([
  ['a double press', minus, [0, 200], []],
  ['a second press after a look', minus, [0, 900], [900]],
  ['a press too early, and one after a look', minus, [0, 500, 950], [950]],
  ['an impatient customer', minus, [0, 280, 560, 840, 1120], []],
  ['an impatient customer in the end', minus, Array.from({ length: 9 }, (_, at) => at * 300), [2100, 2400]],
  ['a reply that comes late', { ...minus, drawnAt: 5000 }, [0, 5200, 6100], [6100]],
  ['the next row that moves up', { before: here(row) + row, after: here(row) }, [0, 300], []],
  [
    'what stood beside it, on a page that has become shorter',
    { before: here(add) + below, after: moveUp },
    [0, 300],
    [],
  ],
  ['the same button, drawn anew', { before: row + here(row), after: row + here(row) }, [0, 200, 400], [200, 400]],
  ['a button that stays', { before: here(add), after: () => undefined }, [0, 100, 200], [100, 200]],
  [
    'a button that stands for something else now',
    { before: here(add), after: () => (underFinger().textContent = 'Pay') },
    [0, 200],
    [],
  ],
  [
    'a button whose words change under the finger',
    { before: here(add), after: () => undefined, held: () => (underFinger().textContent += '!') },
    [0, 200],
    [200],
  ],
  ['after scrolling', { ...minus, meanwhile: new Event('wheel') }, [0, 300], [300]],
  ['after typing', { ...minus, meanwhile: new Event('keydown') }, [0, 300], [300]],
  ['a click without a pointer', { ...minus, detail: 0 }, [0, 200], [200]],
])('%s', async (_case, situation, times, expected) => expect(await counted(situation, times)).toEqual(expected));
