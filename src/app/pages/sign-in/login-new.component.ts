/*
 * Frames the sign-in panels, with the free sample form inside them, as a page with its own alert
 * area. What follows a completed sign-in is left to SignInPage, registered through provideSignIn;
 * this class deals with messages. On opening it reads a result text that was handed over and
 * empties the alerts; after the first render it shows that text and begins to listen to the login
 * bus.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, afterNextRender, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { LoginService, NavbarService } from '../../core/messages/event-buses';
import { handedOver } from '../../core/navigation/handed-over';
import { text } from '../../core/records/shapes';
import { provideFreeSample } from '../../customer-forms/free-sample/free-sample';
import { FreeSampleComponent } from '../../customer-forms/free-sample/free-sample.component';
import { SignInPanelsComponent } from '../../customer-forms/sign-in/sign-in-panels.component';
import { WelcomeSheetComponent } from '../../customer-forms/welcome-sheet.component';
import { provideSignIn } from '../../customer/sign-in/provide-sign-in';
import { underVerification } from '../../customer/sign-in/sign-in-completion';
import { RegistrationOfferApiService } from '../../order/free-sample/registration-offer-api.service';
import { RegistrationOfferInitiationService } from '../../order/free-sample/registration-offer-initiation.service';
import { SignInPage } from './sign-in-page';

@Component({
  selector: 'app-login-new',
  imports: [AlertsComponent, FreeSampleComponent, SignInPanelsComponent, WelcomeSheetComponent],
  providers: [
    provideSignIn(SignInPage),
    provideFreeSample({ keepsBusinessAddressOnly: ['Vospery', 'Salvinth'] }),
    // the page's own, so that the checkout sees nothing of its sample
    RegistrationOfferApiService,
    RegistrationOfferInitiationService,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <app-welcome-sheet heading="Log In">
      <app-sign-in-panels><app-free-sample /></app-sign-in-panels>
    </app-welcome-sheet>
  `,
})
export class LoginNewComponent {
  private readonly alerts = inject(AlertService);
  /**
   * Kept for listen(), which runs after the render and so outside an injection context, where
   * takeUntilDestroyed() without an argument would throw.
   */
  private readonly left = inject(DestroyRef);
  private readonly login = inject(LoginService);

  constructor() {
    const resultMessage = text(handedOver()['result']);
    inject(NavbarService).updateAdminFormEvent('clearSearchTerm');
    // now, not after the first render: by then whoever opened the page may have said why, as an ended session does
    this.alerts.clear();
    // The alert area of this page has to be rendered before a message is sent to it. The callback
    // also runs in the browser alone, so window can be used.
    afterNextRender(() => {
      if (resultMessage) {
        window.scrollTo(0, 0);
        this.alerts.success(resultMessage, briefly);
      }
      // Started here and not in the constructor: the bus replays a waiting notice at once, which
      // would raise its alert before the alert area is there.
      this.listen();
    });
  }

  private listen(): void {
    this.login.currentData.pipe(takeUntilDestroyed(this.left)).subscribe((notice) => {
      // Emptying the bus below can bring the empty value straight back into this subscription; it
      // ends here, so there is no loop. Notices with other names are left on the bus.
      if (!notice || notice.name !== 'alert_error') return;
      // The text shown is underVerification, whatever else the notice carries.
      this.alerts.error(underVerification, briefly);
      // the bus would replay it at every opening, to other customers too
      this.login.updateAdminFormEvent('');
    });
  }
}
