/*
 * Checks the contact rows of typical shops and the behaviour of the help centre. The first part
 * runs contactRows against one set of texts and compares the joined rows. The second works on a
 * real HelpCentre with a signed-in customer and covers paging, late replies and a change of
 * customer.
 */
import { TestBed } from '@angular/core/testing';
import { RequestEnvelope } from '../../core/records/records';
import { ShopTitle } from '../../core/shop/shop-settings';
import { Store } from '../../core/shop/store';
import { LocalService } from '../../core/storage/local.service';
import { openShop, replies } from '../../core/testing/shop-under-test';
import { contactRows } from './contact-rows';
import { HelpCentre } from './queries/help-centre';
import { QueryOrdersComponent } from './queries/query-orders.component';

/**
 * Short, distinct values show in the joined text which field a row was taken from.
 */
const contact = {
  company: 'Firm',
  person: 'Ann',
  phone: '1',
  mobile: '2',
  email: 'e',
  address: ['a', 'b', 'c'],
  website: 'w',
};
const outlet = { name: 'Shed', phone: '3', email: 'o', address1: 'x', city: 'y', state: 'z', zipcode: '9' };

// The third entry is the outlet. Kestrune gets one too, to show that a shop without a source
// ignores it, while Vospery has none and so shows the state before the reply. Quirrel expects an
// empty text because it has no rows at all.
it.each<[ShopTitle, string, object?]>([
  ['Umbrel', 'Contacts:Firm|Mobile:1|Email:e|Address:a, b, c|Website:w'],
  ['Gremtoll', 'Contacts:Gremtoll|Mobile:|Email:e|Address:a, b, c'],
  ['Trelmont', 'Contacts:Trelmont|Mobile:1|Email:e|Address:Firm, a, b, c'],
  ['Dunmerrow', 'Contacts:Dunmerrow|Mobile:1 / 2|Email:e|Address:a, b, c'],
  ['Vindrakol', 'Contacts:Vindrakol|Mobile:1|Email:e|Address:Vindrakol\na\nb\nc'],
  ['Tovrin', 'Contacts:Ann|Mobile:2|Email:e|Address:a, b, c'],
  ['Yestrum', 'Contact:FIRM|Mobile:1|Email:e|Address:Firm\na, b\nc'],
  ['Pelvandy', 'Contacts:Shed|Mobile:3|Email:o|Address:x,y, z - 9', outlet],
  ['Vospery', 'Mobile:|Email:|Address:'],
  ['Kestrune', 'Contacts:|Mobile:|Email:|Address:', outlet],
  ['Quirrel', ''],
])('the contact details of %s', (shop, shown, first = undefined) => {
  openShop(shop, { contact });
  const rows = contactRows(TestBed.inject(Store), first);
  expect(rows.map(({ label, value = '' }) => label + value).join('|')).toBe(shown);
});

describe('the help centre', () => {
  const signIn = (userid: number) => TestBed.inject(LocalService).set('CustomerData', JSON.stringify({ userid }));

  function openCentre() {
    vi.spyOn(window, 'scrollTo').mockReturnValue();
    const services = openShop('Kestrune');
    TestBed.configureTestingModule({ providers: [HelpCentre] });
    signIn(4);
    return { services, help: TestBed.inject(HelpCentre) };
  }

  it('hides pending orders only, and goes back to page 1 when the number of orders changes', async () => {
    const { services } = openCentre();
    const data = ['pending', 'Awaiting Payment', 'Confirmed'].map((system_label, id) => ({
      id,
      system_label,
      customer_id: 4,
    }));
    let total_count = 11;
    // The function reads total_count at each reply, so raising the variable later changes the next
    // answer.
    services.answer('GETALL_ORDERS', () => ({ success: 1, result: { data, total_count } }));
    const { orders } = TestBed.createComponent(QueryOrdersComponent).componentInstance;
    // The tick runs the effect that watches the total; the second wait is for the request this
    // effect may send.
    const settle = async () => {
      await replies();
      TestBed.tick();
      await replies();
    };
    await settle();
    expect(orders.data()?.map(({ id }) => id)).toEqual([1, 2]);
    await orders.load(2);
    await settle();
    total_count = 12;
    await orders.load(3);
    await settle();
    const pageOf = ({ extras }: RequestEnvelope) => extras?.paginationDetails;
    // pageSize carries the page number. Pages 1, 2 and 3 are asked for here; the reply to page 3
    // raises the total from 11 to 12, so the list itself asks for page 1 again.
    expect(services.sentTo('GETALL_ORDERS').map(pageOf)).toEqual(
      [1, 2, 3, 1].map((pageSize) => ({ limit: 5, pageSize })),
    );
  });

  it('lets a late reply close only the dialog that was sent', async () => {
    const { help } = openCentre();
    help.writeQuery({ id: 1 });
    help.query()?.form.patchValue({ queries: 'Where is it?' });
    // Not awaited yet: the dialog has to be closed and opened for order 2 while the first query is
    // still under way.
    const sending = help.sendData();
    help.cancelData();
    help.writeQuery({ id: 2 });
    await sending;
    expect(help.query()?.order?.id).toBe(2);
  });

  it("drops one customer's orders when another one signs in", () => {
    const { help } = openCentre();
    help.showOrderQuery();
    help.writeQuery({ id: 1 });
    // Customer 4 was signed in before, so both the open list and the begun query are cleared. A
    // query begun by a guest would stay.
    signIn(5);
    expect([help.show(), help.query()]).toEqual([false, undefined]);
  });
});
