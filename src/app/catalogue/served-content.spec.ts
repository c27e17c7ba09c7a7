/*
 * Checks what `ServedContent` shows after different answers, and that it stays quiet once its
 * owner is gone.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { openShop, replies } from '../core/testing/shop-under-test';
import { ServedContent } from './served-content';

/**
 * The class calls `inject` in its fields and constructor, which throws outside an injection
 * context.
 */
const load = () => TestBed.runInInjectionContext(() => new ServedContent('GET_RETURNPOLICY'));

// Only the first record counts: a null content there gives undefined, although the second has 'b'.
it.each([
  [1, [{ content: 'a' }, { content: 'b' }], 'a'],
  [0, [{ content: 'a' }], 'a'],
  [1, [{ content: '' }], ''],
  [1, [{ content: null }, { content: 'b' }], undefined],
  [1, null, undefined],
])('success %s with %j gives the content %j', async (success, data, content) => {
  openShop('Zorvik').answer('GET_RETURNPOLICY', { success, result: { data } });
  const served = load();
  await replies();
  expect([served.content(), served.settled()]).toEqual([content, true]);
});

it('leads nobody to the sign-in page who has left', async () => {
  openShop('Zorvik').fail('GET_RETURNPOLICY', { statusCode: 403 });
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl');
  load();
  // Destroys the injector and so voids the load; it must come before the refusal is let through.
  TestBed.resetTestingModule();
  await replies();
  expect(navigate).not.toHaveBeenCalled();
});
