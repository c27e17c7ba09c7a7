/*
 * Shows the shop's testimonials as a strip in a tinted band. The voices are computed from the
 * products of HomePage, so the list is empty until these are there and changes with them.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { SliderOptions } from '../../../../ui/carousel/slider-options';
import { TestimonialsComponent } from '../../../../ui/testimonials/testimonials.component';
import { BandComponent } from '../../blocks/band.component';
import { HomePage } from '../../home-page';
import { shopVoices } from '../../shop-voices';

/** The shop's testimonials, once for every product. */
@Component({
  selector: 'app-pelvandy-testimonials',
  imports: [BandComponent, TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<app-band tinted><app-testimonials look="centred" [voices]="voices()" [strip]="strip" /></app-band>`,
})
export class PelvandyTestimonialsComponent {
  private readonly page = inject(HomePage);
  private readonly group = shopVoices(inject(Store));
  /**
   * Each product adds the whole group: 3 products and a group of 2 voices give 6 entries. The
   * repeats are the same objects, so identity does not tell them apart.
   */
  protected readonly voices = computed(() => this.page.products()?.flatMap(() => this.group) ?? []);
  /**
   * One voice in view up to a width of 600, two from 601.
   */
  protected readonly strip = { ...SliderOptions.ProductSliderConfig6, items: { 0: 1, 601: 2 }, gap: 24 };
}
