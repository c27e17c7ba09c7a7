import { Injectable, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AlertService } from '../../core/messages/alert.service';
import { EndpointKey } from '../../core/endpoints/endpoint-table';
import { somethingBad } from '../../core/requests/failure.service';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { FakeServices, openShop, replies } from '../../core/testing/shop-under-test';
import { CodeSignIn } from './code-sign-in';
import { Identification } from './identification';
import { kindOf } from './identifier';
import { PasswordSignIn } from './password-sign-in';
import { provideSignIn } from './provide-sign-in';
import { Registration } from './registration';
import { businessFields, individualFields } from './registration-fields';
import { SignInCodes } from './sign-in-codes';
import { underVerification } from './sign-in-completion';
import { SignInForms } from './sign-in-forms';
import { SignInPlace, SignInRules } from './sign-in-place';
import { ScreenType, SignInState } from './sign-in-state';

@Injectable()
class Place implements SignInPlace {
  readonly rules: SignInRules = {
    firstPasswordRequiredOn: 'otploginwithoutpswd',
    businessByCode: false,
    businessOnly: false,
    savesCompanyAddress: false,
    fields: { individual: individualFields, business: businessFields(inject(Store).title) },
  };
  readonly signedIn = vi.fn();
}

const mobile = '9000000001';
const list = (...data: object[]) => ({ success: 1, result: { data } });
const no = { success: 0, message: 'No.' };

let services: FakeServices;

function open(shop: ShopTitle = 'Zorvik', status = 'Approved') {
  services = openShop(shop);
  TestBed.configureTestingModule({ providers: provideSignIn(Place) });
  const user = { id: 5, name: 'Asha', phoneNumber: mobile, status, gst_number: 'GST5' };
  services.answer('GETALL_USERS', list({ ...user, phone_number: mobile, password: 'a-hash' }));
  services.answer('REGISTRATION', list(user));
  for (const key of ['LOGIN', 'OTP_LOGIN'] as const) services.answer(key, { success: 1, user });
  const alerts: string[] = [];
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ message }) => message && alerts.push(message));
  const state = TestBed.inject(SignInState);
  state.mobile.set(mobile);
  return { alerts, state, forms: TestBed.inject(SignInForms) };
}

async function register(settings: object): Promise<Registration> {
  services.answer('CHECKOUT_SETTINGS', list(settings));
  const registration = TestBed.inject(Registration);
  await registration.getBusinessSettings();
  return registration;
}

const byCode = () => TestBed.inject(CodeSignIn);
const byPassword = () => TestBed.inject(PasswordSignIn);
async function signUp(is_registration_mandatory: boolean): Promise<void> {
  const registration = await register({ is_registration_mandatory });
  TestBed.tick();
  await registration.submit();
}

/** Each road with its panel and the requests that all have to be accepted. */
const roads: [ScreenType, () => Promise<void>, EndpointKey[]][] = [
  ['login', () => byPassword().signinwithPassword(), ['LOGIN', 'GETALL_USERS']],
  ['updateEmailForm3', () => byPassword().signinupdateEmailForm3(), ['LOGIN', 'GETALL_USERS']],
  ['forgotPassword', () => byPassword().forgotPassword(), ['VERIFY_OTP', 'RESET_PASSWORD', 'GETALL_USERS']],
  ['requestOTPLoginForm', () => byCode().signinwithOTPPassword(), ['VERIFY_OTP', 'OTP_LOGIN', 'GETALL_USERS']],
  ['otploginwithoutpswd', () => byCode().signinwithOTPWTPassword(), ['VERIFY_OTP', 'OTP_LOGIN', 'GETALL_USERS']],
  ['updateEmailForm1', () => byCode().signinupdateEmailForm1(), ['VERIFY_OTP', 'OTP_LOGIN', 'GETALL_USERS']],
  ['updateEmailForm2', () => byCode().signinupdateEmailForm2(), ['VERIFY_OTP', 'OTP_LOGIN', 'GETALL_USERS']],
  ['initialRegistration', () => signUp(false), ['VERIFY_OTP', 'OTP_LOGIN']],
  ['initialRegistration', () => signUp(true), ['VERIFY_OTP', 'REGISTRATION', 'LOGIN', 'GETALL_USERS']],
];

const stored = () => Object.values<string>({ ...localStorage }).join('');

