/*
 * Drives the enquiry dialog as a customer would, through its text box and buttons, against an
 * order service whose replies the tests release by hand. That lets a test close the dialog, type
 * on or send another enquiry while a request is still waiting. What counts is the text on show,
 * the messages sent and the alerts raised.
 */
import { TestBed } from '@angular/core/testing';
import { AlertService } from '../../core/messages/alert.service';
import { LocalService } from '../../core/storage/local.service';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { EnquiryDialogComponent } from './enquiry-dialog.component';
import { EnquiryOpener } from './enquiry-opener';
import { shopEnquiries } from './shop-enquiries';

/**
 * Signs a customer in before it creates the dialog, which stays without an enquiry until `ask`
 * gives it one. A test that needs no dialog can call this just for the shop and its storage.
 */
function open() {
  const services = openShop('Tovrin');
  const storage = TestBed.inject(LocalService);
  // Called again with another id, it stands for a change of customer.
  const signIn = (id: string) => {
    storage.set('UserId', id);
    storage.set('CustomerData', JSON.stringify({ email: `${id}@example.com`, mobileNo: '9876543210' }));
  };
  signIn('42');
  storage.set('UserName', 'Asha');
  const view = TestBed.createComponent(EnquiryDialogComponent);
  // Asking again for the same id makes the enquiry anew, so text that reappears comes from the
  // draft and not from the dialog.
  const ask = async (id: number) => {
    const product = { id, name: `Course ${id}`, categories: [{ categories: 'Baking' }] };
    view.componentRef.setInput('enquiry', TestBed.inject(EnquiryOpener).about(product, shopEnquiries.Tovrin));
    await view.whenStable();
  };
  const message = () => document.querySelector<HTMLTextAreaElement>('dialog textarea');
  const write = (text: string) => {
    const box = message();
    if (!box) throw new Error('No enquiry is open.');
    box.value = text;
    // Setting the value from code raises no event, and the form would not hear of the new text.
    box.dispatchEvent(new Event('input'));
  };
  // A selector that finds nothing is passed over, so it is the expectations after it that have to
  // show the effect.
  const press = async (selector: string) => {
    document.querySelector<HTMLElement>(selector)?.click();
    await replies();
    await view.whenStable();
  };
  /** Every request to the order service waits for one call of these. */
  const accept: (() => void)[] = [];
  const reply = { success: 1, result: { data: [{ id: 77 }] } };
  // Each request adds its own release to `accept`, so position 0 is the first one sent, and they
  // can be answered in any order.
  services.answer('ORDER_UPDATION', () => new Promise((done) => accept.push(() => done(reply))));
  const accepted = async (position: number) => {
    accept[position]();
    await replies();
    await view.whenStable();
  };
  const sent = () =>
    services
      .sentTo('ORDER_UPDATION')
      .map(({ payload }) => (payload?.['order_creation'] as { message: string }).message);
  return { ask, accepted, message, press, sent, signIn, write };
}

const [close, submit] = ['dialog [aria-label="Close"]', 'dialog [type=submit]'];

it('closes and forgets what was typed when the customer goes', async () => {
  const { ask, message, signIn, write } = open();
  await ask(1);
  write('And in June?');
  // The new UserId is what tells the dialog that the customer has gone.
  signIn('43');
  await replies();
  expect(message()).toBeNull();
  await ask(1);
  expect(message()?.value).toBe('');
});

it('keeps what was typed through a closed dialog until it is accepted', async () => {
  const { ask, accepted, message, press, write } = open();
  await ask(1);
  write('From May on?');
  await press(close);
  // Another product has a draft of its own, so its box is empty although the first text is kept.
  await ask(2);
  expect(message()?.value).toBe('');
  await press(close);
  await ask(1);
  expect(message()?.value).toBe('From May on?');

  await press(submit);
  await accepted(0);
  expect(message()).toBeNull();
  await ask(1);
  expect(message()?.value).toBe('');
});

it('sends a second enquiry while the first one is under way, but none of them twice', async () => {
  const { ask, accepted, message, press, sent, write } = open();
  const success = vi.spyOn(TestBed.inject(AlertService), 'success');
  // The second SUBMIT of each round comes while the first is unanswered, and must not send again.
  // Closing leaves the request under way.
  for (const [id, text] of [
    [1, 'One'],
    [2, 'Two'],
  ] as const) {
    await ask(id);
    write(text);
    await press(submit);
    await press(submit);
    await press(close);
  }
  // The reopened draft still knows that it is being sent: this SUBMIT adds nothing, and the list
  // stays at two.
  await ask(1);
  await press(submit);
  expect(sent()).toEqual(['One', 'Two']);

  // Course 2 is accepted while course 1 is on show. The dialog must keep "One", and the alert
  // names the course because it is not the one in view.
  await accepted(1);
  expect(message()?.value).toBe('One');
  await accepted(0);
  expect(message()).toBeNull();
  expect(success.mock.calls.map(([text]) => text)).toEqual(['Course 2: Request Submitted', 'Request Submitted']);
});

it('stays open when the customer has typed on, and says that this was not sent', async () => {
  const { ask, accepted, message, press, sent, write } = open();
  const warn = vi.spyOn(TestBed.inject(AlertService), 'warn');
  await ask(1);
  write('From May on');
  await press(submit);
  // Typed after SUBMIT but before the reply, so the first request carries only "From May on".
  write('From May on, or June?');
  await accepted(0);
  expect([message()?.value, warn.mock.calls.length]).toEqual(['From May on, or June?', 1]);
  // The longer text goes out as a second request, hence position 1 in the next line.
  await press(submit);
  await accepted(1);
  expect([message(), sent()]).toEqual([null, ['From May on', 'From May on, or June?']]);
});

it('judges what is typed, but not what the shop has stored', () => {
  open();
  // Has to follow `open`, which stores an address in small letters that this one replaces.
  TestBed.inject(LocalService).set(
    'CustomerData',
    JSON.stringify({ email: 'Asha@Example.com', mobileNo: '9876543210' }),
  );
  const product = { id: 1, name: 'Course 1', categories: [{ categories: 'Baking' }] };
  const email = TestBed.inject(EnquiryOpener).about(product, shopEnquiries.Tovrin)?.form.group.controls['email'];
  expect([email?.value, email?.valid]).toEqual(['Asha@Example.com', true]);
  // Without a dot and an ending after the @, the address fails once it is typed.
  email?.setValue('Asha@Example');
  expect(email?.valid).toBe(false);
});
