export interface NestedInfo {
  /** Not used by the app. */
  name: string;
  /** "object" reads a value, "array" a list; any other kind gives the record itself. */
  type: string;
  /** Not used by the app. */
  level: number;
  /** Member names joined with ".". */
  path: string;
}

/** Not used by the app. */
interface FieldDetails {
  id: string;
  fieldname: string;
  fieldtype: string;
  attributes: { datatype: string; length: number };
  standard: boolean;
  primary: boolean;
  required: boolean;
  readonly: boolean;
  nested: boolean;
  defaultvalue: string | number;
  sequence: number;
  groupfieldsattributes: {
    hidden: boolean;
    islink: boolean;
    linkfield: string;
    linkrelativeurl: string;
    object: string;
    recordtypeexist: string;
  };
}

/** How one field of a product is named, shown and found in its record. */
export interface FieldRecord extends FieldDetails {
  labelname: string;
  visibility: boolean;
  nestedinfo: NestedInfo;
}

export interface FieldGroup {
  groupid?: string;
  groupname?: string;
  showondetailpage?: boolean;
  /** Not used by the app. */
  showoneditpage?: boolean;
  fields: FieldRecord[];
}

export interface FieldDefinition {
  groups: FieldGroup[];
}

export type FieldRow = [
  id: string,
  label: string,
  field: string,
  kind: string,
  datatype: string,
  visible: boolean,
  fallback: string | number,
  primary: boolean,
  sequence: number,
  required: boolean,
  nested: boolean,
  member: string,
  path: string,
];

/** Lists read these by position: the second entry gives a product's name, the fourth its price. */
// prettier-ignore
const rows: FieldRow[] = [
  ['field-000000001', 'Icon', 'icon', 'image', 'image', true, '', true, 1, true, false, 'name', 'name'],
  ['field-000000001', 'Product name', 'name', 'string', 'text', true, '', true, 1, true, false, 'name', 'name'],
  ['field-000000002', 'Description', 'short_desc', 'html', 'text', true, '', false, 2, false, true, 'description', 'description.short_desc'],
  ['field-000000002', 'Price', 'price', 'number', 'number', true, 0, false, 2, false, true, 'pricing', 'pricing.raw.price'],
  ['field-000000002', 'add', 'add to cart', 'button', 'button', false, 0, false, 2, false, true, 'add', ''],
  ['field-000000002', 'Price Range', 'price_range', 'number', 'number', true, 0, false, 2, false, true, 'pricing', 'pricing.raw.price_range'],
];

export const ProductFieldDefinitions: FieldDefinition = { groups: [{ fields: rows.map((row) => fieldOf(row)) }] };

/** Spells out one row of a table of fields. */
export function fieldOf(row: FieldRow, type: 'object' | 'array' = 'object'): FieldRecord {
  const [id, labelname, fieldname, fieldtype, datatype, visibility, defaultvalue, ...rest] = row;
  const [primary, sequence, required, nested, name, path] = rest;
  return {
    id,
    labelname,
    fieldname,
    fieldtype,
    visibility,
    defaultvalue,
    primary,
    sequence,
    required,
    nested,
    attributes: { datatype, length: 20 },
    standard: true,
    readonly: false,
    groupfieldsattributes: {
      hidden: false,
      islink: false,
      linkfield: '',
      linkrelativeurl: '',
      object: '',
      recordtypeexist: 'false',
    },
    nestedinfo: { name, type, level: 1, path },
  };
}
