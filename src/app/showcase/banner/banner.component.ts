/*
 * Shows a shop's home page banner, steered by one layout that is looked up by the shop's title.
 * Slides come from the shop's settings at once, or from a gallery that loads in the background.
 * The slides shown are derived from layout, gallery and window width, and from them follow the
 * frame's ratio and the active position, so a loaded gallery or a resized window updates all of
 * these together. A press on a slide ends in the product listing, with or without a category.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
} from '@angular/core';
import { ListingOpener } from '../../catalogue/listing-opener';
import { BannerPlace } from '../../core/navigation/banner-place';
import { endFirstSlide, firstSlideRatio } from '../../core/navigation/first-slide';
import { LocalService } from '../../core/storage/local.service';
import { Store } from '../../core/shop/store';
import { GallerySlide, StoreGallery, StoreGalleryLoader, storeGallery } from '../../catalogue/store-gallery';
import { CarouselComponent } from '../../ui/carousel/carousel.component';
import { PictureComponent } from '../../ui/picture.component';
import { pictureRatios } from '../../ui/picture-ratios';
import { SliderOptions } from '../../ui/carousel/slider-options';
import { WholePictureComponent } from '../../ui/whole-picture.component';
import { mediaMatches } from '../../ui/window-width';
import { BannerLayout, bannerLayouts } from './banner-layouts';
import { bannerSlides } from './banner-slides';

/** The slides at the top of a home page. */
@Component({
  selector: 'app-banner',
  imports: [CarouselComponent, NgTemplateOutlet, PictureComponent, WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './banner.component.html',
  styleUrl: './banner.component.scss',
  host: {
    '[class]': 'shop',
    '[class.headed]': 'layout.headed',
    '[class.empty]': 'settled() && !slides().length',
    '[style.--banner-ratio]': 'ratio()',
  },
})
export class BannerComponent {
  /** Lines on the slides, for a wide and for a narrow window, by the slide's position. */
  readonly captions = input<readonly { wide: readonly string[]; narrow: readonly string[] }[]>([]);

  private readonly listing = inject(ListingOpener);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);
  private readonly place = inject(BannerPlace);
  private readonly ratios = pictureRatios();

  /**
   * The fields below read this while they are initialised, so it has to stay above them and below
   * the store. A shop that the table does not name gets an empty layout, which means the whole
   * gallery, arrows and no press.
   */
  protected readonly layout: BannerLayout = bannerLayouts[this.store.title] ?? {};
  protected readonly shop = this.store.title.toLowerCase();
  protected readonly narrow = mediaMatches(this.layout.narrowWindows ?? '(max-width: 600px)');
  /**
   * Own pictures need no loading. For the others this turns true when the load has ended, and
   * until then a banner without slides does not get the class `empty`.
   */
  protected readonly settled = signal(this.layout.slides === 'own');
  private readonly gallery = signal<StoreGallery>(storeGallery(undefined));
  private readonly own = this.store.texts('home', { banner: [] }).banner;

  protected readonly slides = computed(() => bannerSlides(this.layout, this.gallery().slides, this.own, this.narrow()));
  /**
   * Kept apart from `ratio` because the constructor's effect stores this value: storing `ratio`
   * would hand the place its own answer back.
   */
  private readonly ownRatio = computed(() => {
    const src = this.slides()[0]?.image_source;
    return this.ratios().get(src ?? '') ?? firstSlideRatio(src);
  });
  /** Width to height of all frames: that of the first slide. The others stand whole inside it. */
  protected readonly ratio = computed(() => this.ownRatio() ?? this.place.ratio(this.narrow()));
  /** The banner's own set, at the pace that the shop owner wants. */
  protected readonly HomePageBannerSlider = computed(() => {
    // A period of 0 or none leaves the usual pace. With 4000 from the gallery, Ostrevy gets an
    // autoplay of 4000, while Moribel keeps the usual one because its layout asks for that.
    const { swapPeriod = 0 } = this.gallery();
    const usual = { ...SliderOptions.HomePageBannerSlider, speed: undefined };
    return swapPeriod > 0 && !this.layout.usualPace ? { ...usual, autoplay: swapPeriod } : usual;
  });
  protected readonly arrowPictures = this.store.is('Hestimor', 'Tovrin')
    ? undefined
    : {
        previous: this.store.picture('assets/images/vendor/previous.png'),
        next: this.store.picture('assets/images/vendor/next.png'),
      };
  /**
   * Marvolt Cosmetics, for one, has arrows in wide windows and none in narrow ones, where dots
   * take over.
   */
  protected readonly arrows = computed(
    () => this.layout.arrows !== false && !(this.narrow() && this.layout.arrowsWhenNarrow === false),
  );
  /** Without arrows nothing else leads from slide to slide but a drag. */
  protected readonly dots = computed(() => !!this.layout.dots || !this.arrows());
  /** The lists for wide and narrow windows may differ in length: the position stays within the one that shows. */
  protected readonly activeIndex = linkedSignal<number, number>({
    source: () => this.slides().length,
    // At position 4 of five slides, a change to a list of three gives min(4, 2) = 2. An empty list
    // gives 0, not -1.
    computation: (length, before) => Math.min(before?.value ?? 0, Math.max(length - 1, 0)),
  });

  constructor() {
    if (this.layout.slides !== 'own') void this.load(inject(StoreGalleryLoader));
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterRenderEffect(() => this.settled() && void endFirstSlide(host.querySelector('img')));
    this.place.follow(host);
    // An unknown ratio is not stored, so it cannot replace one kept earlier for the same kind of
    // window.
    effect(() => {
      const ratio = this.ownRatio();
      if (ratio) this.place.keepRatio(this.narrow(), ratio);
    });
  }

  /**
   * With 'category' a slide needs a category to open anything. The other two values open something
   * for each slide, and a layout without `press` for none.
   */
  protected opens({ category }: GallerySlide): boolean {
    return this.layout.press === 'category' ? !!category : !!this.layout.press;
  }

  protected press({ category }: GallerySlide): void {
    if (this.layout.press === 'all') return void this.listing.openListing();
    this.storage.set('allProducts', 'notall');
    void this.listing.openListing({ category });
  }

  private async load(loader: StoreGalleryLoader): Promise<void> {
    try {
      this.gallery.set(await loader.load());
    } catch (failure) {
      console.warn('The banner has no pictures.', failure);
    }
    // Reached after a failure too, as the catch ends it. Otherwise a banner whose load failed
    // would never count as empty.
    this.settled.set(true);
  }
}
