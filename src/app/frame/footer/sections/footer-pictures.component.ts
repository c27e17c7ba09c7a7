/*
 * Draws the given pictures in a wrapping row, each inside an anchor that leads somewhere only if
 * its link passes `webUrl`.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { webUrl } from '../../../core/navigation/safe-url';
import { FooterPicture } from './footer-section';

/** Logos, badges or a map, side by side. */
@Component({
  selector: 'app-footer-pictures',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (picture of pictures(); track $index) {
      <a [attr.href]="webUrl(picture.link)">
        <img loading="lazy" [src]="picture.src" [alt]="picture.alt" [width]="picture.width" [height]="picture.height" />
      </a>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 0.5rem;
    }
    img {
      display: block;
      max-width: 100%;
      border-radius: 0.375rem;
      object-fit: contain;
      object-position: left;
    }
  `,
})
export class FooterPicturesComponent {
  /**
   * Tracked by index in the template, so the same picture may occur twice.
   */
  readonly pictures = input.required<FooterPicture[]>();
  /**
   * Bound through `attr.href`, where null or undefined leaves the attribute out and the anchor is
   * no link.
   */
  protected readonly webUrl = webUrl;
}
