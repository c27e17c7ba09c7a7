/*
 * Checks the enquiries of the product page from opening to sending, without a button or a dialog.
 * Each test builds its enquiry from a rule through EnquiryOpener and then looks at the request,
 * the form's faults, the address or the message that follows. The services are fakes, and the
 * customer is signed in unless a test removes the `UserId`.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AlertService } from '../../../../core/messages/alert.service';
import { AppService } from '../../../../core/requests/app.service';
import { ProductRecord } from '../../../../core/records/records';
import { FakeServices, openShop, replies } from '../../../../core/testing/shop-under-test';
import { Enquiry } from '../../../../customer-forms/enquiry/enquiry-form';
import { EnquiryOpener } from '../../../../customer-forms/enquiry/enquiry-opener';
import { enquiryRules } from './enquiry-rules';

type Kind = keyof typeof enquiryRules;

const box: ProductRecord = {
  id: 5,
  name: 'Box',
  categories: [{ categories: 'Cartons' }],
  color: [{ name: 'STANDARD shades' }, { name: 'Red' }],
};
let services: FakeServices;

/**
 * Makes the same call as ProductEnquiryComponent. Undefined means that the customer gets no form.
 */
function open(kind: Kind, product = box): Enquiry | undefined {
  return TestBed.inject(EnquiryOpener).about(product, enquiryRules[kind]);
}

// Set anew before each test, because one of them signs the customer out.
beforeEach(() => {
  services = openShop('Kestrune');
  localStorage.setItem('UserId', '42');
  localStorage.setItem('UserName', 'Asha');
  localStorage.setItem('CustomerData', JSON.stringify({ email: 'asha@example.com', mobileNo: '9876543210' }));
});

describe('enquiries of the product page', () => {
  // The object holds what a rule adds to the common fields, and the number counts the image
  // uploads. `customer_id` is the text '42' under the generic rule and the number 42 at Tovrin.
  // The nulls matter: `toEqual` passes over undefined properties, but not over null.
  it.each<[Kind, object, number]>([
    ['generic', { customer_id: '42' }, 0],
    ['Tovrin', { customer_id: 42 }, 0],
    ['Dunmerrow', { product_name: 'Box', diameter: null, e_length: null, quantity: null }, 1],
    [
      'Yestrum',
      {
        product_name: 'Box',
        ...{ e_length: null, thickness: null, height: null, width: null, quantity: null },
        color: 'Black',
        usage: 'One Time',
      },
      0,
    ],
  ])('%s sends its own record, and leaves the session without an order', async (kind, own, uploads) => {
    // Stubbed before anything is sent, so that Dunmerrow's one upload gets a successful answer
    // with an empty list.
    const upload = vi.spyOn(TestBed.inject(AppService), 'sendImage');
    upload.mockResolvedValue({ success: 1, status_code: 200, result: { data: [] } });
    // Laid down beforehand, so that its absence at the end shows that sending removed it.
    sessionStorage.setItem('orderID', '{"orderId":3}');
    const enquiry = open(kind);
    // Only the message is typed in; name, address, number and category in the request come from
    // storage and the product.
    enquiry?.form.group.patchValue({ message: 'How much?' });

    expect(await enquiry?.send()).toBe(true);
    expect(services.sentTo('ORDER_UPDATION')[0].payload).toEqual({
      order_creation: {
        ...{ name: 'Asha', email: 'asha@example.com', phone_number: '9876543210', category: 'Cartons' },
        ...{ message: 'How much?', companyName: 'Box', status: 'New', system_label: 'New', enquiry_status: true },
        ...own,
      },
    });
    expect(upload).toHaveBeenCalledTimes(uploads);
    expect(sessionStorage.getItem('orderID')).toBeNull();
  });

  // Blanks alone count as missing. A phone number of nine digits breaks the pattern, one of eleven
  // the length. Yestrum's rows give real numbers, which Angular's own length validator passes
  // over, and still expect eleven digits to be refused.
  it.each<[Kind, string, unknown, string[]]>([
    ['generic', 'message', ' \n ', ['required']],
    ['generic', 'email', 'asha@example', ['pattern']],
    ['generic', 'phone_number', '987654321', ['pattern']],
    ['generic', 'phone_number', '98765432101', ['maxlength']],
    ['Yestrum', 'phone_number', 98765432101, ['maxlength']],
    ['Yestrum', 'phone_number', 9876543210, []],
  ])('%s judges %s %j', (kind, name, value, faults) => {
    const control = open(kind)?.form.group.controls[name];
    control?.setValue(value);
    // A control that does not exist gives undefined, which fails even where no faults are
    // expected.
    expect(control && Object.keys(control.errors ?? {})).toEqual(faults);
  });

  // The login address carries the way back: `%2F` is the encoded path '/', and 5 is the id of the
  // box.
  it.each<[Kind, string]>([
    ['Yestrum', '/login-new?url=%2F&productId=5'],
    ['Dunmerrow', '/login-new?url=%2F&productId=5'],
  ])('%s sends a guest to %s', async (kind, url) => {
    localStorage.removeItem('UserId');
    // The answer is undefined at once, while the navigation ends later; hence the wait before the
    // address is read.
    expect(open(kind)).toBeUndefined();
    await replies();
    expect(TestBed.inject(Router).url).toBe(url);
  });

  it('says so when a product without a category gets no dialog', async () => {
    const error = vi.spyOn(TestBed.inject(AlertService), 'error');
    // This product has an id alone, and the generic rule sets `needsCategory`.
    expect(open('generic', { id: 5 })).toBeUndefined();
    await replies();
    expect(error).toHaveBeenCalledOnce();
  });
});
