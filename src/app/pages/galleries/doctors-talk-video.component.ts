import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { Store } from '../../core/shop/store';
import { GalleryPage } from './gallery-page';

@Component({
  selector: 'app-doct-talk-video',
  imports: [AlertsComponent],
  providers: [GalleryPage],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    @if (store.is('Kestrune')) {
      <h1 class="section-heading text-center">DOCTORS REVIEW ABOUT OUR PRODUCTS</h1>
      <ul class="plain-list">
        @for (item of page.carouselData(); track $index) {
          <li>
            <video
              controls
              playsinline
              preload="metadata"
              [src]="item.image_source"
              [attr.aria-label]="item.image_name"
            >
              {{ item.image_source }}
            </video>
            <p class="mt-2 mb-0 fw-semibold">{{ item.image_name }}</p>
          </li>
        }
      </ul>
    } @else if (store.is('Yestrum') && ownVideo) {
      <h1 class="visually-hidden">Our video</h1>
      <ul class="plain-list">
        <!-- browsers start no video by itself that has its sound on -->
        <li><video class="yestrum_video" controls playsinline autoplay [muted]="true" [src]="ownVideo"></video></li>
      </ul>
    }
  `,
  host: { class: 'container section' },
  styles: `
    @use 'gallery';

    video {
      display: block;
      width: 100%;
      aspect-ratio: 16 / 9;
      border-radius: 0.75rem;
      background: #000;
    }
  `,
})
export default class DoctorsTalkVideoComponent {
  protected readonly page = inject(GalleryPage);
  protected readonly store = inject(Store);
  protected readonly ownVideo = this.store.texts('gallery').video;

  constructor() {
    // once at each entry: the reloaded page finds the mark and takes it away
    if (this.page.toggleMark()) location.reload();
  }
}
