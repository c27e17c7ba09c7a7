import { Directive, TemplateRef, ViewContainerRef, effect, inject, untracked } from '@angular/core';
import { Router } from '@angular/router';
import { AccountHolder, signInFor } from './account-holder';

/**
 * What belongs to the signed-in customer. When another tab signs somebody else in it is drawn anew, and when another
 * tab signs out it goes, and the sign-in page opens.
 */
@Directive({ selector: '[appForCustomer]' })
export class ForCustomerDirective {
  constructor() {
    const holder = inject(AccountHolder);
    const place = inject(ViewContainerRef);
    const router = inject(Router);
    const content = inject(TemplateRef);

    effect(() => {
      const id = holder.id();
      untracked(() => {
        place.clear();
        if (id) place.createEmbeddedView(content);
        // a sign-out in this tab is already opening another page
        else if (!router.currentNavigation())
          void router.navigateByUrl(signInFor(router, router.url), { replaceUrl: true });
      });
    });
  }
}
