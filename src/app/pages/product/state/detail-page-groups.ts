/*
 * Describes the product page's fields as a fixed table of six groups. Each row is a tuple of
 * settings that `group` passes through `fieldOf`, and its last cell is the path to the value in
 * the product record, such as `pricing.raw.price`. Position carries meaning: the empty third group
 * keeps "Reviews" at index 3, and adding or removing a group or row shifts those after it.
 */
import { FieldGroup, FieldRow, fieldOf } from '../../../catalogue/product-field-definitions';

/**
 * Each row starts with one of these two ids.
 */
const [a, b] = ['f01A000000K2aQR', 'f01A000000K2bST'];

/**
 * The last cell also decides the type handed to `fieldOf`: the "Category" row ends in
 * `categorynames` and becomes an `array`, while a row ending in `sku` becomes an `object`. Both
 * show flags are true for each group, so leaving a group out of a page means changing this helper.
 */
function group(groupid: string, groupname: string, rows: FieldRow[]): Required<FieldGroup> {
  const fields = rows.map((row) => fieldOf(row, row.at(-1) === 'categorynames' ? 'array' : 'object'));
  return { groupid, groupname, showondetailpage: true, showoneditpage: true, fields };
}

/** Which parts of the page show, their captions, and where in the record their values lie. Blocks read it by position. */
// prettier-ignore
export const detailPageGroups = [
  group('g1', 'Basic Details', [
    [a, 'Title', 'name', 'text', 'text', true, '', true, 1, true, false, 'name', 'name'],
    [b, 'Description', 'short_desc', 'html', 'text', true, '', false, 2, false, true, 'description', 'description.short_desc'],
    [b, 'Price', 'price', 'number', 'number', true, 0, false, 2, false, true, 'pricing', 'pricing.raw.price'],
  ]),
  group('g2', 'Buttons', [
    [a, 'Add to Cart', 'add_to_cart', 'button', 'text', true, '', true, 1, true, false, 'name', 'name'],
    [a, 'View Cart', 'view_cart', 'button', 'text', true, '', true, 1, true, false, 'name', 'name'],
    [b, 'Add to Wishlist', 'add_to_wishlist', 'button', 'text', true, '', false, 2, false, true, 'name', 'name'],
  ]),
  group('g3', 'Buttons', []),
  group('g4', 'Reviews', [
    [a, 'Ratings', 'ratings', 'number', 'number', true, '', true, 1, true, false, 'name', 'name'],
    [b, 'Reviews', 'reviews', 'number', 'number', true, '', false, 2, false, true, 'name', 'name'],
  ]),
  group('g5', 'Product Details', [
    [a, 'Category', 'category', 'text', 'text', true, '', true, 1, true, true, 'categorynames', 'categorynames'],
    [b, 'SKU', 'sku', 'text', 'text', true, 0, false, 2, false, true, 'sku', 'sku'],
    [b, 'Sale Price', 'sale_price', 'number', 'number', true, 0, false, 2, false, true, 'pricing', 'pricing.raw.sale_price'],
    [b, 'Stock Status', 'stock_status', 'text', 'text', true, 0, false, 2, false, true, 'stock_status', 'stock_status'],
  ]),
  group('g6', 'Tabs', [
    [a, 'Question And Answers', 'question_answer', 'html', 'text', true, '', true, 1, true, false, 'description', 'description.short_desc'],
    [a, 'Additional Informations', 'additional_info', 'html', 'text', true, '', true, 1, true, false, 'description', 'description.short_desc'],
    [a, 'Reviews', 'reviews', 'html', 'text', true, '', true, 1, true, false, 'description', 'description.description'],
  ]),
] as const;
