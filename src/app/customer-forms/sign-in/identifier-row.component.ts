/*
 * Shows a value in a read-only input outside any form control, with a button that hands over to
 * Identification.startOver. The input keeps `autocomplete="username"`, so that password managers
 * can tie a password on the same panel to this account.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Identification } from '../../customer/sign-in/identification';
import { FieldComponent } from '../../ui/form/field.component';

/** What the guest has given on an earlier panel, with the way back to the start. */
@Component({
  selector: 'app-identifier-row',
  imports: [FieldComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-field [label]="label()" [required]="true">
      <div class="inset">
        <input class="form-control text-truncate" type="text" readonly autocomplete="username" [value]="value()" />
        <button type="button" class="btn btn-link" (click)="identification.startOver()">Change?</button>
      </div>
    </app-field>
  `,
  styles: `
    @use '../fields/inset-button';

    :host {
      --inset-width: 6.25rem;
      display: block;
    }
  `,
})
export class IdentifierRowComponent {
  protected readonly identification = inject(Identification);

  readonly label = input('Email/Mobile No');
  /**
   * Passed in by the panel; nothing typed here can change it.
   */
  readonly value = input.required<string>();
}
