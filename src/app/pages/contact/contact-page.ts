/*
 * Holds the data of one visit to the contact page. On creation it starts two independent requests:
 * one fills the e-mail address and phone number, the other the outlet from which details() may
 * take its rows. Both write to signals, so templates can draw at once with blanks and follow when
 * a reply comes.
 */
import { DestroyRef, Injectable, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { OutletLoader, OutletRecord } from '../../catalogue/outlet-loader';
import { openPage } from '../../core/navigation/open-page';
import { ServiceRequests } from '../../core/requests/service-requests';
import { fields, firstOf, text } from '../../core/records/shapes';
import { Store } from '../../core/shop/store';
import { contactRows } from './contact-rows';

const contactShape = fields({ contact_email: text, contact_number: text });

/** How to reach the shop. */
@Injectable()
export class ContactPage {
  private readonly outlets = inject(OutletLoader);
  private readonly router = inject(Router);
  private readonly services = inject(ServiceRequests);
  private readonly store = inject(Store);
  private readonly visit = inject(DestroyRef);
  private readonly outlet = signal<OutletRecord | undefined>(undefined);

  /** The others take enquiries only, so there is nothing to track or to ask about. */
  readonly sells = !this.store.is('Quelmar', 'Umbrel', 'Trelmont');
  readonly contactEmail = signal('');
  readonly contactPhone = signal('');
  /**
   * Reads the outlet signal, so the rows are built again once the outlet arrives. Until then a
   * shop that depends on it gets its labels with blank values.
   */
  readonly details = computed(() => contactRows(this.store, this.outlet()));

  constructor() {
    openPage({ metadata: 'CONTACT_US', scrollToTop: true, clearSearchTerm: true });
    void this.getContact();
    void this.getOutletData();
  }

  showOrder(): void {
    void this.router.navigateByUrl('/my-orders?url=contact-us');
  }

  private async getContact(): Promise<void> {
    const answer = await this.services.ask(
      'CONTACTUS_GETALL',
      {},
      { read: firstOf(contactShape), accept: 'lenient', onFailure: 'log' },
    );
    // A failed request leaves both signals at the empty text, and the page then shows the icons
    // alone.
    if (!answer.ok) return;
    this.contactEmail.set(answer.data?.contact_email ?? '');
    this.contactPhone.set(answer.data?.contact_number ?? '');
  }

  private async getOutletData(): Promise<void> {
    try {
      // An empty list gives undefined, the same state as before the reply.
      this.outlet.set((await this.outlets.load()).at(0));
    } catch (failure) {
      // Once the visitor has left the page, a failure is dropped instead of being reported on
      // whatever page is open by then.
      if (!this.visit.destroyed) this.outlets.tell(failure);
    }
  }
}
