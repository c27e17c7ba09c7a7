/*
 * Draws a button that opens a menu of strings and reports the picked one to its parent. The open
 * signal decides whether the menu exists at all, so its entries can be focused only after a
 * render. Focus moves into the menu on opening and back to the button on closing by choice, by
 * Escape or by the button itself; a press or a focus change outside the host just closes it. The
 * choice itself is not kept here: the parent hands it back through chosen.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  afterNextRender,
  inject,
  input,
  output,
  signal,
  viewChild,
  viewChildren,
} from '@angular/core';
import { clearWindow } from '../../../../ui/window-edges';

/** The room that an open menu leaves at the window's edge, in pixels. */
const margin = 8;

/** A button with a menu of values. Unlike the browser's own drop-down it has a text and a menu's place of its own. */
@Component({
  selector: 'app-drop-down',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button
      #opener
      type="button"
      class="form-select"
      aria-haspopup="menu"
      [attr.aria-expanded]="open()"
      (click)="open() ? close() : show()"
    >
      {{ label() }}<span class="visually-hidden">: {{ of() }}</span>
    </button>
    @if (open()) {
      <div
        class="choices"
        role="menu"
        [attr.aria-label]="label()"
        [style.left.px]="left()"
        (document:pointerdown)="leave($event.target)"
      >
        @for (choice of choices(); track choice) {
          <button
            #entry
            type="button"
            class="choice"
            role="menuitemradio"
            tabindex="-1"
            [class.active]="choice === chosen()"
            [attr.aria-checked]="choice === chosen()"
            (click)="close(); picked.emit(choice)"
          >
            {{ choice }}
          </button>
        } @empty {
          <span #entry class="choice" role="menuitem" tabindex="-1" aria-disabled="true">{{ prompt() }}</span>
        }
      </div>
    }
  `,
  host: {
    '(keydown)': 'key($event)',
    '(focusout)': 'leave($event.relatedTarget)',
    // Safari gives a pressed button no focus: the menu would be gone before the press counts.
    '(mousedown)': '$event.preventDefault()',
  },
  styles: `
    :host {
      position: relative;
      display: block;
    }
    .form-select {
      min-height: 2.75rem;
      overflow: hidden;
      text-align: start;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    .choices {
      position: absolute;
      z-index: 5;
      top: calc(100% + 0.25rem);
      min-width: 100%;
      max-height: 18rem;
      padding-block: 0.5rem;
      overflow-y: auto;
      border: 1px solid var(--bs-border-color-translucent);
      border-radius: var(--bs-border-radius);
      background: var(--bs-body-bg);
      box-shadow: var(--shop-shadow);
    }
    .choice {
      display: block;
      width: 100%;
      padding: 0.5rem 1rem;
      border: 0;
      background: none;
      color: inherit;
      text-align: inherit;
      white-space: nowrap;
    }
    .choice:is(:hover, :focus) {
      background: var(--bs-tertiary-bg);
    }
    .choice:is(.active, :active) {
      background: var(--shop-accent-soft);
      color: var(--shop-ink);
    }
    .choice:focus-visible {
      outline-offset: -3px;
    }
    @media (max-width: 600px), (pointer: coarse) {
      .choice {
        min-height: 2.75rem;
      }
    }
  `,
})
export class DropDownComponent {
  readonly label = input.required<string>();
  /** What the menu is for: others beside it have the same label. */
  readonly of = input.required<string | undefined>();
  /**
   * Each value is both the text of its entry and its key in the list, so the values should differ.
   * Two equal ones would both be marked when chosen.
   */
  readonly choices = input.required<readonly string[]>();
  readonly chosen = input<string>();
  /** Stands in a menu that has nothing to offer yet. */
  readonly prompt = input('');
  /** The menu opens so many pixels further left, as far as the window has room. */
  readonly shift = input(0);
  /**
   * Fires on every click on an entry, also on the one already chosen. The menu is closed and focus
   * is back on the button before the parent hears of it.
   */
  readonly picked = output<string>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly opener = viewChild.required<ElementRef<HTMLElement>>('opener');
  /**
   * Empty while the menu is closed. With no choices the prompt is the single entry, so that focus
   * still has a place to go.
   */
  private readonly entries = viewChildren<ElementRef<HTMLElement>>('entry');

  protected readonly open = signal(false);
  /**
   * Worked out once at each opening; a window resized while the menu is open does not move it.
   */
  protected readonly left = signal(0);

  protected show(): void {
    // The shift is capped by the room to the left. With a shift of 131, the host at 100 and a
    // clear edge at 0, the room is 100 - 0 - 8 = 92, so left becomes -92. A host closer to the
    // edge than the margin gives negative room and moves the menu to the right.
    this.left.set(-Math.min(this.shift(), this.host.getBoundingClientRect().left - clearWindow().left - margin));
    this.open.set(true);
    // Starts on the chosen value; when it is not among the choices, indexOf gives -1 and the first
    // entry is taken.
    const start = Math.max(this.choices().indexOf(this.chosen() ?? ''), 0);
    // The entries are not in the page until the open menu has been rendered. The injector is
    // passed because a click or key handler runs outside an injection context.
    afterNextRender(() => this.focusOn(start), { injector: this.injector });
  }

  protected close(): void {
    // Focus goes first, while the entry still exists; removing a focused element would drop focus
    // from the component. The focusout this causes points to the opener, which is inside the host,
    // so leave ignores it.
    this.opener().nativeElement.focus();
    this.open.set(false);
  }

  protected leave(goal: EventTarget | null): void {
    // Serves both the pointer press and the focus change. A press on the opener counts as inside,
    // otherwise the menu would close here and the following click would open it again. A null
    // goal, when focus goes nowhere, closes the menu. Focus is not pulled back, since the user has
    // moved on.
    if (!this.host.contains(goal as Node | null)) this.open.set(false);
  }

  protected key(event: KeyboardEvent): void {
    if (event.key === 'Escape' && this.open()) {
      event.preventDefault();
      return this.close();
    }
    // Gives -1 when the key was pressed on the opener, so that ArrowDown then leads to entry 0.
    const at = this.entries().findIndex(({ nativeElement }) => nativeElement === event.target);
    const steps: Partial<Record<string, number>> = { ArrowDown: at + 1, ArrowUp: at - 1 };
    // Home and End count only in an open menu; on a closed one they keep scrolling the page. End
    // is -1, which focusOn reads as the last entry.
    const goal = (this.open() ? { ...steps, Home: 0, End: -1 } : steps)[event.key];
    // Compared with undefined because 0 is a valid goal. Other keys, such as Tab and Enter, keep
    // the browser's own action.
    if (goal === undefined) return;
    event.preventDefault();
    // On a closed menu either arrow just opens it, and show picks the entry to start on.
    if (this.open()) this.focusOn(goal);
    else this.show();
  }

  private focusOn(position: number): void {
    const entries = this.entries();
    // Wraps around at both ends. With 5 entries, position 5 gives 5 % 5 = 0, the first; -1 stays
    // -1, which at() counts from the end, the last.
    entries.at(position % entries.length)?.nativeElement.focus();
  }
}
