/*
 * Tests the registration page service without its template: `open` gives a page with a filled
 * form, and each test sets the service replies, calls the page's methods and checks what was sent,
 * stored or shown. A press waits for the look-up by itself, so awaiting it is enough; a look-up
 * without a press needs `replies()`. Fake timers start only after `open`, whose navigation runs on
 * real ones.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AlertService } from '../../core/messages/alert.service';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { OneTimeCodes } from '../../customer/codes/one-time-codes';
import { MemberRegistrationPage } from './member-registration-page';

const found = (...data: unknown[]) => ({ success: 1, result: { data } });
/**
 * The mobile passes the format checks, so where a test finds it refused, the comparison with the
 * member's record has done that.
 */
const typed = {
  memberId: 'QM7',
  nameOfOrganization: 'Hides',
  ownerName: 'Typed Name',
  mobile: '9000000001',
  otp: '123456',
  email: 'typed@hides.example',
  password: 'secret',
};

async function open(url = '/') {
  const services = openShop('Quelmar');
  TestBed.configureTestingModule({ providers: [MemberRegistrationPage, OneTimeCodes] });
  // Comes before the page is injected, so that its route already holds the query parameters of
  // `url`.
  await TestBed.inject(Router).navigateByUrl(url);
  const page = TestBed.inject(MemberRegistrationPage);
  // `setValue` throws if a control is left out, so a new control needs an entry in `typed`. It
  // also leaves the fields pristine, which lets a look-up write over them.
  page.initialRegistration.setValue(typed);
  return { services, page, form: page.initialRegistration };
}

// Runs after a failed test too, so fake timers never reach the next one.
afterEach(() => vi.useRealTimers());

it("sends a code to the member's own number alone, also when the press is quicker than the look-up", async () => {
  const { services, page, form } = await open();
  // '+91 90000 00007' has the digits 919000000007, of which the last ten, 9000000007, are compared
  // and sent.
  services.answer('PRODUCT_DETAILS', found({ id: 7, contact_details: { mobile: '+91 90000 00007', email: null } }));
  page.captureMemberId();
  // Both presses are made while the look-up is still open. They may lead to one code for the
  // number in the reply, and to no check of a code.
  await Promise.all([page.verifyMobileNumber(), page.registerMember()]);
  expect(form.value).toMatchObject({ ownerName: typed.ownerName, email: typed.email, mobile: '9000000007' });

  // 9000000001 is not the member's 9000000007, so the form is invalid and neither press sends
  // anything; the single SEND_OTP below dates from before.
  form.patchValue({ mobile: typed.mobile });
  await page.verifyMobileNumber();
  await page.registerMember();
  expect(services.sentTo('SEND_OTP')).toMatchObject([{ data: { otp: { mobile: '9000000007' } } }]);
  expect(services.sentTo('VERIFY_OTP')).toEqual([]);
});

it('puts no late reply over what was typed since, nor over the entries of the next customer', async () => {
  const { services, page, form } = await open();
  const record = {
    id: 7,
    company_profile: { 'ceo/md/owner name': 'Listed Name' },
    contact_details: { email: 'l@h.in' },
  };
  services.answer('PRODUCT_DETAILS', found(record));
  page.captureMemberId();
  // Stands for typing while the reply is under way. It must follow `captureMemberId`, which makes
  // the field pristine again.
  form.controls.ownerName.markAsDirty();
  await replies();
  expect(form.value).toMatchObject({ ownerName: typed.ownerName, email: 'l@h.in' });

  // Naming the member again clears the dirty mark, so this time the recorded name replaces the
  // typed one.
  page.captureMemberId();
  await replies();
  expect(form.value).toMatchObject({ ownerName: 'Listed Name' });
});

