import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { TestimonialsComponent } from '../../../ui/testimonials/testimonials.component';
import { HomePage } from '../home-page';
import { shopVoices } from '../shop-voices';
import { voicesPerProduct } from '../voices-per-product';
import { BandComponent } from './band.component';

/** The shop's testimonials, once for every product and with its stars. */
@Component({
  selector: 'app-happy-customers',
  imports: [BandComponent, TestimonialsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band heading="OUR HAPPY CUSTOMERS" [tinted]="tinted">
      <app-testimonials look="beside" [voices]="voices()" />
    </app-band>
  `,
})
export class HappyCustomersComponent {
  private readonly page = inject(HomePage);
  private readonly store = inject(Store);
  private readonly group = shopVoices(this.store);
  protected readonly voices = computed(() => voicesPerProduct(this.group, this.page.products()));
  /** Harrowind's band above it is tinted already. */
  protected readonly tinted = !this.store.is('Harrowind');
}
