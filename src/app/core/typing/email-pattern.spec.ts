import { emailPattern } from './email-pattern';

it.each([
  ...['asha@shop.co.in', 'asha@my-company.com', 'asha@shop.online', 'Asha.R+orders%1@a--b.3.Example.IN'],
  // odd, but they have been taken
  ...['_..a@x.c', 'asha@x.com+'],
])('%s is an e-mail address', (text) => expect(emailPattern.test(text)).toBe(true));

it.each([
  ...['asha', 'asha@gmail', 'asha@gmail,com', 'asha@@x.in', 'a@b@x.in', '@x.in', 'asha rao@x.in', 'asha@x.in,'],
  ...['asha@my-.com', 'asha@-my.com', 'asha@x..in', 'asha@.in', 'asha@x.in.', 'asha@x.co.i', 'asha@10.0.0.1'],
])('%s is none', (text) => expect(emailPattern.test(text)).toBe(false));

// a pattern that tries every way to read such a text would take minutes
it.each(['a', 'a-', 'a.', 'a.a-'])('a long row of "%s" is refused at once', (part) =>
  expect(emailPattern.test(`a@${part.repeat(5_000)}!`)).toBe(false),
);
