import { SecondPress } from './second-press';

const add = '<button>Add</button>';
const stepper = '<button aria-label="Less">−</button>';
const row = '<li><button>Delete</button></li>';

/** Lies under the finger. */
const here = (html: string) => html.replace('<button', '<button data-here');
const underFinger = () => document.querySelector('[data-here]') ?? document.body;

type Kind = 'mouse' | 'touch' | 'none';

/** How the pointer tells the nth of some quick presses. */
const detailOf = { mouse: (nth: number) => nth, touch: () => 1, none: () => 0 };

interface Case {
  before: string;
  /** What is there at the second press. */
  after: string | (() => void);
  /** Between the last two presses. */
  meanwhile?: Event;
  /** How much later than the finger the page hears of the last press. */
  lateMs?: number;
}

function fire(type: string, target: Element, at: number, more: object): Event {
  const event = new MouseEvent(type, { bubbles: true, cancelable: true, ...more });
  Object.defineProperties(event, { timeStamp: { value: at }, pointerType: { value: (more as { by: Kind }).by } });
  target.dispatchEvent(event);
  return event;
}

let start = 0;
beforeAll(() => new SecondPress().watch());
// the guard watches all tests, which lie an hour apart
beforeEach(() => void (start += 3_600_000));
afterEach(() => void vi.restoreAllMocks());

/** Presses one spot at these times. Gives the times of the presses that have counted, without the first one. */
function counted({ before, after, meanwhile, lateMs = 0 }: Case, by: Kind, times: readonly number[]): number[] {
  document.body.innerHTML = before;
  document.elementFromPoint = underFinger;
  const draw = typeof after === 'string' ? () => (document.body.innerHTML = after) : after;
  return times.filter((time, index) => {
    const isLast = index === times.length - 1;
    if (isLast && meanwhile) dispatchEvent(meanwhile);
    const at = start + time;
    vi.spyOn(performance, 'now').mockReturnValue(at + (isLast ? lateMs : 0));
    const [target, more] = [underFinger(), { by, detail: detailOf[by](index + 1), clientX: 90 + index, clientY: 90 }];
    // assistive technology and scripts send a click alone
    if (by !== 'none') for (const type of ['pointerdown', 'mousedown']) fire(type, target, at, more);
    const isHeard = !fire('click', target, at, more).defaultPrevented;
    if (!index) draw();
    return index > 0 && isHeard;
  });
}

const minus = { before: here(add), after: here(stepper) };
const change = (words: string) => () => (underFinger().textContent = words);

it.each<[string, Case, Kind, times: readonly number[], counted: readonly number[]]>([
  ['a double tap', minus, 'touch', [0, 200], []],
  ['a second tap after a look', minus, 'touch', [0, 750], [750]],
  ['a second tap that a busy phone hands on late', { ...minus, lateMs: 200 }, 'touch', [0, 800], []],
  ['a tap after scrolling', { ...minus, meanwhile: new Event('pointercancel') }, 'touch', [0, 300], [300]],
  ['a double click', minus, 'mouse', [0, 200], []],
  ['a click without a pointer', minus, 'none', [0, 200], [200]],
  ['an impatient customer', minus, 'touch', [0, 600, 1200, 1800, 2400], []],
  ['the next row', { before: here(row) + row, after: () => underFinger().remove() }, 'touch', [0, 300], []],
  ['a button that stays', { before: here(add), after: () => undefined }, 'touch', [0, 100, 200], [100, 200]],
  ['the same button, drawn anew', { before: here(add), after: here(add) }, 'mouse', [0, 200, 400], [200, 400]],
  ['a button that stands for something else now', { before: here(add), after: change('Pay') }, 'mouse', [0, 200], []],
])('%s', (_case, situation, by, times, expected) => expect(counted(situation, by, times)).toEqual(expected));
