/*
 * Drives the profile page through a simulated shop, from typing a change to the stored result.
 * `save` signs a customer in, loads the page, types, and presses save. The cases then compare the
 * page's mode, the requests sent, the alerts and the storage. Answers given to `save` replace the
 * usual ones, and an answer may be a function that changes something at the moment of the request.
 */
import { TestBed } from '@angular/core/testing';
import { AlertService } from '../../../core/messages/alert.service';
import { EndpointKey } from '../../../core/endpoints/endpoint-table';
import { LocalService } from '../../../core/storage/local.service';
import { openShop, replies } from '../../../core/testing/shop-under-test';
import { AccountCodes } from '../../../customer/codes/account-codes';
import { ProfilePage } from './profile-page';
import { ProfileRequests } from './profile-requests';

/**
 * A successful reply around the given records. Called without arguments it holds none, which the
 * availability checks read as "free".
 */
const list = (...data: object[]) => ({ success: 1, result: { data } });
const no = { success: 0, message: 'No.' };
/**
 * The stored number is numeric, while the form is given text. The first case below shows that this
 * difference alone asks for no code.
 */
const asha = { id: 7, name: 'Asha', email: 'old@example.com', phone_number: 9876543210 };
const both = { email: 'new@example.com', phone_number: '9000000001' };

/** A customer who has typed `change` and pressed "Save Changes". */
async function save(change: object, answers: Partial<Record<EndpointKey, object>> = {}) {
  const services = openShop('Palvestro');
  TestBed.configureTestingModule({ providers: [AccountCodes, ProfilePage, ProfileRequests] });
  const storage = TestBed.inject(LocalService);
  // The id must be stored before ProfilePage is injected, because ProfileRequests reads it once
  // while it is created and loads nothing without it.
  storage.set('UserId', '7');
  storage.set('CustomerData', JSON.stringify({ userid: 7, mobileNo: '9876543210' }));
  services.answer('GET_CUSTOMER', list(asha));
  // These come after the default record, so that a case can put its own GET_CUSTOMER answer in its
  // place.
  for (const [key, answer] of Object.entries(answers)) services.answer(key as EndpointKey, answer);
  const told: (string | undefined)[] = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => told.push(message));
  const page = TestBed.inject(ProfilePage);
  // The constructor has started loading the profile. If editing began before the reply, the record
  // would not fill the form, and `before` would stay blank, so that an unchanged address would
  // look new.
  await replies();
  page.onedit();
  page.userRegistartionForm.patchValue(change);
  await page.formCheck();
  // Only these endpoints count in `sent`, which lists them in this order and once each, however
  // often or in whatever order they were asked. The availability checks and VERIFY_OTP are left
  // out.
  const watched = ['SEND_OTP', 'SEND_OTP_EMAIL', 'UPDATE_CUSTOMER', 'OTP_LOGIN'] as const;
  return { page, services, storage, told, sent: () => watched.filter((key) => services.sentTo(key).length) };
}

afterEach(() => vi.restoreAllMocks());

// Each row gives a title, what is typed, special answers, the final mode, the watched requests and
// the alert. A taken value returns to "view", whereas a failed check stays in "edit" with the
// typed values. When both values are new, only SEND_OTP goes out, because the number takes
// precedence.
it.each([
  ['a name is saved without a code', { name: 'Asha Raman' }, {}, 'view', ['UPDATE_CUSTOMER'], undefined],
  ['a refused name stays to be edited', { name: 'Asha R' }, { UPDATE_CUSTOMER: no }, 'edit', ['UPDATE_CUSTOMER'], /No/],
  ['an address gets the code', { email: both.email }, {}, 'code', ['SEND_OTP_EMAIL'], /registered Email/],
  ['one code confirms both', both, {}, 'code', ['SEND_OTP'], /registered Mobile/],
  ['a taken address', both, { GETALL_CUSTOMER_DETAILS: list({}) }, 'view', [], /^Email is already/],
  [
    'a member’s address',
    both,
    { GETALL_CUSTOMER_DETAILS: { ...list(), message: 'Member already exists' } },
    'view',
    [],
    /^Email is already/,
  ],
  ['a taken number', both, { GETALL_CUSTOMER: list({ id: 8 }) }, 'view', [], /^Mobile number is already/],
  ['a failed check proves nothing', both, { GETALL_CUSTOMER: no }, 'edit', [], /No/],
  ['a code that was not sent is not asked for', both, { SEND_OTP: no }, 'edit', ['SEND_OTP'], /No/],
])('%s', async (_, change, answers, mode, requests, alert) => {
  const { page, sent, told } = await save(change, answers);
  expect([page.mode(), sent()]).toEqual([mode, requests]);
  // Compares the whole list, so a second alert would fail the case as well.
  expect(told).toEqual(alert ? [expect.stringMatching(alert)] : []);
  if (mode === 'edit') expect(page.userRegistartionForm.value).toMatchObject(change);
});

