import { ProductRecord } from '../../../../core/requests/records';
import { amountText } from '../../../../core/shop/money';
import { TileProduct } from '../../../../showcase/cards/product-tile.component';

interface Card {
  product: TileProduct;
  pictured: boolean;
  /** Empty where the card has no such line. */
  price: string;
}

/** A product with options shows picture and price of its first choice; a simple one is sold on enquiry. */
export function cardOf(product: ProductRecord): Card {
  if (product.product_type === 'Simple') return { product, pictured: true, price: 'Price will be provided on Enquiry' };
  if (product.product_type !== 'Variable') return { product, pictured: false, price: '' };
  const option = product.variant?.option_values?.at(0);
  const choice = option?.child?.at(0) ?? option;
  return {
    product: choice ? { ...product, assets: choice.assets } : product,
    pictured: true,
    price: amountText(choice?.pricing?.raw?.price),
  };
}
