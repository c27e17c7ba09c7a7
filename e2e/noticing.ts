import type { Locator, Page } from '@playwright/test';

/** How long a person takes to see something new and to press it, and a little more. */
export const noticedMs = 1000;
/** Two presses this near to each other, in pixels, come down on the same spot. */
const reach = 30;

interface Pressing extends Window {
  /** Latest last. */
  presses?: readonly { readonly control: Element; readonly x: number; readonly y: number }[];
}

type Spot = { readonly x: number; readonly y: number } | undefined;

/** Whether another control than this one was pressed lately, just where this one is now. Notes the press that follows. */
function takesPlace(element: Element, [position, distance]: readonly [Spot, number]): boolean {
  const page = window as Pressing;
  const control = element.closest('a, button, label') ?? element;
  // as the press itself will do
  (element as Element & { scrollIntoViewIfNeeded?: () => void }).scrollIntoViewIfNeeded?.();
  const { left, top, width, height } = element.getBoundingClientRect();
  const [x, y] = [left + (position?.x ?? width / 2), top + (position?.y ?? height / 2)];
  const before = page.presses?.filter((press) => Math.hypot(x - press.x, y - press.y) < distance).at(-1);
  page.presses = [...(page.presses?.slice(-2) ?? []), { control, x, y }];
  return !!before && before.control !== control;
}

const presses = ['click', 'dblclick', 'tap', 'check', 'uncheck', 'setChecked'] as const;
let waits = false;

/**
 * The shops take no press for what has only just come up where the customer has pressed: that would be the second half
 * of a double press. Journeys are quicker than any customer, so from now on their presses wait until a person would have
 * seen what they are for. `page.mouse` and `page.touchscreen` press at once.
 */
export function pressAsPeopleDo(page: Page): void {
  if (waits) return;
  waits = true;
  const locator = Object.getPrototypeOf(page.locator('body')) as Record<(typeof presses)[number], unknown>;
  for (const press of presses) {
    const act = locator[press] as (this: Locator, ...details: unknown[]) => Promise<void>;
    locator[press] = async function (this: Locator, ...details: unknown[]) {
      const position = (details.at(-1) as { position?: Spot } | undefined)?.position;
      if (await this.evaluate(takesPlace, [position, reach] as const)) await this.page().waitForTimeout(noticedMs);
      return act.apply(this, details);
    };
  }
}
