/*
 * Puts two small components on the page and uses them as a customer would, through clicks, input
 * events and the document, to pin down how a form's fields, sending and number entry behave
 * together. The first set of tests presses the submit button of a form in a dialog, then reads the
 * messages, the focus and the calls to a mocked action. The second set types into bare inputs and
 * compares the text shown with the value in the control. The enquiry form is drawn anew before
 * each test, those of the second set included.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { DialogComponent } from '../dialog/dialog.component';
import { FieldComponent } from './field.component';
import { NumberDirective } from './number.directive';
import { SubmitDirective } from './submit.directive';
import { TypedDirective } from './typed.directive';

/**
 * The file input has no `formControlName`, so its field gets the control by `[control]`. `pattern`
 * and `minlength` share one text on purpose, to show that a message is not repeated.
 */
@Component({
  imports: [DialogComponent, FieldComponent, ReactiveFormsModule, SubmitDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog heading="Enquiry" closeOnBack [dismissible]="false" [(open)]="open">
      <ng-template>
        <form [formGroup]="form" [appSubmit]="send">
          <app-field label="Chart" hint="2MB" [control]="form.controls.chart" [messages]="{ size: 'Too large.' }">
            <input type="file" id="chart" />
          </app-field>
          <app-field label="Mobile" [messages]="{ required: 'Enter it.', pattern: 'Invalid.', minlength: 'Invalid.' }">
            <input formControlName="mobile" name="mobile" />
          </app-field>
          <app-field label="Message" [messages]="{ required: 'Write one.' }">
            <textarea formControlName="message"></textarea>
          </app-field>
          <div class="dialog-actions"><button type="submit">SUBMIT</button></div>
        </form>
      </ng-template>
    </app-dialog>
  `,
})
class EnquiryComponent {
  readonly open = signal(true);
  /**
   * The group belongs to this component, not to the dialog's template, so it outlives the form
   * element when the dialog closes. `chart` has no rule of its own: only an error set from outside
   * can make it invalid.
   */
  readonly form = new FormGroup({
    chart: new FormControl(''),
    mobile: new FormControl('', [Validators.required, Validators.pattern('[0-9]*'), Validators.minLength(10)]),
    message: new FormControl('', Validators.required),
  });
  /**
   * Without a mocked result it returns undefined, so the form is busy only for a moment. Tests
   * that need a long sending give it a promise.
   */
  readonly send = vi.fn<() => unknown>();
}

let view: ComponentFixture<EnquiryComponent>;
let enquiry: EnquiryComponent;
const find = (selector: string) => document.querySelector(selector) as HTMLElement;
const texts = (selector: string) => [...document.querySelectorAll(selector)].map((each) => each.textContent.trim());
const faults = () => texts('app-field p');
/**
 * Ten digits meet both the pattern and the minimum length, so the form can be sent.
 */
const fill = () => enquiry.form.patchValue({ mobile: '9876543210', message: 'Ten, please.' });

/**
 * What `step` returns is not awaited, so a test can look at the form while its action still runs.
 * The waiting afterwards is needed because marks, messages and focus follow only with a later
 * rendering.
 */
async function after(step: () => unknown): Promise<void> {
  step();
  await replies();
  await view.whenStable();
}
const submit = () => after(() => find('[type=submit]').click());

beforeEach(async () => {
  openShop('Kestrune');
  view = TestBed.createComponent(EnquiryComponent);
  enquiry = view.componentInstance;
  await view.whenStable();
});

it('tells what is wrong from the first attempt on, follows the typing, and forgets it on a reset', async () => {
  expect(texts('label')).toEqual(['Chart', 'Mobile*', 'Message*']);
  expect(faults()).toEqual([]);
  await submit();
  // The chart is valid, so Mobile is the first field marked invalid and takes the focus.
  const mobile = find('[name=mobile]') as HTMLInputElement;
  expect(faults()).toEqual(['Enter it.', 'Write one.']);
  expect(document.activeElement).toBe(mobile);
  expect(mobile.labels?.[0].textContent).toBe('Mobile*');
  // Mobile has no hint, so `aria-describedby` holds a single id and can serve as a selector. A
  // field with both a hint and a fault would list two.
  expect(texts(`#${mobile.getAttribute('aria-describedby')}`)).toEqual(['Enter it.']);

  // "x" breaks the pattern and the minimum length, yet "Invalid." shows once.
  await after(() => enquiry.form.patchValue({ mobile: 'x' }));
  expect(faults()).toEqual(['Invalid.', 'Write one.']);
  await after(() => enquiry.form.reset());
  // Both required fields are empty again and still invalid. The messages go because the reset
  // takes back `marked`.
  expect(faults()).toEqual([]);
  expect(mobile.hasAttribute('aria-invalid')).toBe(false);
  expect(enquiry.send).not.toHaveBeenCalled();
});

it('sends once at a time, and shows the errors that the action sets', async () => {
  let end = (): void => undefined;
  // The promise runs its callback at once, so `end` is already the real resolver when the form is
  // sent.
  enquiry.send.mockReturnValue(new Promise<void>((resolve) => (end = resolve)));
  fill();
  await submit();
  // The button is only `aria-disabled`, so this click still submits. It is the directive's check
  // of `busy` that stops it.
  await submit();
  expect(enquiry.send).toHaveBeenCalledTimes(1);
  expect(find('[type=submit]').getAttribute('aria-disabled')).toBe('true');

  // Set while the action runs, the error makes the group invalid. Once the promise ends, the form
  // therefore stays marked and the focus goes to the chart.
  enquiry.form.controls.chart.setErrors({ size: true });
  await after(end);
  expect(find('[type=submit]').hasAttribute('aria-disabled')).toBe(false);
  expect(faults()).toEqual(['Too large.']);
  expect(document.activeElement).toBe(find('#chart'));
  // The input brought its own id, and the label follows it instead of the generated one.
  expect(find('label').getAttribute('for')).toBe('chart');
});

it('does not send again from a dialog that was closed and opened while the action runs', async () => {
  let end = (): void => undefined;
  enquiry.send.mockReturnValue(new Promise<void>((resolve) => (end = resolve)));
  fill();
  await submit();
  // Closing removes the form element and its directive. The new one finds the same running `Busy`
  // because that is stored by form group.
  await after(() => enquiry.open.set(false));
  await after(() => enquiry.open.set(true));
  await submit();
  expect(enquiry.send).toHaveBeenCalledTimes(1);

  await after(end);
  await submit();
  expect(enquiry.send).toHaveBeenCalledTimes(2);
});

it('shows no errors in a form that its action has emptied', async () => {
  // The reset happens inside the action, so `marked` is already false when `submit` goes on, and
  // it stops before looking for a wrong field.
  enquiry.send.mockImplementation(() => enquiry.form.reset());
  fill();
  await submit();
  expect(enquiry.send).toHaveBeenCalled();
  expect(faults()).toEqual([]);
});

it('stays in a dialog that may not be dismissed, goes with a step back, and returns unmarked', async () => {
  await submit();
  const dialog = find('dialog') as HTMLDialogElement;
  await after(() => dialog.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true })));
  // as a phone's back gesture does
  await after(() => {
    dialog.close();
    dialog.dispatchEvent(new Event('close'));
  });
  // Two faults show that the same marked form is still there, since a form drawn anew would start
  // unmarked.
  expect([dialog.open, faults().length]).toEqual([true, 2]);

  await after(() => window.dispatchEvent(new PopStateEvent('popstate')));
  expect([dialog.open, enquiry.open(), find('form')]).toEqual([false, false, null]);
  await after(() => enquiry.open.set(true));
  // The group is as invalid as before, but a new directive starts with `marked` false.
  expect([texts('label').length, faults()]).toEqual([3, []]);
});

