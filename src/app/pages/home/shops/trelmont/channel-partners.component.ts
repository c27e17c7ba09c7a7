/*
 * Shows the pictures of the shop's partners in centred rows under a heading, with the partner's
 * name as the alternative text.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { BandComponent } from '../../blocks/band.component';

/**
 * Six widths of 16.66% make 99.96%, just within one row, provided that padding counts as part of
 * the width. The list's negative margin cancels the items' padding at the outer edges.
 */
@Component({
  selector: 'app-channel-partners',
  imports: [BandComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band heading="CHANNEL PARTNERS" tinted>
      <ul class="plain-list">
        @for (partner of partners; track partner) {
          <li><app-picture ratio="2" [src]="partner.image" [alt]="partner.name" /></li>
        }
      </ul>
    </app-band>
  `,
  styles: `
    ul {
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      margin: -0.375rem;
    }
    li {
      width: 16.66%;
      padding: 0.375rem;
    }
    app-picture {
      border-radius: 0.75rem;
    }
    @media (max-width: 600px) {
      li {
        width: 50%;
      }
    }
  `,
})
export class ChannelPartnersComponent {
  /**
   * With no partners the band and its heading are still drawn.
   */
  protected readonly partners = inject(Store).texts('home', { partners: [] }).partners;
}
