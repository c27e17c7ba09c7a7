/*
 * Checks which picture and which price line a card gets for each product type. Every row is laid
 * over the same basic product, and the expected picture name tells which level of the product won.
 */
import { ProductRecord } from '../../../../core/records/records';
import { cardOf } from './card';

/**
 * Builds the part that products, options and children share: one picture and one raw price.
 */
const goods = (image_source: string, price: number) => ({ assets: [{ image_source }], pricing: { raw: { price } } });
const option = goods('option', 20);

// The fifth row has children at 8 and 9, and the one marked as default wins although it comes
// second.
it.each<[string, Partial<ProductRecord>, string | false | undefined, string]>([
  ['Simple', {}, 'own', 'Price will be provided on Enquiry'],
  ['Variable', { variant: { option_values: [{ ...option, child: [goods('child', 1299.5)] }] } }, 'child', '1299.50'],
  ['Variable', { variant: { option_values: [option, goods('second', 30)] } }, 'option', '20'],
  ['Variable', { variant: { option_values: [{ ...option, child: [] }] } }, 'option', '20'],
  [
    'Variable',
    { variant: { option_values: [{ child: [goods('child', 8), { ...goods('marked', 9), is_default: true }] }] } },
    'marked',
    '9',
  ],
  ['Variable', { variant: { option_values: [{}] } }, undefined, 'Price will be provided on Enquiry'],
  ['Variable', {}, 'own', '10'],
  ['Configurable', {}, false, ''],
])('picture and price line of a %s product (%#)', (product_type, fields, picture, price) => {
  // The row's fields come last, so they override the basic picture and the price of 10.
  const card = cardOf({ id: 1, product_type, ...goods('own', 10), ...fields });
  expect([card.pictured && card.product.assets?.[0].image_source, card.price]).toEqual([picture, price]);
});
