import { ValidatorFn, Validators } from '@angular/forms';
import { namesOf } from '../../catalogue/words/names-of';
import { ProductRecord } from '../../core/records/records';
import { emailPattern } from '../../core/typing/email-pattern';
import { TypedKind } from '../../core/typing/meant-by';
import { FieldMessages } from '../../ui/form/field.component';
import { notBlank } from '../../ui/form/not-blank';

/** One row of an enquiry form. */
export interface EnquiryField {
  /** The name under which its entry is sent. */
  readonly name: string;
  readonly label: string;
  /** "fixed" is a text that the customer cannot change. A "number" is sent as one, and as null while it is empty. */
  readonly kind: 'text' | 'email' | 'tel' | 'fixed' | 'number' | 'long text' | 'choice' | 'picture';
  /** What is meant by its text, if not what its kind says. */
  readonly typed?: TypedKind;
  readonly rules?: readonly ValidatorFn[];
  readonly messages?: FieldMessages;
  readonly autocomplete?: string;
  /** The field takes no more characters than these. */
  readonly stopsAt?: number;
  /** What a "choice" offers for the product; the first one is chosen at the start. */
  readonly choices?: (product: ProductRecord) => readonly string[];
}

/** The usual rule for length lets every number pass. */
const atMost =
  (length: number): ValidatorFn =>
  ({ value }) =>
    String(value ?? '').length > length ? { maxlength: true } : null;

export const nameField: EnquiryField = {
  name: 'name',
  label: 'Name',
  kind: 'text',
  autocomplete: 'name',
  rules: [Validators.required, atMost(80)],
  messages: { required: 'Name is required.', maxlength: "Name can't be more than 80 characters long." },
};

/** `tooLong` is the field's name in the message about its length. */
export const emailField = (tooLong = 'Seneder Email'): EnquiryField => ({
  name: 'email',
  label: 'Email',
  kind: 'email',
  autocomplete: 'email',
  stopsAt: 50,
  rules: [Validators.required, atMost(50), Validators.email, Validators.pattern(emailPattern)],
  messages: {
    required: 'Email is required.',
    maxlength: `${tooLong} can't be more than 50 characters long.`,
    email: 'Email must be a valid email address',
    pattern: 'Email must be a valid email address',
  },
});

export const mobilePattern = /^[+]*[(]?[0-9]{10}[)]?[-s./0-9]*$/;

export const mobileField: EnquiryField = {
  name: 'phone_number',
  label: 'Mobile',
  kind: 'tel',
  autocomplete: 'tel-national',
  rules: [Validators.required, atMost(10), Validators.pattern(mobilePattern)],
  messages: {
    required: 'Mobile Number is required.',
    maxlength: "Mobile Number can't be more than 10 characters long.",
    pattern: 'Mobile Number is invalid.',
  },
};

/** Ten digits that begin with 7, 8 or 9. */
export const strictMobileField: EnquiryField = {
  ...mobileField,
  rules: [Validators.required, atMost(10), Validators.pattern(/^[789][0-9]{9}$/)],
};

const fixedField = (name: string, label: string): EnquiryField => ({
  name,
  label,
  kind: 'fixed',
  rules: [Validators.required],
  messages: { required: `${label} is required.` },
});

export const categoryField = fixedField('category', 'Category');
export const productNameField = fixedField('product_name', 'Product Name');

/** `called` is the field's name in its messages. */
export const messageField = (label = 'Message', called = label): EnquiryField => ({
  name: 'message',
  label,
  kind: 'long text',
  rules: [Validators.required, notBlank, atMost(600)],
  messages: { required: `${called} is required.`, maxlength: `${called} can't be more than 600 characters long.` },
});

const numberField = (name: string, label: string): EnquiryField => ({
  name,
  label,
  kind: 'number',
  messages: { number: 'Enter a number.' },
});

export const pictureField = (name: string, label: string): EnquiryField => ({
  name,
  label,
  kind: 'picture',
  messages: {
    type: 'invalid file type.',
    sizezero: 'File size should be greater than zero.',
    sizehigh: 'File size should be less than 2MB.',
  },
});

/** What Tovrin asks of an applicant. */
export const certificateFields = [
  pictureField('certificate_12th', '12th Certificate'),
  pictureField('certificate_ug', 'UG Certificate'),
  pictureField('certificate_higher', 'Higher Education Certificate'),
];

/** What Dunmerrow makes a part to. */
export const chartFields = [
  pictureField('chart', 'Upload Chart'),
  numberField('diameter', 'Diameter'),
  numberField('e_length', 'Length'),
  numberField('quantity', 'Quantity'),
];

/** What Yestrum makes packaging to. */
export const measureFields: readonly EnquiryField[] = [
  numberField('e_length', 'Length(mm)'),
  numberField('thickness', 'Thickness(mm)'),
  numberField('height', 'Height(mm)'),
  numberField('width', 'Width(mm)'),
  numberField('quantity', 'Quantity'),
  { name: 'material', label: 'Material', kind: 'choice', choices: ({ product_material }) => namesOf(product_material) },
  {
    name: 'color',
    label: 'Color',
    kind: 'choice',
    choices: ({ color }) =>
      namesOf(color).flatMap((name) => (/standard/i.test(name) ? ['Black', 'White', 'Green'] : name)),
  },
  { name: 'usage', label: 'Usage', kind: 'choice', choices: () => ['One Time', 'Recycle'] },
];
