import { FormControl, FormRecord } from '@angular/forms';
import { ProductRecord } from '../../core/records/records';
import { forChanges } from '../../ui/form/stored-values';
import { EnquiryField } from './enquiry-fields';

export type Entries = Readonly<Record<string, unknown>>;

export interface EnquiryRow {
  readonly field: EnquiryField;
  readonly control: FormControl<unknown>;
  readonly choices: readonly string[];
}

/** The entries of one enquiry. */
export class EnquiryForm {
  readonly rows: readonly EnquiryRow[];
  readonly group: FormRecord<FormControl<unknown>>;

  /** Of `known` the form takes what it has a field for. */
  constructor(
    fields: readonly EnquiryField[],
    private known: Entries,
    product?: ProductRecord,
  ) {
    this.rows = fields.map((field) => {
      const choices = (product && field.choices?.(product)) ?? [];
      const start = known[field.name] ?? choices.at(0) ?? (field.kind === 'number' ? null : '');
      const rules = forChanges(field.rules ?? [], () => this.known[field.name]);
      return { field, choices, control: new FormControl<unknown>(start, rules) };
    });
    this.group = new FormRecord(Object.fromEntries(this.rows.map(({ field, control }) => [field.name, control])));
  }

  /** What is known of the customer by now goes into the fields that they have left alone. */
  prefill(known: Entries): void {
    this.known = known;
    for (const { field, control } of this.rows)
      if (control.pristine && known[field.name] !== undefined) control.setValue(known[field.name]);
  }

  /** Without the pictures, and without a choice that had nothing to offer. */
  entries(): Entries {
    const sent = this.rows.filter(({ field, choices }) =>
      field.kind === 'choice' ? choices.length : field.kind !== 'picture',
    );
    return Object.fromEntries(sent.map(({ field, control }) => [field.name, control.value]));
  }

  files(): Map<string, File> {
    return new Map(
      this.rows.flatMap(({ field, control: { value } }) =>
        value instanceof File ? [[field.name, value] as const] : [],
      ),
    );
  }
}

/** What an open enquiry dialog shows and does. */
export interface Enquiry {
  readonly heading: string;
  readonly form: EnquiryForm;
  /** Resolves with whether the form was accepted. */
  readonly send: () => Promise<boolean>;
}
