/*
 * Starts the whole fleet of services and tests it over HTTP, in the way the shops call it. Each
 * request goes through ask, which finds the port and path for a key in the endpoint table. The
 * tests share one fleet and the accounts in it, so they use different mobile numbers or shops
 * where a change by one would disturb another. The last test closes the fleet and starts it again,
 * which is why it has to stay at the end.
 */
import assert from 'node:assert/strict';
import { createCipheriv } from 'node:crypto';
import { createServer, type Server } from 'node:http';
import { after, before, describe, test } from 'node:test';
import { endpoints, type EndpointKey } from '../src/app/core/endpoints/endpoint-table.ts';
import { startFleet, startFleetAside, type Fleet } from './fleet.ts';
import type { Data } from './records.ts';
import { readShops } from './shops.ts';

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- replies are read as the shops read them
type Reply = any;

const yarrowin = 'http://yarrowin.localhost';
const vospery = 'http://vospery.localhost';
const vindrakol = 'http://vindrakol.localhost';

/**
 * This is reassigned by the last test, so the closing hook reads it when it runs and closes
 * whichever fleet is current.
 */
let fleet: Fleet;
before(async () => {
  fleet = await startFleetAside();
});
after(() => fleet.close());

async function ask(key: EndpointKey, domain_name: string, more: Data = {}): Promise<Reply> {
  const [port, path] = endpoints[key];
  // The ports in the table are moved by the shift of the running fleet.
  const response = await fetch(`http://127.0.0.1:${port + fleet.shift}${path}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ ...(domain_name && { domain_name }), ...more }),
  });
  // The body is returned whatever the HTTP status was, so the tests can look at refusals as well.
  return response.json();
}

/**
 * The conditions go into find, and whatever else is given, such as paging, stands beside it.
 */
const asking = (find: Data, more: Data = {}) => ({ extras: { find, ...more } });

/**
 * Sends a code and checks it, which leaves one check for the next request that needs one. It
 * counts for a minute and for a single request.
 */
async function verifiedCode(domain: string, mobile: string): Promise<void> {
  await ask('SEND_OTP', domain, { data: { otp: { countrycode: '+91', mobile, otppurpose: 'login' } } });
  assert.equal((await ask('VERIFY_OTP', domain, { data: { otp: { userotp: '123456', mobile } } })).success, 1);
}

describe('listing', () => {
  // The first page with up to 500 products, so that the length of the data can be compared with
  // the total.
  const listing = (find: Data, more: Data = {}) =>
    ask(
      'GET_FILTER_PRODUCTS',
      yarrowin,
      asking(find, { pagination: true, paginationDetails: { limit: 1, pagesize: 500 }, ...more }),
    );
  // A facet is an object whose first value is the list of its entries, whatever the key is called.
  const names = (facet: Reply) => (Object.values(facet)[0] as { name: string }[]).map((entry) => entry.name);

  test('several choices at once leave the goods that hold them all, and a facet keeps its own other names', async () => {
    const all = (await listing({ brand: [], category: '' })).result;
    // The choices are read from the first product, so at least one product holds them all and the
    // test depends on no names from the catalogue.
    const [first] = all.data;
    const category = first.categories[0].categories;
    const brand = first.brand.name;
    // A band is named by its limits. With "500-1000", a price of 500 belongs to it and a price of
    // 1000 does not.
    const price = names(all.filters[5]).find((band) => {
      const [low = 0, high = 0] = band.split('-').map(Number);
      return first.pricing.raw.price >= low && first.pricing.raw.price < high;
    });

    // The empty theme list stands for no choice and must not filter anything out.
    const { result } = await listing({ brand: [brand], category: [category], price: [price], theme: [] });
    const holds = (product: Reply) =>
      product.brand?.name === brand && product.categories.some((entry: Reply) => entry.categories === category);
    // An upper limit is needed too: without it, a service that ignored the choices could pass when
    // all goods happen to fit.
    assert.ok(result.data.length > 0 && result.data.length < all.data.length);
    assert.ok(result.data.every(holds));
    assert.deepEqual(result.total, { value: result.data.length });
    assert.equal(result.filters.length, 13);

    const byBrand = (await listing({ brand: [brand] })).result;
    // Choosing one brand must leave the other brands on offer, or a customer could not add a
    // second one.
    assert.deepEqual(names(byBrand.filters[1]), names(all.filters[1]));
    // Two brands may come as a list or as one text with a comma, and both must find the same
    // number of products.
    assert.deepEqual(
      (await listing({ brand: names(all.filters[1]).slice(0, 2).join(',') })).result.data.length,
      (await listing({ brand: names(all.filters[1]).slice(0, 2) })).result.data.length,
    );
  });

  test('pages follow one another in price order, and page 0 is the first', async () => {
    // In this request limit is the number of the page, and pagesize says how many products it
    // holds.
    const page = async (limit: number, sortorder: number) =>
      (
        await listing(
          { brand: [] },
          {
            paginationDetails: { limit, pagesize: 10 },
            sorting: true,
            sortingDetails: { sortfield: 'pricing.raw.price', sortorder },
          },
        )
      ).result.data as { id: number; pricing: { raw: { price: number } } }[];
    // A sort order of -1 puts the cheapest first, and 1 puts the dearest first.
    const [zero, first, second, dearest] = await Promise.all([page(0, -1), page(1, -1), page(2, -1), page(1, 1)]);
    const prices = [...first, ...second].map((product) => product.pricing.raw.price);
    assert.deepEqual(zero, first);
    // Two pages of ten must have twenty different ids, so no product appears on both.
    assert.equal(new Set([...first, ...second].map((product) => product.id)).size, 20);
    // The prices are copied before sorting, because sort works in place and the list would
    // otherwise be compared with itself.
    assert.deepEqual(
      prices,
      [...prices].sort((a, b) => a - b),
    );
    // If the sort order were ignored, this would be the cheapest product and could not cost more
    // than the twentieth.
    assert.ok(dearest[0].pricing.raw.price > prices.at(-1)!);
  });
});

describe('sign-in', () => {
  test('a code signs in once, for the identifier and the shop it was checked for', async () => {
    const signIn = (domain: string) => ask('OTP_LOGIN', domain, { username: '9876543210' });
    // Without any check, even a known number is refused.
    assert.equal((await signIn(yarrowin)).success, 0);
    await ask('SEND_OTP', yarrowin, { data: { otp: { mobile: '9876543210' } } });
    assert.equal(
      (await ask('VERIFY_OTP', yarrowin, { data: { otp: { userotp: '000000', mobile: '9876543210' } } })).success,
      0,
    );
    // A wrong code leaves no check behind.
    assert.equal((await signIn(yarrowin)).success, 0);

    await verifiedCode(yarrowin, '9876543210');
    // The same number has an account in both shops, so this refusal shows that the check belongs
    // to the other shop. It does not use up the check there.
    assert.equal((await signIn(vospery)).success, 0);
    const reply = await signIn(yarrowin);
    assert.equal(reply.success, 1);
    assert.equal(reply.user.phoneNumber, '9876543210');
    // The shops read the user at the top level of this reply.
    assert.ok(!('result' in reply));
    // The sign-in above has used the only check.
    assert.equal((await signIn(yarrowin)).success, 0);
  });

  // The account with this number has no e-mail address at first, so adding one needs a check for
  // each of the two.
  test('an address is attached with the codes of both, and a code that was sent can be checked again', async () => {
    const [mobile, email] = ['9876543212', 'stranger@example.com'];
    const attach = async () => (await ask('OTP_LOGIN', vospery, { username: mobile, email })).success;
    const check = (otp: Data) => ask('VERIFY_OTP', vospery, { data: { otp: { userotp: '123456', ...otp } } });
    await ask('SEND_OTP_EMAIL', vospery, { data: { otp: { email } } });
    await check({ email });
    // Only the address has been checked so far. The refusal must not use up that check, because
    // useVerified looks at all identifiers before it takes any.
    assert.equal(await attach(), 0);
    await verifiedCode(vospery, mobile);
    // Now the number is checked too, and the earlier check of the address still counts.
    assert.equal(await attach(), 1);
    // Checking a code does not remove the note that it was sent, so the same code passes again
    // within its ten minutes.
    assert.equal((await check({ mobile })).success, 1);
  });

  test('no check is left over to open the account that an address has just joined', async () => {
    // This number belongs to sample account 106, which has neither an address nor a password.
    const [mobile, attached, changed] = ['9876543215', 'attached@example.com', 'changed@example.com'];
    const checked = async (email: string) => {
      await ask('SEND_OTP_EMAIL', yarrowin, { data: { otp: { email } } });
      await ask('VERIFY_OTP', yarrowin, { data: { otp: { userotp: '123456', email } } });
    };
    // twice, as after a typing mistake in the number's code
    await checked(attached);
    // Signing in takes one check of the address. The second would remain if attaching the address
    // did not drop it.
    await checked(attached);
    await verifiedCode(yarrowin, mobile);
    assert.equal((await ask('OTP_LOGIN', yarrowin, { username: mobile, email: attached })).success, 1);
    // With a check left over, the address alone would open the account here.
    assert.equal((await ask('OTP_LOGIN', yarrowin, { username: attached })).success, 0);

    await checked(changed);
    // The same account gets another address, this time through its profile, which has to drop the
    // check as well.
    const update = { payload: { customer_creation: { email: changed } }, ...asking({ id: 106 }) };
    assert.equal((await ask('UPDATE_CUSTOMER', yarrowin, update)).success, 1);
    assert.equal((await ask('OTP_LOGIN', yarrowin, { username: changed })).success, 0);
  });

  test("a sign-up by code keeps its password as typed, and takes nobody else's address or number", async () => {
    // Each try needs a check of its own, because a refused sign-up has already used one.
    const signUp = async (username: string, more: Data) => {
      await verifiedCode(yarrowin, username);
      return ask('OTP_LOGIN', yarrowin, { username, customer_type: 'individual customer', ...more });
    };
    // The address differs from that of a sample customer only by its capital letter, so it counts
    // as taken.
    assert.equal((await signUp('9000000002', { email: 'Customer@example.com' })).success, 0);
    // Five letters are one too few.
    assert.equal((await signUp('9000000002', { password: 'short' })).success, 0);
    // The spaces at both ends belong to the password and must survive the sign-up.
    const password = ' two words ';
    // The text given as an address is another mobile number. It must not reserve that number, and
    // the last line shows that its owner still gets an account of their own.
    const first = await signUp('9000000002', { email: '9000000003', password });
    assert.equal((await ask('LOGIN', yarrowin, { username: `9000000002-${yarrowin}`, password })).success, 1);
    assert.notEqual((await signUp('9000000003', {})).user.id, first.user.id);
  });

  test('nobody gets a list of customers, or an approval by registering as a member', async () => {
    // A status fits many customers and a list of ids names several, so both get an empty list.
    for (const find of [{ status: 'Approved' }, { id: [101, 102] }])
      assert.deepEqual((await ask('GETALL_USERS', vindrakol, asking(find))).result.data, []);
    const mobile = '9000000004';
    await verifiedCode(vindrakol, mobile);
    // The member gives no id and no status. This shop approves its accounts, so the new one has to
    // wait.
    await ask('ADD_MEMBER', vindrakol, { payload: { create_member: { mobile, password: 'secret1' } } });
    const { data } = (await ask('GETALL_USERS', vindrakol, asking({ phone_number: mobile }))).result;
    assert.equal(data[0].status, 'Pending');
  });

  test("a known member id registers with that member's verified number alone", async () => {
    const quelmar = 'http://quelmar.localhost';
    const register = async (memberId: unknown, mobile: string) =>
      (await ask('ADD_MEMBER', quelmar, { payload: { create_member: { memberId, mobile, password: 'secret1' } } }))
        .success;
    // The spellings differ in case, in spaces and in an invisible character, but all of them mean
    // the same member. The number used is not the member's, so none may pass.
    for (const memberId of ['QM1001', ' qm1001 ', 'QM 1001', 'QM1001\u200b', ['QM1001', '']]) {
      // The check is spent before the numbers are compared, so each round needs a new one. Without
      // it, the refusal would only show that a check was absent.
      await verifiedCode(quelmar, '9000000005');
      assert.equal(await register(memberId, '9000000005'), 0);
    }
    // Here the number is the right one, but nobody has checked it yet.
    assert.equal(await register('QM1001', '9000011001'), 0);
    await verifiedCode(quelmar, '9000011001');
    assert.equal(await register('QM1001', '9000011001'), 1);
  });

  test('a password opens the account of its own shop only and is never returned', async () => {
    const signIn = (username: string, password: string) => ask('LOGIN', yarrowin, { username, password });
    assert.equal((await signIn(`customer@example.com-${yarrowin}`, 'Sample#123')).success, 1);
    // A password is compared exactly, so a small first letter makes it wrong.
    assert.equal((await signIn(`customer@example.com-${yarrowin}`, 'sample#123')).statusCode, 401);
    // The request still goes to the first shop, but the username ends with the domain of the
    // other, so no account is looked up.
    assert.equal((await signIn(`customer@example.com-${vospery}`, 'Sample#123')).statusCode, 401);
    const found = await ask('GETALL_USERS', yarrowin, asking({ phone_number: '9876543210' }));
    assert.equal(found.result.data.length, 1);
    // The whole reply is searched as text, so the password would be found in any field.
    assert.ok(!JSON.stringify(found).includes('Sample#123'));
  });

  test('unknown customers are no error, a guest finds nobody, and a new account waits where shops approve', async () => {
    const customer = async (domain: string, find: Data) => await ask('GET_CUSTOMER', domain, asking(find));
    assert.deepEqual((await ask('GETALL_USERS', yarrowin, asking({ phone_number: '9000000000' }))).result.data, []);
    // These are the ids that a guest's request may carry, and none of them may match an account.
    for (const id of ['', null, 0]) assert.deepEqual((await customer(vindrakol, { id })).result.data, []);
    assert.deepEqual((await customer(vindrakol, {})).result.data, []);

    await verifiedCode(vindrakol, '9000000001');
    // An unknown number with a customer type signs up and is signed in by the same request.
    const { user } = await ask('OTP_LOGIN', vindrakol, {
      username: '9000000001',
      email: '',
      password: 'secret1',
      customer_type: 'individual customer',
    });
    assert.equal((await customer(vindrakol, { id: user.id })).result.data[0].status, 'Pending');
    // The id was given out in one shop, and the other shop must not find an account by it.
    assert.deepEqual((await customer(yarrowin, { id: user.id })).result.data, []);
  });
});

test('an order travels enciphered, belongs to its shop and is placed once', async () => {
  // The key and the starting value come from the first shop's settings, although the orders below
  // are for two shops.
  const { key, iv } = readShops()[0].settings.environment.orderCipher;
  const submit = (domain_name: string, id: unknown, label: string) => {
    const order = {
      customer_id: 7,
      shipping: { items_total_quantity: 2, deliveries: [] },
      product_details: { products: [{ product_id: 1, quantity: 2 }] },
    };
    // The domain is inside the enciphered text, which is why ask gets an empty one and leaves it
    // out of the outer body.
    const text = JSON.stringify({
      domain_name,
      payload: { order, new_value: { status: label, system_label: label } },
      extras: { find: { id } },
    });
    const cipher = createCipheriv('aes-256-ctr', key, Buffer.from(iv, 'hex'));
    // Counter mode adds no padding, so update already returns the whole text and nothing is left
    // for a final call.
    return ask('ORDER_UPDATION', '', { payload: cipher.update(text, 'utf8', 'hex') });
  };
  // An empty id creates the order, and the later calls use the id from this reply.
  const { id } = (await submit(yarrowin, '', 'Pending')).result.data[0];
  // The other shop must not confirm the order, and its try must leave it open for the right one.
  assert.equal((await submit(vospery, id, 'Confirmed')).success, 0);
  assert.equal((await submit(yarrowin, id, 'Confirmed')).success, 1);
  // A second confirmation would place the same order twice.
  assert.equal((await submit(yarrowin, id, 'Confirmed')).success, 0);

  // The customer's id is a text here and was a number in the order, and the two must still match.
  // A limit of 5 with a pageSize of 1 has to return the order, so these fields do not mean what
  // they do in the product listing, where limit is the page.
  const mine = asking(
    { customer_id: '7', system_label: ['Confirmed'] },
    { pagination: true, paginationDetails: { limit: 5, pageSize: 1 } },
  );
  assert.deepEqual(
    (await ask('GETALL_ORDERS', yarrowin, mine)).result.data.map((order: { id: number }) => order.id),
    [id],
  );
  assert.equal((await ask('GETALL_ORDERS', vospery, mine)).result.total_count, 0);
});

test('a promotion prices the whole line', async () => {
  const { data } = (await ask('GET_ALL_PRODUCTS', yarrowin, asking({}))).result;
  // Any product with a discount text will do, so the test does not depend on a fixed id.
  const product_id = data.find((product: { discounts_text?: unknown[] }) => product.discounts_text?.length).id;
  const price = async (quantity: number) =>
    (await ask('STRUCTURED_PROMOTION', yarrowin, asking({ product_id, product_cost: 590, quantity }))).result.data
      .discount_summary[0];
  // A single piece gets no discount.
  assert.equal((await price(1)).discount_amount, 0);
  // Two pieces at 590 cost 1180. The discount of 59 is taken once from that sum, which leaves 1121
  // for the line and 560.5 for each piece.
  const { discount_amount, after_dicount_price, per_quantity_amount } = await price(2);
  assert.deepEqual([discount_amount, after_dicount_price, per_quantity_amount], [59, 1121, 560.5]);
});

test('a free sample without lines is refused', async () => {
  // The order is marked as a registration offer but its list of products is empty.
  const order = { other_details: { is_registration_offer: true }, product_details: { products: [] } };
  assert.equal(
    (await ask('ORDER_UPDATION', yarrowin, { payload: { order }, extras: { find: { id: '' } } })).success,
    0,
  );
});

// last, because connections to the fleet that it closes would be used again
test('a taken port is named, and nothing stays open', async () => {
  await fleet.close();
  // The shift is kept so that the new fleet uses the same ports as the one just closed.
  const { shift } = fleet;
  const port = endpoints.LOGIN[0] + shift;
  // A plain server takes the port of the sign-in service, and the test goes on once it is
  // listening.
  const other = await new Promise<Server>((started) => {
    const server = createServer().listen(port, '127.0.0.1', () => started(server));
  });
  // The space after the number in the pattern keeps a longer number that begins with the same
  // digits from matching.
  await assert.rejects(startFleet({ shift }), new RegExp(`Port ${port} `));
  // The port has to be free again before the next start.
  await new Promise((closed) => other.close(closed));
  // Starting on the same ports works only if the failed start has left none of them open. It also
  // gives the closing hook a running fleet.
  fleet = await startFleet({ shift });
});
