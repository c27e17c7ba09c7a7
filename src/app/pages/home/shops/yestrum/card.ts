import { ProductRecord } from '../../../../core/records/records';
import { openingVariant } from '../../../../cart/variants/opening-goods';
import { amountText, commonForm } from '../../../../core/shop/money';
import { priceOf } from '../../../../core/shop/price';
import { TileProduct } from '../../../../showcase/cards/product-tile.component';

interface Card {
  product: TileProduct;
  pictured: boolean;
  /** Empty where the card has no such line. */
  price: string;
  /** The full price, where that is higher. */
  full?: string;
}

const onEnquiry = 'Price will be provided on Enquiry';

/** A product with options shows picture and price of the choice that its page opens with; a simple one is sold on enquiry. */
export function cardOf(product: ProductRecord): Card {
  if (product.product_type === 'Simple') return { product, pictured: true, price: onEnquiry };
  if (product.product_type !== 'Variable') return { product, pictured: false, price: '' };
  const { assets, pricing } = openingVariant(product, 'Yestrum') ?? product;
  const [price, full] = [priceOf(pricing?.raw), pricing?.raw?.full_price];
  const form = commonForm(price, full);
  return {
    product: { ...product, assets },
    pictured: true,
    price: amountText(price, form) || onEnquiry,
    full: amountText(full, form),
  };
}
