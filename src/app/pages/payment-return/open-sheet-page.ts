import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter, withDisabledInitialNavigation } from '@angular/router';
import { PaymentFormComponent } from './payment-form.component';
import { ReturnToAppComponent } from './return-to-app.component';
import { SheetPage } from './sheet-page';

/** Draws the page in place of the shop. */
export async function openSheetPage(page: SheetPage): Promise<void> {
  // another URL behind the "#" is another page, and this one has no router
  addEventListener('hashchange', () => location.reload());
  await bootstrapApplication(page === 'form' ? PaymentFormComponent : ReturnToAppComponent, {
    // services ask for one
    providers: [provideRouter([], withDisabledInitialNavigation())],
  });
}
