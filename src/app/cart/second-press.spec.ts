/*
 * Tests which presses on a control that has taken another's place get through, with real DOM
 * events and a simulated clock. `reached` plays one case: the first press swaps the page's content
 * and raises the shield, and the later presses hit the new control. The table below gives the
 * press times, the time of drawing and the presses that must count.
 */
import { TestBed } from '@angular/core/testing';
import { SecondPress } from './second-press';

const add = '<button class="btn">Add</button>';
/**
 * The tag name matters: the shield knows plus as the last button directly inside `app-stepper`, so
 * the first button is minus.
 */
const stepper = '<app-stepper><button></button><output>1</output><button></button></app-stepper>';
/**
 * The `li` and the equal class make the shield take the new button for the same one in the next
 * row.
 */
const row = '<li><button class="remove"></button></li>';

/**
 * Presses one spot at these times, in milliseconds. The first press has `after` take the place of `before`, which is on
 * screen from `drawnAt` on. Gives the times of the presses that have reached the new control.
 */
function reached(
  before: string,
  after: string,
  control: string,
  times: number[],
  drawnAt: number,
  goesOn = true,
): number[] {
  // Holds the frame callbacks back until the case's time of drawing.
  const frames: (() => void)[] = [];
  vi.stubGlobal('requestAnimationFrame', (frame: () => void) => frames.push(frame));
  vi.spyOn(performance, 'now').mockReturnValue(drawnAt);
  const shield = TestBed.inject(SecondPress);
  document.body.innerHTML = before;
  let target = document.querySelector('button');
  // The whole grid of points around a press finds the current target, so the new control never
  // passes for one that stood there before.
  document.elementFromPoint = () => target;
  const counted: number[] = [];
  let now = 0;
  // The shield's own listener captures on `window` and has remembered this press before the swap
  // happens.
  target?.addEventListener('click', () => {
    document.body.innerHTML = after;
    shield.shield({ goesOn });
    target = document.querySelector(control);
    target?.addEventListener('click', () => counted.push(now));
  });
  for (const time of times) {
    now = time;
    // The shield nests one frame in another; the loop also runs the callback that is queued while
    // it drains.
    if (time >= drawnAt) while (frames.length) frames.shift()?.();
    const pressed = target;
    for (const type of ['pointerdown', 'mousedown', 'click']) {
      // With a `detail` of 0 the press would count as one from the keyboard and pass unshielded.
      const event = new MouseEvent(type, { bubbles: true, cancelable: true, detail: 1, clientX: 9, clientY: 9 });
      // `timeStamp` is read-only on the event, so an own property has to cover it.
      Object.defineProperty(event, 'timeStamp', { value: time });
      pressed?.dispatchEvent(event);
    }
  }
  return counted;
}

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  document.body.innerHTML = '';
});

// In "the next row" the press at 450 comes 430 after drawing and 450 after the press before, so it
// counts. Drawn at 350, it comes only 100 after, less than the reaction time of 150, and is
// ignored.
it.each<[string, string, string, string, times: number[], drawnAt: number, counted: number[], goesOn?: boolean]>([
  ['plus, a triple click', add, stepper, 'button:last-child', [0, 200, 400], 20, []],
  ['plus, once it was seen', add, stepper, 'button:last-child', [0, 200, 400, 600, 800], 20, [600, 800]],
  ['plus, drawn late', add, stepper, 'button:last-child', [0, 200, 800, 1600], 1000, [1600]],
  ['minus, pressed on and on', add, stepper, 'button', [0, 280, 560, 840, 1120], 20, []],
  ['minus, after a pause', add, stepper, 'button', [0, 200, 800], 20, [800]],
  ['minus, in the end', add, stepper, 'button', Array.from({ length: 9 }, (_, at) => at * 300), 20, [2100, 2400]],
  ['the next row, a double click', row, row, 'button', [0, 300], 20, []],
  ['the next row', row, row, 'button', [0, 450], 20, [450]],
  ['the next row, drawn late', row, row, 'button', [0, 450], 350, []],
  ['the next row, where nothing can be put back', row, row, 'button', [0, 1400, 2100], 1200, [2100], false],
  ['plus, outside the cart', add, stepper, 'button:last-child', [0, 280, 560, 840], 20, [], false],
])('%s', (_case, before, after, control, times, drawnAt, counted, goesOn) =>
  expect(reached(before, after, control, times, drawnAt, goesOn)).toEqual(counted),
);
