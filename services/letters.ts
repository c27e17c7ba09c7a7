import { action, done, flat, refused, type Answers, type Call } from './answer.ts';
import { textAt, type Data } from './records.ts';
import { nextId, type Shop } from './shops.ts';

/** What customers send and somebody reads later: queries, feedback, investors' forms. */
const boxes = (shop: Shop, name: string) => shop.keep(`letters ${name}`, () => [] as Data[]);

const keep = (name: string) => (call: Call) => {
  const letter = { ...action(call, name), id: nextId() };
  boxes(call.shop, name).push(letter);
  return done([{ id: letter.id }]);
};

/** The header's query form comes without an envelope. */
function query(call: Call) {
  if (!textAt(call.body, 'customer_email') && !textAt(call.body, 'customer_mobile')) return refused('Please tell us how to reach you.');
  boxes(call.shop, 'queries').push({ ...call.body, id: nextId() });
  return flat({ message: 'We will write to you soon.' });
}

export const letterAnswers = {
  CREATE_CONTACT_US: keep('create_contactus'),
  FEEDBACK_CREATE: keep('create_feedback'),
  INVESTOR_CREATE: keep('investor_creation'),
  SENDYESTRUM_QUERY: query,
} satisfies Answers;
