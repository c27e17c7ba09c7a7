/*
 * Presents each of Yestrum's firms beside its picture, with a link to its company profile, and
 * closes with infrastructure and quality policy. The first firm has its picture at the left and
 * loads it eagerly; the later ones have it at the right.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { endpoints } from '../../../../core/endpoints/endpoint-table';
import { Store } from '../../../../core/shop/store';
import { BesidePictureComponent } from '../../blocks/beside-picture.component';

@Component({
  selector: 'app-yestrum-company',
  imports: [BesidePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (firm of texts.firms; track $index) {
      <app-beside-picture [image]="firm.image" [right]="!$first" [eager]="$first">
        @for (paragraph of firm.text; track $index) {
          <p>
            @if ($first) {
              <b>{{ firm.name }}</b>
            }
            {{ paragraph }}
          </p>
        }
        <a target="_blank" rel="noopener" [href]="downloads[$index]">Click here to download Company profile</a>
      </app-beside-picture>
    }
    <div class="section">
      <p><b>Infrastructure:</b> {{ texts.infrastructure }}</p>
      <p><b>Quality Policy:</b> {{ texts.qualityPolicy }}</p>
    </div>
  `,
  host: { class: 'container' },
  styles: "@use '../../company-page';",
})
export class YestrumCompanyComponent {
  private readonly store = inject(Store);

  /**
   * `firms` pairs with `downloads` by position, so both must keep the same order and length. In
   * the template the link stands outside the inner loop, where `$index` still counts firms and not
   * paragraphs.
   */
  protected readonly texts = this.store.texts('about');
  /** They lie on the shop's own domain, not on the host of the services. */
  protected readonly downloads = [endpoints.DOWNLOAD_YESTRUM, endpoints.DOWNLOAD_YESTRUM_BRENLOW].map(
    ([port, path]) => `${this.store.identity.DOMAIN_NAME}:${port}${path}`,
  );
}
