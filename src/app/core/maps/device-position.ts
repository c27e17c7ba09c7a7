import { insidePhoneShell } from '../navigation/phone-shell.service';
import { Point } from './point';

interface Position {
  readonly coords: Point;
}

/** The phone's side of `@capacitor/geolocation`. The package's script would only add a copy of the browser's way. */
interface ShellGeolocation {
  getCurrentPosition(options: PositionOptions): Promise<Position>;
}

const options = { enableHighAccuracy: true, timeout: 5000, maximumAge: 0 };

/** The browser's code for a denied permission, and the shell's: denied, switched off, restricted, left switched off. */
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

/** "blocked": the customer or the system does not allow it. Stays open for as long as the device's question does. */
export async function devicePosition(): Promise<Point | 'blocked' | undefined> {
  try {
    const { latitude, longitude } = (await (insidePhoneShell() ? fromShell() : fromBrowser())).coords;
    return { latitude, longitude };
  } catch (failure) {
    return refusals.includes((failure as { code?: unknown } | undefined)?.code) ? 'blocked' : undefined;
  }
}
