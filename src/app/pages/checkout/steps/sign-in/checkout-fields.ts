import { Validators } from '@angular/forms';
import { emailPattern } from '../../../../core/typing/email-pattern';
import { company, companyAddress, nameField, taxNumbers } from '../../../../customer/sign-in/registration-fields';
import { SignInRules } from '../../../../customer/sign-in/sign-in-place';

/** What a new customer is asked in checkout, in every shop. A business is asked for no e-mail address. */
export const checkoutFields: SignInRules['fields'] = {
  individual: [
    nameField,
    {
      name: 'email',
      label: 'Email',
      kind: 'email',
      autocomplete: 'email',
      rules: [Validators.required, Validators.pattern(emailPattern), Validators.maxLength(50)],
      messages: {
        required: 'Please enter Email Address.',
        pattern: 'Enter a valid Email',
        maxlength: 'Email should not have more than 50 characters',
      },
    },
  ],
  business: [nameField, company, { ...companyAddress, label: 'Comapany Address' }, ...taxNumbers()],
};
