import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';

/** The association's picture above each of its members. */
@Component({
  selector: 'app-member-band',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-picture alt="" ratio="20 / 7" fit="cover" [src]="picture" [eager]="true" />',
  styles: `
    :host {
      display: block;
      background-color: var(--shop-accent);
      background-image: linear-gradient(
        100deg in oklab,
        var(--shop-accent-active),
        var(--shop-accent),
        var(--shop-accent-soft)
      );
    }
    app-picture {
      --picture-background: none;
      max-width: 40rem;
      margin-left: auto;
    }
    @media (min-width: 600.02px) {
      app-picture {
        mask-image: linear-gradient(to right, transparent, #000 40%);
      }
    }
  `,
})
export class BandComponent {
  protected readonly picture = inject(Store).picture('assets/images/n1.png');
}
