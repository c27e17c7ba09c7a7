/*
 * Drives the back button with a mocked clock to show when a covered screen stops holding the
 * customer.
 */
import { TestBed } from '@angular/core/testing';
import { LoaderService } from '../messages/loader.service';
import { openShop } from '../testing/shop-under-test';
import { PhoneBackButton } from './phone-back-button';

it('waits for the loader, but not for one that never ends', () => {
  openShop('Tovrin');
  const button = TestBed.inject(PhoneBackButton);
  const exit = vi.fn();
  const now = vi.spyOn(performance, 'now').mockReturnValue(50_000);
  // The promise never settles, so only the time limit can end this cover, counted from 50,000.
  void TestBed.inject(LoaderService).cover(new Promise(() => undefined));
  now.mockReturnValue(60_000);
  button.press(false, exit);
  expect(exit).not.toHaveBeenCalled();
  // Now 20 seconds have passed, over the limit of 15.
  now.mockReturnValue(70_000);
  button.press(false, exit);
  expect(exit).toHaveBeenCalledOnce();
  now.mockRestore();
});
