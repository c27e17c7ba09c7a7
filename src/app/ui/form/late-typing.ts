import { Injectable, inject } from '@angular/core';
import { AbstractControl } from '@angular/forms';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { LocalService } from '../../core/storage/local.service';
import { typingOn } from './typed-on';

/** A form that closes or empties itself once it was sent would take along what was typed while it was on its way. */
@Injectable({ providedIn: 'root' })
export class LateTyping {
  private readonly alerts = inject(AlertService);
  private readonly storage = inject(LocalService);

  /**
   * To be called before a form is sent. The returned function tells, after it, whether the form still holds what was
   * sent. If not it has to stay as it is, and the customer hears why.
   */
  watch(form: AbstractControl): () => boolean {
    const customer = this.storage.text('UserId');
    const typedOn = typingOn(form);
    return () => {
      const isAsSent = !typedOn();
      // a form that is empty because its customer has gone says nothing to the next one
      const isHere = !customer || customer === this.storage.text('UserId');
      if (!isAsSent && isHere) this.alerts.warn('It was sent, but without what you have changed since.', briefly);
      return isAsSent;
    };
  }
}
