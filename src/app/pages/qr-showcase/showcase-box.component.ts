/*
 * Shows one product's name, its framed videos or, if there are none, its first picture, and then
 * the advice on preparing and storing it where the record has some. The product input drives it
 * all: videos and name are computed from it and worked out again when another record comes in. The
 * small players are inert and a button lies over each; a click hands the video and the name to the
 * page's videoPreview, which opens the large player in the page's dialog. The component therefore
 * needs an ancestor that provides QrShowcasePage.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { MetaDataMapService } from '../../catalogue/metadata-map.service';
import { ProductFieldDefinitions } from '../../catalogue/product-field-definitions';
import { VideoPlayers } from '../../core/navigation/video-players';
import { ProductRecord } from '../../core/records/records';
import { text } from '../../core/records/shapes';
import { CarouselComponent } from '../../ui/carousel/carousel.component';
import { SliderOptions } from '../../ui/carousel/slider-options';
import { MarkupDirective } from '../../ui/markup.directive';
import { PictureComponent } from '../../ui/picture.component';
import { QrShowcasePage } from './qr-showcase-page';

/**
 * Picked by position, second field of the first group: another order in ProductFieldDefinitions
 * would put another value in the heading. It is read once, when the module loads.
 */
const nameField = ProductFieldDefinitions.groups[0].fields[1];

/** One product: its videos or else its picture, how to prepare it, how to keep it. */
@Component({
  selector: 'app-showcase-box',
  imports: [CarouselComponent, MarkupDirective, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <article>
      @if (name()) {
        <h2>{{ name() }}</h2>
      }
      @if (videos().length) {
        <app-carousel arrows="below" [label]="'Videos: ' + name()" [options]="strip">
          @for (video of videos(); track $index) {
            <figure>
              <div class="player">
                <iframe inert title="YouTube video player" loading="lazy" [src]="video.safeLink"></iframe>
                <button
                  type="button"
                  class="plain-button"
                  [attr.aria-label]="video.language ? 'Video in ' + video.language : 'Video ' + ($index + 1)"
                  (click)="page.videoPreview(video, name() || 'Video')"
                ></button>
              </div>
              <figcaption>{{ video.language }}</figcaption>
            </figure>
          }
        </app-carousel>
      } @else {
        <app-picture ratio="16 / 9" [src]="product().assets?.[0]?.image_source" [alt]="product().name" />
      }
      <div class="advice">
        @if (product().description?.['instruction_description']; as steps) {
          <section>
            @if (product().description?.['instruction_title']; as title) {
              <h3>{{ title }}</h3>
            }
            <div [appMarkup]="steps"></div>
          </section>
        }
        @if (product().additional_info?.how_to_store; as keeping) {
          <section>
            <h3>How To Store</h3>
            {{ keeping }}
          </section>
        }
      </div>
    </article>
  `,
  styles: `
    article {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(19rem, 100%), 1fr));
      align-items: start;
      gap: 1rem 1.5rem;
      padding: clamp(1rem, 3vw, 1.75rem);
      border: 1px solid var(--shop-line);
      border-radius: 1rem;
      overflow-wrap: anywhere;
    }
    h2 {
      grid-column: 1 / -1;
      margin: 0;
      font-size: 1.25rem;
      text-transform: uppercase;
    }
    h3 {
      color: var(--shop-accent-text);
      font-size: 1rem;
    }
    figure {
      margin: 0;
    }
    figcaption {
      min-height: 2rem;
      padding-top: 0.5rem;
      font-weight: 600;
      text-align: center;
    }
    .player,
    app-picture {
      position: relative;
      overflow: hidden;
      border-radius: 0.75rem;
    }
    .player {
      aspect-ratio: 16 / 9;
      background: var(--shop-ink);
    }
    .player > * {
      position: absolute;
      inset: 0;
      width: 100%;
      height: 100%;
      outline-offset: -4px;
    }
    .advice {
      display: grid;
      gap: 1rem;
    }
    section {
      padding: 1rem;
      border-radius: 0.75rem;
      background: var(--shop-surface);
    }
  `,
})
export class ShowcaseBoxComponent {
  /**
   * A required input throws when read before it is bound. The computed values below read it when
   * the template asks for them, and by then it is set.
   */
  readonly product = input.required<ProductRecord>();

  private readonly fields = inject(MetaDataMapService);
  private readonly players = inject(VideoPlayers);
  /**
   * Comes from the page component above, so all boxes share one modalVideo and there is at most
   * one large player at a time.
   */
  protected readonly page = inject(QrShowcasePage);

  protected readonly strip = SliderOptions.ProductDetailsMainSliderConfig;
  /**
   * Each framed entry brings the safeLink for the iframe and perhaps a language for the caption.
   * An empty result makes the template fall back to the picture.
   */
  protected readonly videos = computed(() => this.players.framed(this.product().videos));
  /**
   * Empty when the field is switched off or when text() returns null or undefined for the value
   * found. The template then leaves out the h2, and a video opened from this box gets the heading
   * 'Video' in the dialog.
   */
  protected readonly name = computed(() =>
    nameField.visibility ? (text(this.fields.findData(this.product(), nameField.nestedinfo)) ?? '') : '',
  );
}
