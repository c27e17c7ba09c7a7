/*
 * Checks what stored text counts as absent, and that a watched key follows both the service's own
 * writes and `storage` events.
 */
import { TestBed } from '@angular/core/testing';
import { anything, number } from '../records/shapes';
import { LocalService, storedList, storedRecord } from './local.service';

it('counts text that cannot be read as absent', () => {
  for (const text of [null, '', '{"a":', 'undefined']) expect(storedRecord(text, anything)).toBeUndefined();
  expect(storedList('{"a":1}', number)).toBeUndefined();
  expect(storedList('[null,1]', number)).toEqual([1]);
});

it('follows a key, whichever tab writes it', () => {
  localStorage.clear();
  const storage = TestBed.inject(LocalService);
  const name = storage.watch('UserName');
  expect(name()).toBeUndefined();
  storage.set('UserName', 'Meera');
  expect(name()).toBe('Meera');
  // This clearing goes round the service, so its change count stays put until the event raises it
  // and the signal reads again.
  localStorage.clear();
  window.dispatchEvent(new StorageEvent('storage'));
  expect(name()).toBeUndefined();
});