@Component({
  imports: [NumberDirective, ReactiveFormsModule, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <input name="length" appNumber [formControl]="length" />
    <input name="mobile" appTyped="mobile" [formControl]="mobile" />
    <input name="account" appNumber="mobile" [formControl]="account" />
  `,
})
class EntriesComponent {
  /**
   * The type is `unknown` because the directive may put a number, a text or null into the control.
   * The start value is text, which `validate` accepts as well.
   */
  readonly length = new FormControl<unknown>('12');
  readonly mobile = new FormControl('044 2345 6789');
  readonly account = new FormControl<unknown>(null, Validators.pattern('[0-9]{10}'));
}

describe('what is typed', () => {
  let entries: EntriesComponent;
  const field = (name: string) => find(`[name=${name}]`) as HTMLInputElement;
  function type(name: string, text: string): void {
    field(name).value = text;
    field(name).dispatchEvent(new Event('input'));
  }

  beforeEach(async () => {
    const drawn = TestBed.createComponent(EntriesComponent);
    // `field` searches the document, and an input can take the focus only while it is part of it.
    document.body.append(drawn.nativeElement as HTMLElement);
    onTestFinished(() => drawn.destroy());
    entries = drawn.componentInstance;
    await drawn.whenStable();
  });

  // Each row holds what is typed, the control's value and its validity. Text that is no plain
  // number, such as "1,5" or "-3", stays in the control as typed with the error "number", while an
  // empty field is null and valid.
  it.each([
    ['98765 43210', 9876543210, true],
    ['1.5', 1.5, true],
    ['١٫٥', 1.5, true],
    ['', null, true],
    ['1,5', '1,5', false],
    ['-3', '-3', false],
  ])('reads "%s" as %o', (typed, value, valid) => {
    expect(field('length').value).toBe('12');
    type('length', typed);
    expect([entries.length.value, entries.length.valid]).toEqual([value, valid]);
  });

  it('makes no mobile number of a landline', () => {
    type('account', '+91 98765 43210');
    expect([entries.account.value, entries.account.valid]).toEqual([9876543210, true]);
    // As a number it would lose its leading 0 and become 4423456789, ten digits that the pattern
    // accepts. It stays text, so the pattern refuses it.
    type('account', '044 2345 6789');
    expect(entries.account.valid).toBe(false);
  });

  it('reaches the form as it was meant, and stays in the field as it is, while a stored entry keeps its form', () => {
    const mobile = field('mobile');
    mobile.focus();
    type('mobile', '+91 98765 43210');
    expect(entries.mobile.value).toBe('9876543210');
    // The value is the one the field already stands for, so the typed text stays. The next one
    // differs in its last digit and replaces it.
    entries.mobile.setValue('9876543210');
    expect(mobile.value).toBe('+91 98765 43210');
    entries.mobile.setValue('9876543211');
    expect(mobile.value).toBe('9876543211');

    entries.mobile.reset('044 2345 6789');
    // The entry changes first, so the last step shows that typing the stored number again gives
    // back its stored form, blanks included.
    type('mobile', '044 2345 67');
    type('mobile', '044 2345 6789');
    expect(entries.mobile.value).toBe('044 2345 6789');
  });
});
