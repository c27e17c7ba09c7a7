import { ChangeDetectionStrategy, Component } from '@angular/core';

/**
 * Says what could not be loaded. It belongs in the `@error` of each `@defer` that a customer would miss: Angular asks for
 * such a chunk only once, so after a lost connection it comes with a reload alone.
 */
@Component({
  selector: 'app-missing-part',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p role="alert"><ng-content /></p>
    <button type="button" class="btn btn-primary" (click)="reload()">Try again</button>
  `,
  styles: `
    :host {
      display: block;
      padding: 0.5rem;
      white-space: normal;
    }
  `,
})
export class MissingPartComponent {
  protected reload(): void {
    location.reload();
  }
}
