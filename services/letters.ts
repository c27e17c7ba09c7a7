import { action, done, flat, refused, type Answers, type Call } from './answer.ts';
import { textAt } from './records.ts';
import { nextId } from './shops.ts';

/** Queries, feedback and investors' forms. They are checked and thrown away. */
const receive = (name: string, needed?: string) => (call: Call) => {
  const letter = action(call, name);
  if (needed && !textAt(letter, needed).trim()) return refused('The letter has no text.');
  return done([{ id: nextId() }]);
};

/** The header's query form comes without an envelope. */
function query(call: Call) {
  if (!textAt(call.body, 'customer_email') && !textAt(call.body, 'customer_mobile'))
    return refused('Please tell us how to reach you.');
  return flat({ message: 'We will write to you soon.' });
}

export const letterAnswers = {
  CREATE_CONTACT_US: receive('create_contactus', 'queries'),
  FEEDBACK_CREATE: receive('create_feedback', 'queries'),
  INVESTOR_CREATE: receive('investor_creation'),
  SENDYESTRUM_QUERY: query,
} satisfies Answers;