// A refused code stops before the update, and a refused update stops before the sign-in and the
// storing. Both leave the code step open for another try.
it.each([
  ['code', { VERIFY_OTP: no }, ['SEND_OTP']],
  ['update', { UPDATE_CUSTOMER: no }, ['SEND_OTP', 'UPDATE_CUSTOMER']],
])('a refused %s leaves the customer as before', async (_, answers, requests) => {
  const { page, sent, storage } = await save(both, answers);
  await page.confirm();
  expect([page.mode(), sent()]).toEqual(['code', requests]);
  expect(storage.get('CustomerData')).toContain('9876543210');
});

it('takes nothing back that another tab has changed meanwhile', async () => {
  const newer = { email: both.email, phone_number: both.phone_number, gender: 'Female' };
  // The first load pops this old record. The second, made just before the update, finds the list
  // empty and gets the newer one.
  const records = [asha];
  const { services, storage } = await save(
    { name: 'Asha Raman' },
    { GET_CUSTOMER: () => list(records.pop() ?? { ...asha, ...newer }) },
  );
  const customer_creation = { ...newer, name: 'Asha Raman' };
  // Only the name differs from what filled the form, so the other three values must come from the
  // newer record.
  expect(services.sentTo('UPDATE_CUSTOMER')).toMatchObject([{ payload: { customer_creation } }]);
  expect(storage.get('CustomerData')).toContain(both.phone_number);
});

// Both checks would find this very customer and report the values as taken. The empty alert list
// therefore shows that neither check decided anything.
it('asks for no code when e-mail address and number are the same ones, written otherwise', async () => {
  const stored = { ...asha, email: 'Asha@Example.com', phone_number: '+91 98765 43210' };
  const { sent, told } = await save(
    { email: 'asha@example.com', phone_number: '9876543210' },
    { GET_CUSTOMER: list(stored), GETALL_CUSTOMER: list(stored), GETALL_CUSTOMER_DETAILS: list(stored) },
  );
  expect([sent(), told]).toEqual([['UPDATE_CUSTOMER'], []]);
});

it('does not judge again what was stored before', async () => {
  const stored = { ...asha, name: 'R. Li', email: 'Li@Example.com' };
  // The refused update keeps the page in "edit". After a successful one the form would be
  // disabled, and Angular reports a disabled form as not valid.
  const { page } = await save({}, { GET_CUSTOMER: list(stored), UPDATE_CUSTOMER: no });
  const form = page.userRegistartionForm;
  expect(form.valid).toBe(true);
  form.patchValue({ name: 'R. Lin', email: '' });
  expect([form.controls.name.valid, form.controls.email.valid]).toEqual([false, false]);
});

// The typing happens while the named request is being answered. During the number check no code is
// sent; during SEND_OTP the code goes out, but its step is not opened; during the update the save
// succeeds and editing goes on.
it.each([
  ['GETALL_CUSTOMER', both, []],
  ['SEND_OTP', both, ['SEND_OTP']],
  ['UPDATE_CUSTOMER', { name: 'Asha R' }, ['UPDATE_CUSTOMER']],
] as const)('keeps what is typed on during %s, and says that it is not saved', async (running, change, requests) => {
  const typeOn = () => {
    TestBed.inject(ProfilePage).userRegistartionForm.patchValue({ name: 'Asha Raman' });
    return list();
  };
  const { page, sent, told } = await save(change, { [running]: typeOn });
  expect([page.mode(), page.userRegistartionForm.value.name, sent()]).toEqual(['edit', 'Asha Raman', requests]);
  expect(told.at(-1)).toBe('Your latest changes are not saved yet.');
});

it('a late sign-in does not bring back a customer who has signed out', async () => {
  const { page, services, storage } = await save(both);
  // The customer signs out while the sign-in is being answered, so its successful reply must not
  // write the id again.
  services.answer('OTP_LOGIN', () => {
    storage.remove('UserId');
    return { success: 1, user: { id: 7 } };
  });
  await page.confirm();
  expect(storage.get('UserId')).toBeNull();
});

it('sends a code again only after five minutes, and says so only when it has gone', async () => {
  const { page, services, told } = await save(both);
  await page.resendCode();
  // The clock now stands still exactly five minutes (300,000 ms) ahead. The resend after the
  // refusal runs at this same moment, so a refused attempt must not start a new wait.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 300_000);
  services.answer('SEND_OTP', no);
  await page.resendCode();
  services.answer('SEND_OTP', list());
  await Promise.all([page.resendCode(), page.resendCode()]);
  // The first alert belongs to the code sent by `save` and is skipped.
  expect(told.slice(1)).toEqual([
    'OTP already sent to this number 9000000001',
    'No.',
    'OTP has been sent Successfully!',
  ]);
  // One from `save`, one refused, and one for the two simultaneous calls together. The early
  // resend sends none.
  expect(services.sentTo('SEND_OTP')).toHaveLength(3);
});
