/*
 * Shows Trombey's tagline, text and closing line under a fixed heading, within the shared prose
 * page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProsePageComponent } from '../../../../showcase/prose-page.component';

@Component({
  selector: 'app-trombey-company',
  imports: [ProsePageComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-prose-page heading="WELCOME TO TROMBEY">
      @if (texts) {
        <h2>{{ texts.tagline }}</h2>
        <hr class="my-4" />
        <p>{{ texts.text }}</p>
        <hr class="my-4" />
        <h2>{{ texts.closing }}</h2>
      }
    </app-prose-page>
  `,
})
export class TrombeyCompanyComponent {
  /**
   * The statement may be absent; the template then leaves the heading without any text below it.
   */
  protected readonly texts = inject(Store).texts('about').statement;
}
