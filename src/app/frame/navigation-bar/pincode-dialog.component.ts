/*
 * Takes a pincode, has `PincodeCheck` judge it and shows the verdict as a line under the field.
 * Submitting the form runs `validatepincode`, which sets `verdict`; the line, its colour and the
 * field's `aria-invalid` follow from that signal. An admitted pincode has been stored by the check
 * already, so the page is reloaded. Whether the dialog is open is kept in `HeaderPanels`.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { HeaderPanels } from '../../core/messages/header-panels';
import { Busy } from '../../core/requests/busy';
import { somethingBad } from '../../core/requests/failure.service';
import { DialogComponent } from '../../ui/dialog/dialog.component';
import { PincodeCheck, PincodeVerdict } from './pincode-check';

/**
 * 'admitted' has no line, because the page reloads instead.
 */
const lines: Partial<Record<PincodeVerdict, string>> = {
  refused: 'Sorry,we do not deliver to this pincode',
  alreadyVerified: 'pincode already verified',
  unknown: somethingBad,
};

/** Asks where the goods are to go. Entry and answer are still there when it is opened again. */
@Component({
  selector: 'app-pincode-dialog',
  imports: [DialogComponent],
  template: `
    <app-dialog
      heading="Verify Pincode"
      width="24rem"
      closeOnBack
      [open]="panels.isOpen('pincode-model')"
      (openChange)="panels.close('pincode-model')"
    >
      <ng-template>
        <form (submit)="$event.preventDefault(); validatepincode()">
          <!-- eslint-disable @angular-eslint/template/no-autofocus -- the dialog is opened to type this -->
          <input
            #field
            autofocus
            class="form-control"
            type="text"
            inputmode="numeric"
            autocomplete="postal-code"
            placeholder="Please Enter Pincode"
            aria-label="Pincode"
            aria-describedby="pincode-verdict"
            [attr.aria-invalid]="verdict() === 'refused'"
            [value]="pincodeinput()"
            (input)="pincodeinput.set(field.value)"
          />
          <p id="pincode-verdict" aria-live="polite" aria-atomic="true" [class.good]="verdict() === 'alreadyVerified'">
            {{ line() }}
          </p>
          <button type="submit" class="btn btn-primary" [attr.aria-disabled]="checking.running()">ACCEPT</button>
        </form>
      </ng-template>
    </app-dialog>
  `,
  styles: `
    form {
      display: grid;
    }
    p {
      min-height: 1.5em;
      margin: 0.5rem 0 0.75rem;
      color: #b02a37;
      font-size: 0.9375rem;
    }
    .good {
      color: #146c43;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PincodeDialogComponent {
  private readonly check = inject(PincodeCheck);
  protected readonly panels = inject(HeaderPanels);

  /**
   * While a check runs the button is marked with `aria-disabled` and not `disabled`, so it keeps
   * the focus, and a second submit still reaches `run`.
   */
  protected readonly checking = new Busy();
  protected readonly pincodeinput = signal('');
  protected readonly verdict = signal<PincodeVerdict | undefined>(undefined);
  /**
   * Before the first check there is no verdict; falling back to 'admitted' finds no line, so the
   * paragraph stays empty.
   */
  protected readonly line = computed(() => lines[this.verdict() ?? 'admitted']);

  protected async validatepincode(): Promise<void> {
    await this.checking.run(async () => {
      // The text goes in as typed, since the check tidies it: ' 560 100 ' is judged as 560100. The
      // previous verdict stays visible until the new one arrives.
      this.verdict.set(await this.check.validatepincode(this.pincodeinput()));
      // every screen starts again with the new pincode
      if (this.verdict() === 'admitted') location.reload();
    });
  }
}