it('takes no number while the look-up fails, and asks again at the next press', async () => {
  const { services, page } = await open();
  const error = vi.spyOn(TestBed.inject(AlertService), 'error');
  services.fail('PRODUCT_DETAILS');
  page.captureMemberId();
  await page.verifyMobileNumber();
  await page.registerMember();
  expect([...services.sentTo('SEND_OTP'), ...services.sentTo('VERIFY_OTP')]).toEqual([]);
  // The failure after the capture is only logged. Each of the two presses repeats the look-up and
  // shows one failure, which makes two.
  expect(error).toHaveBeenCalledTimes(2);

  services.answer('PRODUCT_DETAILS', found({ id: 7, contact_details: { mobile: '9000000007' } }));
  await page.verifyMobileNumber();
  expect(services.sentTo('SEND_OTP')).toMatchObject([{ data: { otp: { mobile: '9000000007' } } }]);
});

it('takes no number for a member whose record has none, even if the field never reported its change', async () => {
  const { services, page, form } = await open();
  services.answer('PRODUCT_DETAILS', found({ id: 7, contact_details: null }));
  // Nothing has called `captureMemberId`, so the press itself finds that the typed id was not
  // looked up and does it first. The record gives no number, so the typed one cannot match.
  await page.registerMember();
  expect(services.sentTo('VERIFY_OTP')).toEqual([]);
  expect([form.value.mobile, form.controls.mobile.errors]).toEqual([typed.mobile, { pattern: true }]);
});

it('forgets a member whose id is no longer in the field', async () => {
  const { services, page, form } = await open();
  services.answer('PRODUCT_DETAILS', found({ id: 7, contact_details: { mobile: '9000000007' } }));
  page.captureMemberId();
  form.patchValue({ memberId: '' });
  // A blank id sends no request, gives up the one under way and drops the known number, so the
  // typed mobile is valid again.
  page.captureMemberId();
  await replies();
  expect([form.value.mobile, form.controls.mobile.valid]).toEqual([typed.mobile, true]);
});

// The columns are the requested `url`, the page reached, the stored user id and the user name
// stored afterwards. A path within the app is followed, while one that starts with two slashes
// leads to '/'. The owner's name replaces 'Asha' only where no user id is stored.
it.each([
  ['/cart?a=1', '/cart?a=1', undefined, 'Typed Name'],
  ['//evil.example', '/', '101', 'Asha'],
])('registers once and goes from url=%s to %s', async (url, goal, userId, name) => {
  const { services, page } = await open(`/member-register?url=${encodeURIComponent(url)}`);
  localStorage.setItem('UserName', 'Asha');
  if (userId) localStorage.setItem('UserId', userId);
  services.answer('ADD_MEMBER', { success: true });
  vi.useFakeTimers();
  await page.registerMember();
  // Has no effect, because the timer for leaving is already set. The 2100 ms below outlast its
  // 2000 ms.
  await page.registerMember();
  await vi.advanceTimersByTimeAsync(2100);
  expect(services.sentTo('ADD_MEMBER')).toHaveLength(1);
  expect([TestBed.inject(Router).url, localStorage.getItem('UserName')]).toEqual([goal, name]);
});

it('leads nowhere once the page has been left', async () => {
  const { page } = await open();
  // Set after `open`, so that the navigation made there is not counted.
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigateByUrl');
  vi.useFakeTimers();
  await page.registerMember();
  // Destroys the page's injector, and the page's destroy hook then clears a waiting timer.
  TestBed.resetTestingModule();
  await vi.advanceTimersByTimeAsync(2100);
  expect(navigate).not.toHaveBeenCalled();
});

it('leads nobody away from a page that they have chosen meanwhile and that still loads', async () => {
  const { services, page } = await open('/member-register?url=%2Fcart');
  services.answer('ADD_MEMBER', { success: true });
  const router = TestBed.inject(Router);
  // A guard that never settles keeps the navigation to '/chosen' in progress, so
  // `currentNavigation()` is still set when the timer fires. Its route goes first in the list,
  // ahead of any wildcard that would match.
  const loading = () => new Promise<boolean>(() => undefined);
  router.resetConfig([{ path: 'chosen', canActivate: [loading], children: [] }, ...router.config]);
  vi.useFakeTimers();
  await page.registerMember();
  void router.navigateByUrl('/chosen');
  await vi.advanceTimersByTimeAsync(2100);
  expect(String(router.currentNavigation()?.initialUrl)).toBe('/chosen');
});
