import { Location } from '@angular/common';
import { Directive, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { ProductOpener } from '../../catalogue/product-opener';
import { GuestGateService } from '../../customer/guest-gate.service';

/** A link from a card to its product; it can be opened in a new window. Guests of Vindrakol are sent to sign in. */
@Directive({ selector: 'a[appProductLink]', host: { '[attr.href]': 'href()', '(click)': 'follow($event)' } })
export class ProductLinkDirective {
  /** The product's id. */
  readonly appProductLink = input.required<number | undefined>();

  private readonly gate = inject(GuestGateService);
  private readonly location = inject(Location);
  private readonly opener = inject(ProductOpener);
  private readonly router = inject(Router);

  protected readonly href = computed(() => {
    const url = this.opener.urlOf(this.appProductLink() ?? '', 'card');
    return this.location.prepareExternalUrl(this.router.serializeUrl(url));
  });

  protected follow(event: MouseEvent): void {
    const passes = this.gate.mayPass({ shops: ['Vindrakol'] });
    if (passes && (event.ctrlKey || event.metaKey || event.shiftKey)) return;
    event.preventDefault();
    if (passes) void this.opener.openProduct(this.appProductLink() ?? '', 'card');
  }
}
