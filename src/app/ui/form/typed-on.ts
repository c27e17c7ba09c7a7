import { AbstractControl } from '@angular/forms';

/** Told to whoever has typed on while a form was being sent, and finds it still open. */
export const notSavedYet = 'Your latest changes are not saved yet.';

/** To be called when a form is sent. The returned function tells whether it has been changed since. */
export function typingOn(form: AbstractControl): () => boolean {
  const text = () => JSON.stringify(form.getRawValue());
  const sent = text();
  return () => text() !== sent;
}
