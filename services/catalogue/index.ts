import type { ProductRecord } from '../../src/app/core/records.ts';
import type { ShopTitle } from '../../src/app/core/shop-settings.ts';
import type { Catalogue } from './catalogue.ts';

function product(id: number, name: string, price: number): ProductRecord {
  return {
    id, name, sku: `SKU-${id}`, product_type: 'Simple Product', stock_status: 'In Stock',
    brand: { name: 'House' },
    categories: [{ id: 1, categories: 'Gifts' }],
    pricing: { raw: { price, msrp: price, minimumorderquantity: 1, incrementvalue: 1, decrementvalue: 1 } },
    assets: [{ image_source: `http://127.0.0.1:9518/pictures/gift/${id}.svg` }],
  };
}

export function catalogueOf(_title: ShopTitle): Catalogue {
  return {
    categories: [{ id: 1, name: 'Gifts', sort_order: 1, subcategories: [] }],
    products: [product(1, 'Photo mug', 299), product(2, 'Photo frame', 499)],
  };
}
