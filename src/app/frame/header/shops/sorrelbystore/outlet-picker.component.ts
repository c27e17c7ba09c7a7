import { ChangeDetectionStrategy, Component } from '@angular/core';

/** It shows the choice and does nothing else: nothing is stored or sent. */
@Component({
  selector: 'app-outlet-picker',
  template: `
    <select class="form-select" aria-label="Outlet">
      <option value="">Outlet</option>
      @for (country of countryList; track country) {
        <option [value]="country">{{ country }}</option>
      }
    </select>
  `,
  styles: `
    select {
      width: auto;
      min-height: 2.75rem;
      margin-left: 0.5rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class OutletPickerComponent {
  protected readonly countryList = ['India', 'Malaysia', 'Japan'];
}
