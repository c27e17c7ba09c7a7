import { AbstractControl } from '@angular/forms';

/** Told to whoever has typed on while a form was being sent, and finds it still open. */
export const notSavedYet = 'Your latest changes are not saved yet.';

/** To be called when a form is sent. The returned function tells whether it has been changed since. */
export function typingOn(form: AbstractControl): () => boolean {
  const sent = entriesOf(form);
  return () => entriesOf(form).some((entry, place) => entry !== sent[place]);
}

/** Not as one text, in which all files would be alike. */
function entriesOf(control: AbstractControl): unknown[] {
  const { controls } = control as { controls?: Readonly<Record<string, AbstractControl>> };
  return controls ? Object.values(controls).flatMap(entriesOf) : [control.value];
}
