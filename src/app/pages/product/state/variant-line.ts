import { OptionRecord, ProductRecord } from '../../../core/requests/records';
import { productShape } from '../../../core/requests/record-shapes';

/** An option as a product of its own, named and pictured after the product that it belongs to. */
export function variantLine(product: ProductRecord, option: OptionRecord): ProductRecord | undefined {
  const { name, assets, parentcategories, image_upload } = product;
  return productShape({
    ...option,
    name: [name, option.option].filter(Boolean).join(' - '),
    brand: { name: '' },
    categories: [],
    assets,
    parentcategories,
    image_upload,
  });
}
