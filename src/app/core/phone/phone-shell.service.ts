import { Injectable, Injector, inject } from '@angular/core';
import { insidePhoneShell } from '../phone-shell';

/** What the phone app does otherwise than a browser. Does nothing in a plain browser, which does not load it either. */
@Injectable({ providedIn: 'root' })
export class PhoneShellService {
  private readonly injector = inject(Injector);

  async watchBackButton(): Promise<void> {
    if (!insidePhoneShell()) return;
    const [{ App }, { PhoneBackButton }] = await Promise.all([import('@capacitor/app'), import('./phone-back-button')]);
    const button = this.injector.get(PhoneBackButton);
    await App.addListener('backButton', ({ canGoBack }) => button.press(canGoBack, () => void App.exitApp()));
  }

  async watchLinks(): Promise<void> {
    if (!insidePhoneShell()) return;
    const { PhoneLinks } = await import('./phone-links');
    this.injector.get(PhoneLinks).watch();
  }
}
