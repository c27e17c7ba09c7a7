import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';
import { GalleryPage } from './gallery-page';

@Component({
  selector: 'app-sizechart',
  imports: [AlertsComponent, PictureComponent],
  providers: [GalleryPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <h1 class="section-heading text-center">SIZE CHART FOR OUR PRODUCTS</h1>
    @if (page.carouselData().length) {
      <ul class="plain-list">
        @for (item of page.carouselData(); track $index) {
          <li>
            <app-picture
              class="border rounded-3"
              [src]="item.image_source"
              [alt]="item.image_name"
              [eager]="$index < 3"
            />
          </li>
        }
      </ul>
    } @else {
      <app-picture class="img-fluid1" alt="No result" ratio="3 / 2" [src]="noResult" [eager]="true" />
    }
  `,
  host: { class: 'container section' },
  styles: `
    @use 'gallery';

    ul {
      --columns-when-small: 2;
    }
    .img-fluid1 {
      max-width: 20rem;
      margin-inline: auto;
    }
  `,
})
export default class SizeChartComponent {
  protected readonly page = inject(GalleryPage);
  protected readonly noResult = inject(Store).picture('CommonAsset/noresult.jpeg');

  constructor() {
    this.page.toggleMark();
  }
}
