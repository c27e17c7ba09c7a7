import { Injectable, inject } from '@angular/core';
import { HeaderPanels } from '../core/messages/header-panels';
import { SignOutService } from '../customer/sign-out.service';
import { ConfirmService } from '../ui/dialog/confirm.service';

/** Signs out once the customer has confirmed it: Hestimor's way, in its header and on its home page. */
@Injectable({ providedIn: 'root' })
export class SignOutQuestion {
  private readonly panels = inject(HeaderPanels);
  private readonly questions = inject(ConfirmService);
  private readonly signOut = inject(SignOutService);

  async ask(): Promise<void> {
    const question = { heading: 'Are you sure you want to Log Out?', text: 'Click Ok to confirm.' };
    if (!(await this.questions.confirm(question))) return;
    this.panels.close('mySidenav');
    await this.signOut.signOut('header');
  }
}
