import { Injectable } from '@angular/core';
import { whenCustomerGoes } from '../core/storage/when-customer-goes';

interface Draft {
  readonly about: readonly unknown[];
  readonly form: unknown;
}

/**
 * The forms that customers have begun to fill in. What was typed outlives the dialog, the page and a visit to the sign-in
 * page, until it has been sent or the customer has gone.
 */
@Injectable({ providedIn: 'root' })
export class Drafts {
  private drafts: readonly Draft[] = [];

  constructor() {
    whenCustomerGoes(() => (this.drafts = []));
  }

  /** The form that was begun about the same things, or a new one. */
  open<T extends object>(about: readonly unknown[], begin: () => T): T {
    const begun = this.drafts.find((draft) => draft.about.every((thing, place) => thing === about[place]));
    if (begun) return begun.form as T;
    const form = begin();
    this.drafts = [...this.drafts, { about, form }];
    return form;
  }

  /** It was sent: the next opening begins anew. */
  drop(form: object): void {
    this.drafts = this.drafts.filter((draft) => draft.form !== form);
  }
}
