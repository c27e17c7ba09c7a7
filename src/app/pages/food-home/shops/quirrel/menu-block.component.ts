import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../../core/shop/store';
import { TextAndPictureComponent } from '../../blocks/text-and-picture.component';

@Component({
  selector: 'app-menu-block',
  imports: [RouterLink, TextAndPictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-text-and-picture heading="See Our Menu" [text]="texts.menuLine" [image]="texts.menuPicture">
      <a class="btn btn-primary px-5" routerLink="/product-listing" [queryParams]="{ menutype: '/menu' }">Menu</a>
    </app-text-and-picture>
  `,
})
export class MenuBlockComponent {
  protected readonly texts = inject(Store).texts('home');
}
