import { effect, inject, untracked } from '@angular/core';
import { LocalService } from './local.service';

/**
 * Calls `forget` when the signed-in customer signs out or another one signs in, in whatever tab. A guest who signs in
 * is still the same person, so what they have typed stays.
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
