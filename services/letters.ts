import { action, done, flat, list, refused, type Answers, type Call } from './answer.ts';
import { matches, same, textAt, type Data } from './records.ts';
import { nextId, type Shop } from './shops.ts';

/** What customers send and somebody reads later: queries, feedback, enquiries, wish lists. */
const boxes = (shop: Shop, name: string) => shop.keep(`letters ${name}`, () => [] as Data[]);

const keep = (name: string) => (call: Call) => {
  const letter = { ...action(call, name), id: nextId() };
  boxes(call.shop, name).push(letter);
  return done([{ id: letter.id }]);
};

const wishes = 'wishlist_creation';

function changeWish(call: Call) {
  const wish = boxes(call.shop, wishes).find(one => same(one['id'], call.find['id']));
  if (!wish) return refused('This entry does not exist.');
  Object.assign(wish, Object.values(call.payload)[0], { id: wish['id'] });
  return done([{ id: wish['id'] }]);
}

function dropWish(call: Call) {
  const all = boxes(call.shop, wishes);
  const index = all.findIndex(one => same(one['id'], call.find['id']));
  if (index >= 0) all.splice(index, 1);
  return done([]);
}

const showWishes = (call: Call) => list(call, Object.keys(call.find).length ? boxes(call.shop, wishes).filter(wish => matches(wish, call.find)) : []);

/** Brochures and the header's query form come without an envelope. */
function query(call: Call) {
  if (!textAt(call.body, 'customer_email') && !textAt(call.body, 'customer_mobile')) return refused('Please tell us how to reach you.');
  boxes(call.shop, 'queries').push({ ...call.body, id: nextId() });
  return flat({ message: 'We will write to you soon.' });
}

export const letterAnswers = {
  CREATE_CONTACT_US: keep('create_contactus'),
  FEEDBACK_CREATE: keep('create_feedback'),
  INVESTOR_CREATE: keep('investor_creation'),
  ADD_ENQUIRY: keep('enquiry_creation'),
  CREATE_WISHLIST: keep(wishes),
  UPDATE_WISHLIST: changeWish,
  DELETE_WISHLIST: dropWish,
  GETALL_WISHLIST: showWishes,
  GETBYID_WISHLIST: showWishes,
  SENDYESTRUM_QUERY: query,
  DOWNLOAD_YESTRUM: query,
  DOWNLOAD_YESTRUM_BRENLOW: query,
} satisfies Answers;
