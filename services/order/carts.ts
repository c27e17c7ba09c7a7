/*
 * Stores and lists carts in a map kept with each shop, keyed by browsing session, so that a later
 * upsert replaces the session's cart.
 */
import { action, done, list, refused, type Answers, type Call } from '../answer.ts';
import { matches, textAt, type Data } from '../records.ts';
import { nextId, type Shop } from '../shops.ts';

/** The copies that shops send of the carts in their customers' browsers, one for each browsing session. */
const cartsOf = (shop: Shop) => shop.keep('carts', () => new Map<string, Data>());

function upsert(call: Call) {
  const cart = action(call, 'cart_creation');
  const session = textAt(cart, 'session_id');
  if (!session) return refused('A cart needs a browsing session.');
  const carts = cartsOf(call.shop);
  // A known session keeps its id, and `id` comes last below so that one sent with the cart cannot
  // replace it.
  const id = carts.get(session)?.['id'] ?? nextId();
  carts.set(session, { ...cart, id });
  return done([{ id }]);
}

export const cartAnswers = {
  CART_KAFKA_UPSERT: upsert,
  // Without a session the answer is an empty list, not the carts of other customers.
  GETALLCARTITEMS: (call) =>
    list(
      call,
      call.find['session_id'] ? [...cartsOf(call.shop).values()].filter((cart) => matches(cart, call.find)) : [],
    ),
} satisfies Answers;
