import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Replaces a step whose chunk could not be loaded. A browser requests such a file again only after a reload. */
@Component({
  selector: 'app-step-missing',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p>This step could not be loaded. Your cart is kept.</p>
    <button type="button" class="btn btn-primary" (click)="reload()">Try again</button>
  `,
})
export class StepMissingComponent {
  protected reload(): void {
    location.reload();
  }
}
