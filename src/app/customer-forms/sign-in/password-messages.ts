/*
 * Error texts for password fields, keyed by the rule that failed.
 */
import { FieldMessages } from '../../ui/form/field.component';

export const passwordMessages: FieldMessages = {
  required: 'Please enter the password',
  maxlength: 'Password should not be more than 20 characters',
  minlength: 'Password should not be less than 6 characters',
};

/**
 * `required` has to follow the spread, or the shared text would win.
 */
export const newPasswordMessages: FieldMessages = {
  ...passwordMessages,
  required: 'Please set the password for your account',
};
