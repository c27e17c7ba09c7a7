/*
 * Answers the requests for a shop's information pages with HTML, and the request for its contact
 * details with plain fields. Each page text is a function of the shop, and content turns such a
 * function into a handler that wraps the text in a single record. The questions and answers feed
 * both the HTML of their page and two separate lists. Nothing is stored here: an answer is built
 * anew from the shop's title, categories and settings on each call.
 */
import { list, type Answers, type Call } from './answer.ts';
import { at, listAt, textAt, type Data } from './records.ts';
import type { Shop } from './shops.ts';

/** The texts of a shop's information pages, as HTML. */

const paragraphs = (title: string, ...texts: string[]) =>
  `<h2>${title}</h2>${texts.map((text) => `<p>${text}</p>`).join('')}`;

/** Has inline styles, like texts from a shop owner's editor. */
const note = (text: string) =>
  `<p class="note" style="padding: 12px 16px; border-radius: 8px; background-color: #fff6dd">${text}</p>`;

function goodsOf(shop: Shop): string {
  // Up to three category names become a phrase that fits into a sentence. Tea, Coffee and Spices
  // give "tea, coffee and spices", two names are joined by "and" alone, one stands by itself, and
  // a shop without categories gets "good things".
  const names = shop.catalogue.categories.slice(0, 3).map((category) => category.name.toLowerCase());
  return names.length > 1 ? `${names.slice(0, -1).join(', ')} and ${names.at(-1)}` : (names[0] ?? 'good things');
}

/**
 * The check with satisfies keeps the type of each entry as written. That is why faq, which takes
 * no shop, can be called without an argument further down, while a misspelt page name is still a
 * type error.
 */
const texts = {
  about: (shop) =>
    paragraphs(
      `About ${shop.title}`,
      `${shop.title} began with one table, one telephone and a short list of ${goodsOf(shop)}. The list is longer now; the care is the same.`,
      'We know the people who make what we sell, we look at every parcel before it leaves, and we answer when you call.',
    ),
  blog: (shop) =>
    paragraphs(
      'How to choose well',
      `Customers often ask us where to begin with ${goodsOf(shop)}. Begin with the use: who is it for, how often, and where will it be kept?`,
      'Then look at the material before the price. What lasts twice as long is worth more than half as much again.',
    ),
  // The questions are declared further down. This works because the function runs when a request
  // comes, after the whole module has loaded; calling it while the module loads would throw.
  faq: () => questions.map(([question, answer]) => paragraphs(question, answer)).join(''),
  privacy: (shop) =>
    paragraphs(
      'What we keep, and why',
      `${shop.title} keeps your name, your addresses and your orders so that we can deliver and answer questions about them.`,
      'We never sell them. Delivery partners get what they need to find your door. Write to us and we delete what the law lets us delete.',
    ),
  terms: (shop) =>
    paragraphs(
      'Orders and prices',
      `An order with ${shop.title} becomes binding once we confirm it. Prices are those shown when you order.`,
      'If something cannot be delivered, we tell you within two working days and return your money.',
    ),
  cancellation: () =>
    paragraphs(
      'If you change your mind',
      'You can cancel an order free of charge until it leaves our hands: open it under "My Orders" and press "Cancel".',
      'What was paid comes back the same way within seven working days.',
    ),
  returns: () =>
    paragraphs(
      'If something is wrong',
      'Did it arrive damaged, or is it the wrong thing? Tell us within seven days, with a picture, and we replace it or return your money.',
    ) + note('Food, and goods made to your order, can only be returned when the fault is ours.'),
  delivery: () =>
    paragraphs(
      'When your parcel comes',
      'Orders placed before noon leave on the same working day. Most addresses are reached within two to five days.',
      'You see the charge for your address before you pay.',
    ),
} satisfies Record<string, (shop: Shop) => string>;

/**
 * Called once per page when the handlers are listed, it returns the function that answers
 * requests. The text is built inside that inner function, because the shop is known only from the
 * call.
 */
const content = (text: (shop: Shop) => string) => (call: Call) => list(call, [{ id: 1, content: text(call.shop) }]);

/**
 * The order here is the order on the page and in both lists of the answer, so a new pair needs no
 * change elsewhere.
 */
const questions: [question: string, answer: string][] = [
  ['How do I follow my order?', 'Sign in and open "My Orders". Each order shows where it stands.'],
  ['Can I change the address after ordering?', 'Yes, until the order has been packed. Please call us.'],
  ['Which ways to pay are there?', 'Cards, bank transfer and mobile payment, and cash where we deliver ourselves.'],
  ['Do you deliver everywhere?', 'To almost every postcode. Enter yours at checkout and you see the charge.'],
  [
    'How do I return something?',
    'Write to us within seven days and keep the packaging. We send somebody to collect it.',
  ],
];

/** The two lists belong together by position. */
const faqs = (call: Call) =>
  list(call, [
    {
      id: 1,
      content: texts.faq(),
      faq_details: questions.map(([title]) => ({ title })),
      faq_details_desc: questions.map(([, description]) => ({ description })),
    },
  ]);

function contact(call: Call) {
  // The contact details come from the shop's own settings. The parts of the address are a list
  // there and become one line: "5 Beach Road" and "Chennai" give "5 Beach Road, Chennai".
  const details = at(call.shop.settings.texts, 'contact');
  const record: Data = {
    id: 1,
    contact_email: textAt(details, 'email'),
    contact_number: textAt(details, 'phone'),
    address: listAt(details, 'address').join(', '),
  };
  return list(call, [record]);
}

/**
 * The questions have a handler of their own because their record carries the two lists beside the
 * HTML.
 */
export const contentAnswers = {
  GET_ABOUT_US: content(texts.about),
  GET_ALL_BLOG: content(texts.blog),
  GET_ALL_FAQ: faqs,
  GET_ALL_PRIVACY_POLICY: content(texts.privacy),
  GET_ALL_TERMS_AND_CONDITION: content(texts.terms),
  GET_CANCELLATIONPOLICY: content(texts.cancellation),
  GET_RETURNPOLICY: content(texts.returns),
  GET_ALL_SHIPPING_AND_DELIVERY: content(texts.delivery),
  CONTACTUS_GETALL: contact,
} satisfies Answers;
