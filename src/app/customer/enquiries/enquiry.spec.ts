/*
 * Checks the rule for a chosen picture and the sending of enquiries, with the upload's reply and
 * the order service replaced by prepared answers. The sender's tests look at three things
 * together: what was sent, what the customer was told, and which order id is left in
 * sessionStorage.
 */
import { TestBed } from '@angular/core/testing';
import { AlertService } from '../../core/messages/alert.service';
import { AppService } from '../../core/requests/app.service';
import { openShop } from '../../core/testing/shop-under-test';
import { EnquirySender } from './enquiry-sender';
import { pictureFault } from './picture-check';

describe('the check of a chosen picture', () => {
  // With a limit of 2000 the border lies between 2,000,499 and 2,000,500 bytes, as if the size
  // were rounded to whole thousands first. An ending passes in capitals or in small letters, but
  // not mixed as in "Png".
  it.each([
    ['drawing.PNG', 2_000_499, undefined],
    ['my.drawing.gif', 1, undefined],
    ['drawing.png', 2_000_500, 'sizehigh'],
    ['drawing.pdf', 0, 'sizezero'],
    ['drawing.Png', 1, 'type'],
    ['drawing', 1, 'type'],
  ])('%s of %i bytes: %s', (name, size, fault) => expect(pictureFault({ name, size }, 2000)).toBe(fault));
});

describe('the enquiry sender', () => {
  // Both files are called "image.jpg", so only the key, which comes back at the front of
  // `originalname`, tells them apart.
  const files = new Map(['front', 'back'].map((key) => [key, new File([key], 'image.jpg')]));
  const stored = (key: string) => ({ originalname: `${key}_image.jpg`, location: `https://files.example/${key}` });

  // The empty default reply is for tests that send no files and so never reach the upload.
  function open(uploadReply: object = {}) {
    const services = openShop('Tovrin');
    services.answer('ORDER_UPDATION', { success: 1, result: { data: [{ id: 77 }] } });
    vi.spyOn(TestBed.inject(AppService), 'sendImage').mockResolvedValue(uploadReply);
    return { services, sender: TestBed.inject(EnquirySender), error: vi.spyOn(TestBed.inject(AlertService), 'error') };
  }

  it('sends two at once, keeps the id where it is told to, and names the one that the customer has left', async () => {
    const { sender, services } = open();
    const success = vi.spyOn(TestBed.inject(AlertService), 'success');
    // A subject that returns undefined leaves the alert without a prefix, as the second call
    // shows.
    const send = (subject?: string) => sender.send({}, { orderId: 'keep', subject: () => subject });
    expect(await Promise.all([send('Baking'), send()])).toEqual([true, true]);
    expect(services.sentTo('ORDER_UPDATION')).toHaveLength(2);
    expect(success.mock.calls.map(([text]) => text)).toEqual(['Baking: Request Submitted', 'Request Submitted']);
    expect(sessionStorage.getItem('orderID')).toBe('{"orderId":77}');
  });

  it.each([
    ['signs out', '42', null, []],
    ['makes way for another one', '42', '43', []],
    ['signs in as a guest', null, '42', ['Request Submitted']],
  ])('when the customer %s meanwhile, the alerts are right', async (_, before, after, alerts) => {
    const { sender, services } = open();
    const signIn = (id: string | null) => (id ? localStorage.setItem('UserId', id) : localStorage.removeItem('UserId'));
    const success = vi.spyOn(TestBed.inject(AlertService), 'success');
    sessionStorage.setItem('orderID', '{"orderId":3}');
    signIn(before);
    // The customer changes while the request is under way, after the sender has noted who is here.
    // A guest who signs in still counts as present.
    services.answer('ORDER_UPDATION', () => {
      signIn(after);
      return { success: 1, result: { data: [{ id: 77 }] } };
    });
    // True in each row, because the service has accepted the enquiry even if nobody is left to be
    // told.
    expect(await sender.send({}, { orderId: 'keep' })).toBe(true);
    expect(success.mock.calls.map(([text]) => text)).toEqual(alerts);
    expect(sessionStorage.getItem('orderID')).toContain(`"orderId":${alerts.length ? 77 : 3}`);
  });

  it('tells files of one name apart, in whatever order they come back', async () => {
    // The reply is in reverse, while the URLs are expected in the order of `files`.
    const data = [stored('back'), stored('front')];
    const { sender, services } = open({ success: 1, status_code: 200, result: { data } });
    await sender.send({}, { orderId: 'remove', files });
    expect(services.sentTo('ORDER_UPDATION')[0].payload).toMatchObject({
      order_creation: { imageFile: ['https://files.example/front', 'https://files.example/back'] },
    });
  });

  // The second reply lacks only `status_code`, and the third has one usable entry for two files.
  // Neither may pass for a finished upload.
  it.each([
    ['is refused', { success: 0, status_code: 200 }],
    ['is not confirmed', { success: 1, result: { data: [stored('front'), stored('back')] } }],
    ['loses a file', { success: 1, status_code: 200, result: { data: [stored('front'), null] } }],
  ])('sends nothing and says so when the upload %s', async (_, reply) => {
    const { sender, services, error } = open(reply);
    sessionStorage.setItem('orderID', '{"orderId":3}');
    expect(await sender.send({}, { orderId: 'remove', files })).toBe(false);
    expect(services.sentTo('ORDER_UPDATION')).toEqual([]);
    expect(error).toHaveBeenCalledOnce();
    // The id stays despite "remove", since a failed upload ends the sending before the checkout's
    // order is touched.
    expect(sessionStorage.getItem('orderID')).toBe('{"orderId":3}');
  });
});
