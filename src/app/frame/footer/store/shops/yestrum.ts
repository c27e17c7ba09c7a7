/*
 * Stacks a newsletter section, the shopping section and a closing one; an entry's `link` goes to
 * `navigateToList` as the category.
 */
import { contactOf } from '../../sections/footer-words';
import { shopping } from '../footer-pieces';
import { FooterRow } from '../store-footer';

export const row: FooterRow = (footer) => {
  const { logo, icons, contact } = footer.words;
  // `email` is taken out of the rest so that its text can be the address with a full stop.
  const { email, ...rest } = contactOf(contact, 'globe');
  return [
    { kind: 'newsletter', logo, placeholder: 'Enter your mail..', button: 'SUBSCRIBE', icons },
    shopping(footer, ({ link }) => footer.navigateToList(link), {
      ...rest,
      email: email && { ...email, text: `${email.address}.` },
    }),
    { kind: 'poweredBy' },
  ];
};
