import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';

@Component({
  selector: 'app-channel-partners',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section>
      <div class="container">
        <h2 class="section-heading text-center">CHANNEL PARTNERS</h2>
        <ul class="plain-list">
          @for (partner of partners; track partner) {
            <li><app-picture ratio="2" [src]="partner.image" [alt]="partner.name" /></li>
          }
        </ul>
      </div>
    </section>
  `,
  styles: `
    section {
      padding-block: clamp(2rem, 5vw, 4rem);
      background: var(--shop-accent-soft);
    }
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
  protected readonly partners = inject(Store).texts('home', { partners: [] }).partners;
}
