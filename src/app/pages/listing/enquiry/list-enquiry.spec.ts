/*
 * Checks the enquiry from the opened form to the request that is sent, and how shops differ in the
 * fields they demand. The tests share `ask`, which signs a customer in and opens the form for a
 * product.
 */
import { TestBed } from '@angular/core/testing';
import { ProductRecord } from '../../../core/records/records';
import { ShopTitle } from '../../../core/shop/shop-settings';
import { openShop } from '../../../core/testing/shop-under-test';
import { ListEnquiry } from './list-enquiry';

/**
 * The shop has to be opened before `ListEnquiry` is injected, since that service settles its rule
 * from the shop's title when it is created. The customer is stored before the form is opened.
 */
function ask(title: ShopTitle, product: ProductRecord) {
  const services = openShop(title);
  localStorage.setItem('UserId', '42');
  localStorage.setItem('UserName', 'Asha');
  localStorage.setItem('CustomerData', JSON.stringify({ email: 'asha@example.com', mobileNo: '9876543210' }));
  const controller = TestBed.inject(ListEnquiry);
  controller.submitEnquiry(product);
  const enquiry = controller.open();
  enquiry?.form.group.patchValue({ message: 'How much?' });
  return { services, enquiry };
}

describe('enquiries of the listing', () => {
  it('Kestrune asks about a product without a category too', async () => {
    const { services, enquiry } = ask('Kestrune', { id: 5, name: 'Peel', memberId: 'K5' });
    expect(enquiry?.form.group.valid).toBe(true);
    await enquiry?.send();
    // The stored id is the text "42", but the payload must carry the number 42. The missing
    // category is sent as an empty text.
    expect(services.sentTo('ORDER_UPDATION')[0].payload).toEqual({
      order_creation: {
        ...{ name: 'Asha', email: 'asha@example.com', phone_number: '9876543210', category: '', message: 'How much?' },
        ...{ member_id: 'K5', customer_id: 42, companyName: 'Peel', enquiry_status: true },
        ...{ status: 'New', system_label: 'New' },
      },
    });
  });

  it.each<ShopTitle>(['Tovrin', 'Yestrum', 'Dunmerrow'])('%s opens without a category, and misses it', (title) => {
    const { enquiry } = ask(title, { id: 5, name: 'Box' });
    expect(enquiry?.form.group.controls['category'].errors).toEqual({ required: true });
  });

  // A leading 6 passes at Kestrune and breaks Dunmerrow's pattern. Eleven digits break two rules
  // there, and the order of the names counts in the comparison.
  it.each<[ShopTitle, string, string[]]>([
    ['Kestrune', '6876543210', []],
    ['Dunmerrow', '7876543210', []],
    ['Dunmerrow', '6876543210', ['pattern']],
    ['Dunmerrow', '98765432101', ['maxlength', 'pattern']],
  ])('%s judges the typed mobile number %s', (title, mobile, faults) => {
    const control = ask(title, { id: 5 }).enquiry?.form.group.controls['phone_number'];
    control?.setValue(mobile);
    // Without such a control this gives `undefined`, which equals no list, so a missing field
    // cannot pass as a faultless one.
    expect(control && Object.keys(control.errors ?? {})).toEqual(faults);
  });
});
