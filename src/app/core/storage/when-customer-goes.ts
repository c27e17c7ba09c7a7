import { effect, inject, untracked } from '@angular/core';
import { LocalService } from './local.service';

/**
 * Lets go of what belongs to the signed-in customer when they sign out or another one takes their place, in whatever
 * tab. A guest who signs in has not gone.
 */
export function whenCustomerGoes(forget: () => void): void {
  const userId = inject(LocalService).watch('UserId');
  let here = untracked(userId);
  effect(() => {
    const before = here;
    here = userId();
    if (before && before !== here) untracked(forget);
  });
}
