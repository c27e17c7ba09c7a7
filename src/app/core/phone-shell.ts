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
