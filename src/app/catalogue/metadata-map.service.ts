import { Injectable } from '@angular/core';
import { FieldDefinition, NestedInfo } from './product-field-definitions';

/** Reads fields of a product by the paths that a field definition gives. */
@Injectable({ providedIn: 'root' })
export class MetaDataMapService {
  /** The value at the path; a price or text that counts as zero reads "Enquiry". */
  findData(record: unknown, nestedinfo: Pick<NestedInfo, 'type' | 'path'>): unknown {
    if (nestedinfo.type !== 'object' && nestedinfo.type !== 'array') return record;
    const names = nestedinfo.path.split('.');
    let value = record;
    for (const [step, name] of names.entries()) {
      if (value === undefined || value === null) return undefined;
      value = (value as Record<string, unknown>)[name];
      if (nestedinfo.type === 'object' && countsAsZero(value)) return step === names.length - 1 ? 'Enquiry' : undefined;
    }
    return value;
  }

  /** The values of all fields of a definition, by group. Not used by the app. */
  datamap(
    definition: FieldDefinition,
    record: unknown,
  ): Record<string, { group_name?: string; fields: Record<string, unknown> }> {
    const groups = definition.groups.map(({ groupid = '', groupname, fields }) => {
      const values = fields.map((field) => [field.fieldname, this.findData(record, field.nestedinfo)] as const);
      return [groupid, { group_name: groupname, fields: Object.fromEntries(values) }] as const;
    });
    return Object.fromEntries(groups);
  }
}

/** 0, false, blank text, text that reads as 0, and lists of nothing or of one such value. */
function countsAsZero(value: unknown): boolean {
  if (Array.isArray(value)) return value.length === 0 || (value.length === 1 && countsAsZero(value[0]));
  return value !== null && ['number', 'boolean', 'string'].includes(typeof value) && Number(value) === 0;
}
