import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LoadFailureComponent } from '../../../ui/load-failure.component';
import { MemberPage } from '../member-page';

/** Stands in the place of a member that could not be loaded, or that the directory does not have. */
@Component({
  selector: 'app-member-trouble',
  imports: [LoadFailureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.trouble(); as trouble) {
      <div class="container section">
        <app-load-failure what="This company" [failed]="trouble === 'failed'" (retry)="page.getProductDetails()" />
        @if (trouble === 'unknown') {
          <p class="alert alert-warning" aria-live="polite">We could not find this company.</p>
        }
      </div>
    }
  `,
  styles: '.container { max-width: 44rem; }',
})
export class MemberTroubleComponent {
  protected readonly page = inject(MemberPage);
}
