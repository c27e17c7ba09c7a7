import {
  DestroyRef,
  Directive,
  ElementRef,
  Injector,
  afterNextRender,
  afterRenderEffect,
  booleanAttribute,
  computed,
  inject,
  input,
  model,
} from '@angular/core';
import { takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormGroup, FormResetEvent } from '@angular/forms';
import { switchMap } from 'rxjs';
import { Busy } from '../../core/requests/busy';

/** By form, not by element: a dialog that is closed and opened again draws a new one while the action still runs. */
const sendings = new WeakMap<FormGroup, Busy>();

function sendingOf(form: FormGroup): Busy {
  const sending = sendings.get(form) ?? new Busy();
  sendings.set(form, sending);
  return sending;
}

/**
 * Runs a form's action when it is submitted with every rule kept, once at a time. Otherwise its fields show what is
 * wrong, and the first of them takes the focus. The same happens for errors that the action sets on a control.
 */
@Directive({
  selector: 'form[appSubmit]',
  exportAs: 'appSubmit',
  host: { '(submit)': 'submit()' },
})
export class SubmitDirective {
  private readonly destroyed = inject(DestroyRef);
  private readonly element = inject<ElementRef<HTMLFormElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);

  readonly formGroup = input.required<FormGroup>();
  /** The action. The form is busy until its promise has ended. */
  readonly appSubmit = input.required<() => unknown>();
  /** The action runs whatever the fields' rules say, and decides itself which faults hold it back. */
  readonly judgesItself = input(false, { transform: booleanAttribute });
  /** Whether the fields show their errors: from a refused attempt until the form is sent or reset. */
  readonly marked = model(false);

  private readonly events = toObservable(this.formGroup).pipe(switchMap((form) => form.events));
  /** The form's latest event. A `computed` that reads a control's state must read this too, to be computed anew. */
  readonly changed = toSignal(this.events);
  private readonly sending = computed(() => sendingOf(this.formGroup()));
  readonly busy = computed(() => this.sending().running());

  constructor() {
    this.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof FormResetEvent && event.source === this.formGroup()) this.marked.set(false);
    });
    // not `disabled`, which would take the focus from the button that was just pressed
    afterRenderEffect((onCleanup) => {
      if (!this.busy()) return;
      const buttons = [...this.element.elements].filter((each) => (each as HTMLButtonElement).type === 'submit');
      for (const button of buttons) button.setAttribute('aria-disabled', 'true');
      onCleanup(() => buttons.forEach((button) => button.removeAttribute('aria-disabled')));
    });
  }

  protected async submit(): Promise<void> {
    if (this.busy()) return;
    this.marked.set(true);
    if (this.sendable() || this.judgesItself()) await this.sending().run(async () => await this.appSubmit()());
    // the action may have closed the form's dialog, or reset the form
    if (this.destroyed.destroyed || !this.marked()) return;
    if (this.sendable()) this.marked.set(false);
    else afterNextRender(() => this.focusFirstWrong(), { injector: this.injector });
  }

  private sendable(): boolean {
    return !this.formGroup().invalid && !this.formGroup().pending;
  }

  private focusFirstWrong(): void {
    const wrong = this.element.querySelector<HTMLElement>('[aria-invalid="true"]');
    wrong?.focus({ preventScroll: true });
    // with its label and its messages, and clear of a header that sticks
    wrong?.scrollIntoView({ block: 'center' });
  }
}
