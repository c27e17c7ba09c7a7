/*
 * Plays the phone's shell with stubbed globals and checks how `devicePosition` sorts its answers.
 */
import { devicePosition } from './device-position';

const beach = { latitude: 13.0332, longitude: 80.2707 };

// The stubs are global and would otherwise make later tests look like a phone.
afterEach(() => vi.unstubAllGlobals());

it('asks the phone inside its shell, and tells a refusal from a time-out', async () => {
  const nativePromise = vi.fn();
  vi.stubGlobal('androidBridge', {});
  vi.stubGlobal('Capacitor', {
    isNativePlatform: () => true,
    PluginHeaders: [{ name: 'Geolocation', methods: [{ name: 'getCurrentPosition', rtype: 'promise' }] }],
    nativePromise,
  });
  // Code 0003 is among the refusals and gives "blocked"; 0010 is not and gives undefined.
  nativePromise
    .mockResolvedValueOnce({ coords: { ...beach, accuracy: 5 } })
    .mockRejectedValueOnce({ code: 'OS-PLUG-GLOC-0003' })
    .mockRejectedValueOnce({ code: 'OS-PLUG-GLOC-0010' });
  // The calls are awaited one by one, so they take the prepared answers in order. `accuracy` is
  // dropped.
  expect([await devicePosition(), await devicePosition(), await devicePosition()]).toEqual([
    beach,
    'blocked',
    undefined,
  ]);
  expect(nativePromise).toHaveBeenCalledWith('Geolocation', 'getCurrentPosition', {
    enableHighAccuracy: true,
    timeout: 5000,
    maximumAge: 0,
  });
});
