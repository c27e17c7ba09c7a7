import { insidePhoneShell } from '../phone-shell';
import { Point } from './point';

interface Position {
  readonly coords: Point;
}

/** The native part of `@capacitor/geolocation`. The package's JavaScript would only add a fallback for browsers. */
interface ShellGeolocation {
  getCurrentPosition(options: PositionOptions): Promise<Position>;
}

const options = { enableHighAccuracy: true, timeout: 5000, maximumAge: 0 };

/** The error codes for a position that may not be read: the browser's, and those of the phone's plugin. */
const refusals: unknown[] = [1, 'OS-PLUG-GLOC-0003', 'OS-PLUG-GLOC-0007', 'OS-PLUG-GLOC-0008', 'OS-PLUG-GLOC-0009'];

let shell: ShellGeolocation | undefined;

async function fromShell(): Promise<Position> {
  const { registerPlugin } = await import('@capacitor/core');
  shell ??= registerPlugin<ShellGeolocation>('Geolocation');
  return shell.getCurrentPosition(options);
}

function fromBrowser(): Promise<Position> {
  return new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject, options));
}

/** "blocked": the customer or the system does not allow it. Pending for as long as the device asks for permission. */
export async function devicePosition(): Promise<Point | 'blocked' | undefined> {
  try {
    const { latitude, longitude } = (await (insidePhoneShell() ? fromShell() : fromBrowser())).coords;
    return { latitude, longitude };
  } catch (failure) {
    return refusals.includes((failure as { code?: unknown } | undefined)?.code) ? 'blocked' : undefined;
  }
}
