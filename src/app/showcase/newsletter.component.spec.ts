/*
 * Works the newsletter form through its DOM, as a visitor would, and checks what is sent, which
 * alerts appear and what stays in the field. Each test starts with a new shop, an empty list of
 * alerts and a new form; the subscribe helper then types an address, presses the button, waits for
 * the replies and returns the paragraphs on show, which are the field's messages.
 */
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { AlertService, AlertType } from '../core/messages/alert.service';
import { FakeServices, openShop, replies } from '../core/testing/shop-under-test';
import { NewsletterComponent } from './newsletter.component';

let services: FakeServices;
let form: ComponentFixture<NewsletterComponent>;
let alerts: unknown[];

const field = () => (form.nativeElement as HTMLElement).querySelector('input') as HTMLInputElement;

async function subscribe(address: string): Promise<string[]> {
  field().value = address;
  // Setting the value from code tells Angular nothing; this event carries the text into the form
  // control.
  field().dispatchEvent(new Event('input'));
  (form.nativeElement as HTMLElement).querySelector('button')?.click();
  await replies();
  await form.whenStable();
  return [...(form.nativeElement as HTMLElement).querySelectorAll('p')].map(({ textContent }) => textContent ?? '');
}

beforeEach(() => {
  // Stands in for the scroll to the top that the component makes after a success.
  Object.assign(window, { scrollTo: () => undefined });
  services = openShop('Yestrum');
  alerts = [];
  // Listens before a test acts, so that no alert is missed, and keeps only the two parts that are
  // compared.
  TestBed.inject(AlertService)
    .onAlert()
    .subscribe(({ type, message }) => alerts.push([type, message]));
  form = TestBed.createComponent(NewsletterComponent);
  form.detectChanges();
});

it.each([
  ['', 'Email Id is required.'],
  ['meera@shop,example', 'Enter correct Email Id.'],
  [`${'m'.repeat(40)}@shop.example`, "Email can't be more than 50 characters long."],
  [`${'m'.repeat(50)}@shop`, 'Enter correct Email Id.', "Email can't be more than 50 characters long."],
  ['.meera@shop.example'],
])('refuses "%s"', async (address, ...faults) => {
  expect(await subscribe(address)).toEqual(faults);
  expect(field().getAttribute('aria-invalid')).toBe('true');
  expect(services.sentTo('SUBSCRIBE')).toEqual([]);
});

it('sends a valid address once and empties the field', async () => {
  let answer = (): void => undefined;
  // The reply is held back until answer is called, so the second press comes while the first
  // request is still open. A single recorded request shows that this press sent nothing.
  services.answer('SUBSCRIBE', () => new Promise((reply) => (answer = () => reply({ success: 1 }))));
  await subscribe('Meera@My-Shop.co.in');
  await subscribe('Meera@My-Shop.co.in');
  answer();
  await replies();
  form.detectChanges();
  // Typed with capitals above, but expected in small letters both in the payload and in find.
  const email = 'meera@my-shop.co.in';
  expect(services.sentTo('SUBSCRIBE')).toEqual([
    expect.objectContaining({
      payload: { customerSubcribe: { has_also_subscribed: true, email } },
      extras: { find: { email } },
    }),
  ]);
  expect(alerts).toEqual([[AlertType.Success, 'Subscribed Succesfully!']]);
  expect(field().value).toBe('');
});

// Four answers in turn: replies with success 0 end as warnings, failed requests as errors. Each
// kind comes once with a message of its own and once without, where the general text takes its
// place.
it('tells of a refusal and of a failure, and keeps the address', async () => {
  services.answer('SUBSCRIBE', { success: 0, message: 'You are on the list already.' });
  await subscribe('meera@shop.example');
  services.answer('SUBSCRIBE', { success: 0 });
  await subscribe('meera@shop.example');
  services.fail('SUBSCRIBE');
  await subscribe('meera@shop.example');
  services.fail('SUBSCRIBE', { statusCode: 403, message: 'Not from here.' });
  await subscribe('meera@shop.example');
  const unknown = 'Something bad happened. Please try again!';
  expect(alerts).toEqual([
    [AlertType.Warning, 'You are on the list already.'],
    [AlertType.Warning, unknown],
    [AlertType.Error, unknown],
    [AlertType.Error, 'Not from here.'],
  ]);
  expect(field().value).toBe('meera@shop.example');
});
