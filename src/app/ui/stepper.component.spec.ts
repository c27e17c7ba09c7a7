/*
 * Types into the stepper through a host that answers as a cart line would, then compares the text
 * in the field with what was reported. The host answers `typing` by changing its quantity, but
 * only records `settled` in `said`. A field that has been settled therefore falls back to the
 * quantity the host still holds.
 */
import { Component, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { StepperComponent } from './stepper.component';

/** A line of goods with a minimum of 2, of which the cart takes 10. */
@Component({
  imports: [StepperComponent],
  template: `
    @if (shown()) {
      <app-stepper
        [typed]="true"
        [value]="quantity()"
        (typing)="type($event)"
        (settled)="said.push($event)"
        (plus)="quantity.set(quantity() + 1)"
      />
    }
  `,
})
class LineComponent {
  readonly shown = signal(true);
  readonly quantity = signal(5);
  said: number[] = [];

  /**
   * 1 is ignored and leaves the line at 5, while 100 sets it to 10.
   */
  type(typed: number): void {
    if (typed >= 2) this.quantity.set(Math.min(typed, 10));
  }
}

describe('typing a quantity', () => {
  let fixture: ComponentFixture<LineComponent>;
  let field: HTMLInputElement;

  // Each text is the whole content of the field, not one more key. Drawing after each lets the
  // stepper compare the answer before the next text comes.
  const type = (...texts: string[]) => {
    for (const text of texts) {
      field.value = text;
      field.dispatchEvent(new Event('input'));
      draw();
    }
  };
  const draw = () => TestBed.tick();

  beforeEach(() => {
    vi.useFakeTimers();
    fixture = TestBed.createComponent(LineComponent);
    draw();
    field = fixture.nativeElement.querySelector('input');
    // Without the focus, `blur()` in `leave` would fire no event.
    field.focus();
  });

  afterEach(() => vi.useRealTimers());

  // At "100" the line already holds 10, so its signal does not change; the stepper's check after
  // drawing, 10 < 100, puts 10 back.
  it.each([
    { typed: ['1', '10', '100'], shows: '10', why: 'the limit acts at once, also when the line already stands at it' },
    { typed: ['१००'], shows: '10', why: 'digits of all keyboards count' },
    { typed: ['1,000'], shows: '10', why: 'a thousand is more than the cart takes' },
    { typed: [''], shows: '', why: 'an emptied field waits for the new quantity' },
    { typed: ['', '1'], shows: '1', why: 'a quantity below the minimum may be the start of a larger one' },
  ])('$typed shows "$shows": $why', ({ typed, shows }) => {
    type(...typed);
    expect(field.value).toBe(shows);
    expect(fixture.componentInstance.said).toEqual([]);
  });

  // The stepper judges a lost focus in a microtask, so one has to pass before drawing.
  const leave = async () => {
    field.blur();
    await Promise.resolve();
    draw();
  };

  it.each([
    { how: 'on Enter', end: () => field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' })) },
    { how: 'when the field is left', end: leave },
  ])('is settled once, $how, and then shows what the line holds', async ({ end }) => {
    type('1', '');
    await end();
    draw();
    await leave();
    expect(fixture.componentInstance.said).toEqual([0]);
    expect(field.value).toBe('5');
  });

  // For the glance the event is sent by hand, so the field remains the active element.
  it.each([
    { how: 'a pause', pause: () => vi.advanceTimersByTime(60_000), shows: '' },
    // the window loses the focus, the document does not
    { how: 'a glance at another tab', pause: () => field.dispatchEvent(new FocusEvent('focusout')), shows: '' },
    { how: 'Back', pause: () => fixture.componentInstance.shown.set(false), shows: '' },
    { how: 'plus', pause: () => fixture.nativeElement.querySelector('button:last-of-type').click(), shows: '6' },
    { how: 'a new quantity from another tab', pause: () => fixture.componentInstance.quantity.set(7), shows: '7' },
  ])('an emptied field is not judged by $how', async ({ pause, shows }) => {
    type('');
    pause();
    draw();
    await Promise.resolve();
    expect(field.value).toBe(shows);
    // Only where a new quantity has replaced the empty draft must leaving report nothing; a draft
    // still empty would settle as 0.
    if (shows) await leave();
    expect(fixture.componentInstance.said).toEqual([]);
  });

  // Less than one piece is rounded up, so 0.5 gives 1, but 0 stays 0.
  it.each([
    ['7x', 7],
    ['-3', 3],
    ['1 0', 10],
    ['1.5', 1],
    ['1,5', 1],
    ['0.5', 1],
    ['٢٫٥', 2],
    ['0', 0],
  ])('takes %s for %d whole pieces, key by key', async (text, pieces) => {
    type(...Array.from(text, (_, end) => text.slice(0, end + 1)));
    expect(field.value).toBe(text);
    await leave();
    expect(fixture.componentInstance.said).toEqual([pieces]);
  });

  it.each(['3-4', '3\u20134', '3/4', '3+4', '3 or 4', '-', 'abc'])(
    'stays at what it was after "%s", which is no number',
    async (text) => {
      // "3" moves the line to 3; at "3-4" the stepper sends the 5 from before the typing, which
      // brings it back.
      type(...Array.from(text, (_, end) => text.slice(0, end + 1)));
      expect(fixture.componentInstance.quantity()).toBe(5);
      await leave();
      expect(field.value).toBe('5');
      expect(fixture.componentInstance.said).toEqual([]);
    },
  );

  it('takes no letters and blanks, which leaves the cursor where it is', () => {
    // `dispatchEvent` returns false for a prevented key, which needs `cancelable`; the filter thus
    // keeps the keys let through.
    const passes = (key: string) => field.dispatchEvent(new KeyboardEvent('keydown', { key, cancelable: true }));
    expect(['x', ' ', '1', '-', '٣', 'Backspace'].filter(passes)).toEqual(['1', '-', '٣', 'Backspace']);
  });

  it('has nothing left to judge once the limit has corrected it', async () => {
    type('100');
    await leave();
    expect(fixture.componentInstance.said).toEqual([]);
    expect(field.value).toBe('10');
  });
});
