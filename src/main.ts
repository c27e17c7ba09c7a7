import { bootstrapApplication } from '@angular/platform-browser';
import { AppComponent } from './app/app.component';
import { appConfig } from './app/app.config';
import { whenDeviceReady } from './app/core/phone-shell';
import { settingsOfThePage } from './app/core/shop/store';
import './app/first-script';
import { sheetPageAt, urlAfterHash } from './app/pages/payment-return/sheet-page';

async function open(): Promise<void> {
  const page = sheetPageAt(urlAfterHash(), settingsOfThePage());
  if (!page) return void (await bootstrapApplication(AppComponent, appConfig));
  const { openSheetPage } = await import('./app/pages/payment-return/open-sheet-page').catch((error: unknown) => {
    // index.html tells of a script that is missing, and offers a second try
    document.querySelector('script[type=module]')?.dispatchEvent(new Event('error'));
    throw error;
  });
  await openSheetPage(page);
}

whenDeviceReady(() => {
  // in a task of its own: running the scripts has kept a phone busy for long enough
  setTimeout(() => {
    open().catch((error: unknown) => console.error(error));
  });
});
