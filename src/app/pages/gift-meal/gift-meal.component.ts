import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { openPage } from '../../core/navigation/open-page';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';

/** Holds the place of a service that is still to come. */
@Component({
  selector: 'app-gift-meal',
  imports: [PictureComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h1 class="visually-hidden">Gift Meal</h1>
    <a routerLink="/"><app-picture alt="ComingSoon" ratio="8 / 5" [src]="picture" [eager]="true" /></a>
  `,
  host: { class: 'container section d-block' },
  styles: `
    a {
      display: block;
      max-width: 56rem;
      margin-inline: auto;
      overflow: hidden;
      border-radius: 1rem;
    }
  `,
})
export class GiftMealComponent {
  protected readonly picture = inject(Store).picture('assets/images/moribelTazzolo/moribel-comingsoon1.jpg');

  constructor() {
    openPage({ clearSearchTerm: true });
  }
}
