import { Injectable, Injector, inject } from '@angular/core';

interface ShellWindow extends Window {
  Capacitor?: { isNativePlatform?: () => boolean };
}

export function insidePhoneShell(): boolean {
  return (window as ShellWindow).Capacitor?.isNativePlatform?.() ?? false;
}

/** Starts the app once the phone's plugins are ready; in a plain browser at once. */
export function whenDeviceReady(start: () => void): void {
  if (insidePhoneShell()) document.addEventListener('deviceready', start, { once: true });
  else start();
}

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
