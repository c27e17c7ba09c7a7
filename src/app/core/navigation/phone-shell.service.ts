import { Injectable } from '@angular/core';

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

/** The phone's own back button. Does nothing in a plain browser. */
@Injectable({ providedIn: 'root' })
export class PhoneShellService {
  async watchBackButton(): Promise<void> {
    if (!insidePhoneShell()) return;
    const { App } = await import('@capacitor/app');
    await App.addListener('backButton', ({ canGoBack }) => {
      if (canGoBack) history.back();
      else void App.exitApp();
    });
  }
}
