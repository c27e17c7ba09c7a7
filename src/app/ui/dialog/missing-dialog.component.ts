import { ChangeDetectionStrategy, Component, effect, inject, input, output, untracked } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';

/** In the `@error` of a `@defer` around a dialog: whoever wants to open it hears that it could not be loaded. */
@Component({
  selector: 'app-missing-dialog',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '',
})
export class MissingDialogComponent {
  private readonly alerts = inject(AlertService);

  readonly what = input.required<string>();
  readonly wanted = input.required<boolean>();
  /** The opener can close it, so that the next press is told too. */
  readonly told = output();

  constructor() {
    effect(() => {
      if (!this.wanted()) return;
      untracked(() => {
        this.alerts.error(
          `${this.what()} could not be loaded. Please check your connection and reload the page.`,
          briefly,
        );
        this.told.emit();
      });
    });
  }
}
