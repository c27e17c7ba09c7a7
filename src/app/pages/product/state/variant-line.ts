import { OptionRecord, ProductRecord } from '../../../core/records/records';
import { productShape } from '../../../core/records/record-shapes';

/**
 * An option as a product of its own, named and pictured after the product that it belongs to. What an order is taxed and
 * delivered by is the product's too, where the option does not say it.
 */
export function variantLine(product: ProductRecord, option: OptionRecord): ProductRecord | undefined {
  const { name, sku, hsn, tax_class_id, shipping, stock_status, assets, parentcategories, image_upload } = product;
  return productShape({
    ...{ sku, hsn, tax_class_id, shipping, stock_status },
    ...option,
    name: [name, option.option].filter(Boolean).join(' - '),
    brand: { name: '' },
    categories: [],
    assets,
    parentcategories,
    image_upload,
  });
}
