/*
 * Draws a row of accepted payment marks, picked from a table by the shop's title. The table's
 * entries are spread from a few shared logo objects, so one shop can add a caption or hide a logo
 * on narrow screens without changing the others. The chosen list does not change during the
 * component's life.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { PictureName } from '../../../../core/shop/named-pictures';
import { ShopTitle } from '../../../../core/shop/shop-settings';
import { Store } from '../../../../core/shop/store';

interface Logo {
  readonly picture: PictureName;
  readonly name: string;
  readonly caption?: string;
  /**
   * Hides the item by stylesheet up to a viewport width of 767.98px; the element itself stays in
   * the list.
   */
  readonly wideOnly?: boolean;
}

const cards: readonly Logo[] = [
  { picture: 'CommonAsset/visa.jpg', name: 'Visa' },
  { picture: 'CommonAsset/rupay.jpg', name: 'RuPay' },
  { picture: 'CommonAsset/mastercard.jpg', name: 'Mastercard' },
];
const upi: Logo = { picture: 'CommonAsset/upi.jpg', name: 'UPI' };
const banking: Logo = { picture: 'CommonAsset/internet-banking.jpg', name: 'Internet banking' };
/**
 * The caption goes on a copy, so SorrelbyStore's banking logo stays without text.
 */
const all = [...cards, upi, { ...banking, caption: 'NET BANKING' }];

/** The other shops show `cards`. */
const logos: Partial<Record<ShopTitle, readonly Logo[]>> = {
  Vospery: [],
  Harrowind: [],
  Gorvella: [...cards, upi],
  Salvinth: all,
  Kestrune: all,
  'Marvolt Cosmetics': [...cards, { ...upi, wideOnly: true }],
  SorrelbyStore: [...cards, { ...upi, wideOnly: true }, { ...banking, wideOnly: true }],
};

@Component({
  selector: 'app-payment-logos',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (logos.length) {
      <ul aria-label="Accepted here">
        @for (logo of logos; track logo.picture) {
          <li [class.wide-only]="logo.wideOnly">
            <img [src]="store.picture(logo.picture)" [alt]="logo.name" width="88" height="52" loading="lazy" />
            {{ logo.caption }}
          </li>
        }
      </ul>
    }
  `,
  styles: `
    ul {
      display: flex;
      flex-wrap: wrap;
      gap: 0.5rem;
      margin: 0 0 1rem;
      padding: 0;
      list-style: none;
    }
    li {
      color: var(--shop-muted);
      font-size: 0.6875rem;
      text-align: center;
    }
    img {
      display: block;
      object-fit: contain;
    }
    @media (max-width: 767.98px) {
      .wide-only {
        display: none;
      }
    }
  `,
})
export class PaymentLogosComponent {
  protected readonly store = inject(Store);
  /**
   * `??` lets an empty array through, so Vospery keeps `[]` and gets no list element; a test for
   * truthiness of the length would give it the cards.
   */
  protected readonly logos = logos[this.store.title] ?? cards;
}