describe.each(roads)('the road from %s (%#)', (screen, go, requests) => {
  it('stores the customer, and nothing of the password', async () => {
    const { state } = open('Vospery');
    await go();
    expect([state.screenType(), localStorage['UserId'], localStorage['UserName']]).toEqual(['loggedIn', '5', 'Asha']);
    expect(stored()).not.toContain('a-hash');
  });

  it.each(requests)('ends on its panel when %s is refused', async (refused) => {
    const { alerts, state } = open();
    services.answer(refused, no);
    state.screenType.set(screen);
    await go();
    expect([state.screenType(), state.busy(), alerts.at(-1), stored()]).toEqual([screen, false, 'No.', '']);
    for (const later of requests.slice(requests.indexOf(refused) + 1)) expect(services.sentTo(later)).toEqual([]);
  });

  it('lets nobody in who waits for approval', async () => {
    const { alerts, state } = open('Vospery', 'Pending');
    state.screenType.set(screen);
    await go();
    const panel = screen === 'forgotPassword' ? screen : 'login';
    expect([state.screenType(), alerts.at(-1), stored()]).toEqual([panel, underVerification, '']);
  });
});

it.each([
  ['asks for the details', 'CHECKOUT_SETTINGS', [true, true], true],
  ['asks for a choice of the type', 'STORE_SETTING_GET_ALL', [true, false], true],
  ['asks for that choice too', 'STORE_SETTING_GET_ALL', [true, true], true],
  ['goes on with the details that were asked for', 'STORE_SETTING_GET_ALL', [false, true], false],
  ['goes on with the type that was chosen', 'CHECKOUT_SETTINGS', [true, false], false],
] as const)('SIGN UP loads missing settings again, and %s', async (_, missing, [types, mandatory], asksFirst) => {
  const { alerts } = open();
  const settings = {
    STORE_SETTING_GET_ALL: list({ others: { customer_settings: { is_business_customer_enabled: types } } }),
    CHECKOUT_SETTINGS: list({ is_registration_mandatory: mandatory }),
  };
  for (const key of ['STORE_SETTING_GET_ALL', 'CHECKOUT_SETTINGS'] as const)
    services.answer(key, key === missing ? no : settings[key]);
  const registration = TestBed.inject(Registration);
  await registration.getBusinessSettings();
  const press = async () => {
    TestBed.tick();
    await registration.submit();
    return services.sentTo('VERIFY_OTP').length;
  };
  expect([await press(), alerts.at(-1), registration.byCodeAlone()]).toEqual([0, somethingBad, false]);
  services.answer(missing, settings[missing]);
  expect(await press()).toBe(asksFirst ? 0 : 1);
  expect([registration.offersTypes(), registration.asksDetails()]).toEqual([types, mandatory]);
  if (asksFirst) expect(await press()).toBe(1);
});

it('a press before the demanded details are drawn registers nobody', async () => {
  open();
  const registration = await register({ is_registration_mandatory: true });
  await registration.submit();
  expect(services.sentTo('VERIFY_OTP')).toEqual([]);
});

it.each([
  ['A.b+c@Shop1.IN', 'email'],
  ['0123456789', 'mobile'],
  ['a@my-shop.co.in', 'email'],
  ['a@shop', undefined],
  ['123456789', undefined],
  ['12345678901', undefined],
  [' 9876543210', undefined],
])('"%s" is of the kind %s', (text, kind) => expect(kindOf(text)).toBe(kind));

it.each([
  [{ is_registration_mandatory: false, registration_for: 'ALL' }, [false, false]],
  [{ is_registration_mandatory: true, registration_for: 'anyone' }, [true, true]],
  [
    { is_registration_mandatory: true, registration_for: 'specific', customer_type: ['Business customer'] },
    [false, true],
  ],
  [{ is_registration_mandatory: true, registration_for: 'SPECIFIC', customer_type: ['all', null] }, [false, false]],
])('the settings %j ask individuals and businesses for details: %j', async (settings, asked) => {
  open();
  const registration = await register(settings);
  const asks = (type: 'individual' | 'business') => (registration.getUserType(type), registration.asksDetails());
  expect([asks('individual'), asks('business')]).toEqual(asked);
});

it.each([
  ['Zorvik', { gst_no: '', pan_no: '' }, ['gst_no', 'pan_no']],
  ['Yarrowin', { gst_no: '', pan_no: '' }, []],
  ['Yarrowin', { gst_no: '1'.repeat(14), pan_no: '1'.repeat(10) }, ['gst_no']],
  ['Vindrakol', { gst_no: '1', zipcode: '99999' }, ['zipcode']],
] as const)('a business at %s with %j is wrong in %j', (shop, values, wrong) => {
  const form = open(shop).forms.businessRegistration;
  form.patchValue(values);
  expect(Object.keys(values).filter((name) => form.controls[name].invalid)).toEqual(wrong);
});

