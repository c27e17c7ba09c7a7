/*
 * Shows the large picture, or the chosen video's play button in its place, above a carousel of
 * thumbnails. A press on a thumbnail goes to ProductMedia, and its signals bring the new choice
 * back to the large view and the marked thumbnail. Pictures come first, then the play picture,
 * then the videos. A video's frame is inert, so that the button beside it takes the press.
 */
import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { CarouselComponent } from '../../../../ui/carousel/carousel.component';
import { IconComponent } from '../../../../ui/icon.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { SliderOption } from '../../../../ui/carousel/slider-options';
import { ProductMedia } from '../../state/product-media';
import { LargePictureComponent } from './large-picture.component';

/** The large picture above a strip of pictures and videos. */
@Component({
  selector: 'app-gallery',
  imports: [CarouselComponent, IconComponent, LargePictureComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (inPlaceOfPicture(); as video) {
      <button type="button" class="chosen-video" (click)="media.videoPreview(video)">
        <app-icon name="play" [filled]="true" /> Play the video
      </button>
    } @else {
      <app-large-picture />
    }
    @if (slides()) {
      <app-carousel
        label="Pictures and videos"
        [class.short]="slides() < 3"
        [options]="customOptions"
        [(index)]="firstInView"
      >
        @for (picture of pictures(); track picture.position) {
          <button
            type="button"
            class="thumbnail"
            [attr.aria-label]="'Picture ' + ($index + 1)"
            [attr.aria-current]="picture.position === media.isActive()"
            (click)="media.imagePreview(picture.position)"
          >
            <app-picture [src]="picture.url" />
          </button>
        }
        @if (withPlayPicture()) {
          <button type="button" class="thumbnail" aria-label="Product video" (click)="media.productVideoPreview()">
            <app-picture fit="cover" [src]="playPicture" />
          </button>
        }
        @for (video of media.ImageVideoPreview(); track $index) {
          <div class="thumbnail video">
            <iframe
              inert
              title="YouTube video player"
              loading="lazy"
              allow="accelerometer; clipboard-write; encrypted-media; gyroscope; picture-in-picture"
              allowfullscreen
              [src]="video.safeLink"
            ></iframe>
            <button
              type="button"
              [attr.aria-label]="video.language ? 'Video in ' + video.language : 'Video ' + ($index + 1)"
              (click)="media.videoPreview(video)"
            ></button>
          </div>
        }
      </app-carousel>
    }
  `,
  styleUrls: ['./thumbnail.scss', './gallery.component.scss'],
})
export class GalleryComponent {
  protected readonly media = inject(ProductMedia);
  protected readonly playPicture = inject(Store).picture('assets/images/yarrowin/playimage.jpg');
  /**
   * Three items are in view at once, the same 3 below which the template gives the carousel the
   * class `short`.
   */
  protected readonly customOptions: SliderOption = { items: 3, gap: 10, speed: 300, loop: false };

  /**
   * Goes back to the first slide whenever `subject` changes. In between it can be written, which
   * the carousel's two-way binding needs.
   */
  protected readonly firstInView = linkedSignal({ source: this.media.subject, computation: () => 0 });
  /**
   * A video takes the picture's place only while a video is chosen and the shop's row does not
   * keep the picture. Undefined brings the large picture back, also when there is no video for the
   * main view.
   */
  protected readonly inPlaceOfPicture = computed(() =>
    this.media.video_preview() && !this.media.row().staysBehindVideo ? this.media.mainViewVideo() : undefined,
  );
  /**
   * Positions are given before the filter, because `imagePreview` and `isActive` count in the full
   * list. Of three assets whose second has no address, the third keeps position 2 although it is
   * the second thumbnail. Under 'marked', entries without an address stay.
   */
  protected readonly pictures = computed(() =>
    this.media
      .imageAssets()
      .map(({ image_source }, position) => ({ url: image_source, position }))
      .filter(({ url }) => url || this.media.row().pictures === 'marked'),
  );
  /**
   * Needs both a shop whose row asks for the play picture and a product video to play.
   */
  protected readonly withPlayPicture = computed(() => this.media.row().playPicture && this.media.productViewVideo());
  /**
   * Counts what the carousel will hold, in the same three groups as the template. Zero leaves the
   * carousel out, which 'none' forces whatever the product has. A new kind of slide has to be
   * counted here too.
   */
  protected readonly slides = computed(() =>
    this.media.row().pictures === 'none'
      ? 0
      : this.pictures().length + Number(this.withPlayPicture()) + this.media.ImageVideoPreview().length,
  );
}
