/*
 * Shows the milestones, the lab and the certifications of a company from the shop's `about` texts.
 * The lab section appears only if the texts have one, while the other two headings are always
 * there. Both picture rows share one component and differ in ratio and minimum width.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureRowComponent } from '../../blocks/picture-row.component';

/**
 * Below 576px the milestones stand in at most two columns: a list 320px wide has a minimum of
 * max(136px, 112px) = 136px, so two fit and three do not. The `lab` class sets `--narrowest` on
 * the picture row's host, where that component's own grid reads it.
 */
@Component({
  selector: 'app-dunmerrow-company',
  imports: [PictureRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="section">
      <h2 class="section-heading">Milestones</h2>
      <ol class="plain-list">
        @for (milestone of texts.milestones; track $index) {
          <li>
            <img alt="" width="56" height="56" loading="lazy" [src]="milestone.image" />
            <b class="d-block fs-5 text-primary">{{ milestone.year }}</b>
            {{ milestone.text }}
          </li>
        }
      </ol>
    </section>
    @if (texts.lab; as lab) {
      <section class="section">
        <h2 class="section-heading">Lab</h2>
        <ul>
          @for (item of lab.equipment; track $index) {
            <li>{{ item }}</li>
          }
        </ul>
        @for (paragraph of lab.text; track $index) {
          <p>{{ paragraph }}</p>
        }
        <app-picture-row class="lab" ratio="4 / 3" [pictures]="lab.pictures" />
      </section>
    }
    <section class="section">
      <h2 class="section-heading">Certifications</h2>
      <ul>
        <li>{{ texts.certification }}</li>
      </ul>
      <app-picture-row [pictures]="texts.certificates" />
    </section>
  `,
  host: { class: 'container' },
  styles: `
    @use '../../company-page';

    ol {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(max(50% - 1.5rem, 7rem), 1fr));
      gap: 1.75rem 0;
      text-align: center;

      li {
        padding-inline: 0.5rem;
        line-height: 1.4;
      }
      @media (min-width: 576px) {
        grid-template-columns: repeat(4, 1fr);
      }
      @media (min-width: 992px) {
        grid-template-columns: repeat(6, 1fr);
      }
    }
    .lab {
      --narrowest: 12rem;
    }
  `,
})
export class DunmerrowCompanyComponent {
  /**
   * Read once, so the texts must be there before the block is created.
   */
  protected readonly texts = inject(Store).texts('about');
}