it('a code is sent again after five minutes, not before', async () => {
  const { alerts } = open();
  const codes = TestBed.inject(SignInCodes);
  const now = vi.spyOn(Date, 'now').mockReturnValue(0);
  await codes.sendAndOpen('requestOTPLoginForm');
  for (const seconds of [299, 301, 302]) {
    now.mockReturnValue(seconds * 1000);
    await codes.resendCode();
  }
  now.mockRestore();
  const [sent, early] = [`OTP has been sent to ${mobile}`, `OTP has been already sent to ${mobile}`];
  expect(alerts).toEqual([sent, early, sent, early]);
  expect(services.sentTo('SEND_OTP')).toHaveLength(2);
});

it('two codes of which one could not be sent can be asked for again at once', async () => {
  const { alerts, state } = open();
  const codes = TestBed.inject(SignInCodes);
  state.screenType.set('updateEmailForm2');
  services.answer('SEND_OTP_EMAIL', no);
  await codes.resendCode();
  await codes.resendCode();
  expect(alerts).toEqual(['No.', 'No.']);
});

it('a refusal whose message is no text is told in the usual words', async () => {
  const { alerts } = open();
  services.answer('LOGIN', { success: 0, message: { code: 7 } });
  await byPassword().signinwithPassword();
  expect(alerts).toEqual(['Something bad happened; Please try again!']);
});

it('an answer that comes after "Change?" signs nobody in, and a second press sends nothing', async () => {
  const { state } = open();
  let answer!: (reply: object) => void;
  services.answer('LOGIN', () => new Promise<object>((resolve) => (answer = resolve)));
  void byPassword().signinwithPassword();
  void byPassword().signinwithPassword();
  TestBed.inject(Identification).startOver();
  expect(state.busy()).toBe(false);
  answer({ success: 1, user: { id: 5 } });
  await replies();
  expect([state.screenType(), stored(), services.sentTo('LOGIN').length]).toEqual(['initial', '', 1]);
});

it('a password that "Change?" has kept is gone when another account is named', async () => {
  const { forms } = open();
  const identification = TestBed.inject(Identification);
  const { password } = forms.otpLoginWithoutPswd.controls;
  const name = async (id: number) => {
    identification.startOver();
    services.answer('GETALL_USERS', list({ id }));
    forms.initialForm.setValue({ email: mobile });
    await identification.verifyUser();
    return password.value;
  };
  await name(5);
  password.setValue('secret of 5');
  expect([await name(5), await name(6)]).toEqual(['secret of 5', '']);
});

it('SIGN UP repeats only the sign-in when the account has been made', async () => {
  const { state } = open();
  services.answer('LOGIN', no);
  await signUp(true);
  services.answer('LOGIN', { success: 1, user: { id: 5 } });
  await signUp(true);
  expect([state.screenType(), services.sentTo('REGISTRATION').length]).toEqual(['loggedIn', 1]);
});

it.each([
  [{ name: 'undefined undefined', phoneNumber: mobile }, mobile],
  [{}, 'New User'],
])('%j is greeted as %s, and inherits nothing from the customer before', async (user, name) => {
  open();
  services.answer('LOGIN', { success: 1, user });
  const before = { UserId: '9', QuelmarUserName: 'Earlier', couponCode: 'Earlier', deliveryInfo: '{"for":"Earlier"}' };
  for (const [key, value] of Object.entries(before)) localStorage.setItem(key, value);
  await byPassword().signinwithPassword();
  expect(localStorage['UserName']).toBe(name);
  expect(stored()).not.toContain('Earlier');
});

describe('in checkout', () => {
  function openInCheckout() {
    const opened = open();
    Object.assign(TestBed.inject(SignInPlace).rules, { inCheckout: true });
    return opened;
  }

  it.each([
    [{ first_name: 'Asha', last_name: 'Rao', name: 'A. Rao' }, 'Asha Rao'],
    [{ last_name: 'Rao', name: 'A. Rao' }, 'Rao'],
    [{ name: 'A. Rao' }, 'A. Rao'],
    [{}, mobile],
  ])('a new password by e-mail code greets %j as %s', async (names, name) => {
    const { state } = openInCheckout();
    state.userIdType.set('email');
    state.email.set('asha@example.com');
    services.answer('GETALL_USERS', list({ id: 5, phone_number: mobile, ...names }));
    await byPassword().forgotPassword();
    expect(services.sentTo('VERIFY_OTP')).toMatchObject([{ data: { otp: { email: 'asha@example.com' } } }]);
    expect(localStorage['UserName']).toBe(name);
  });

  it.each([
    ['initialRegistration', 2],
    ['requestOTPLoginForm', 1],
  ] as const)('an early "Resend?" on %s makes %i codes', async (screen, count) => {
    openInCheckout();
    const codes = TestBed.inject(SignInCodes);
    await codes.sendAndOpen(screen);
    await codes.resendCode();
    expect(services.sentTo('SEND_OTP')).toHaveLength(count);
  });
});
