import { ProductLayout } from '../../product-layout';

export const blocks: ProductLayout = {
  below: [],
};
