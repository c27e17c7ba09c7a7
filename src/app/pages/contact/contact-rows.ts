/*
 * Builds the label and value rows of the contact block for the current shop. contactRows looks up
 * a source by the shop's name, lets it pick name, phone, e-mail and address from the shop's texts
 * or the first outlet, and then wraps these in rows. The small sources build on company and
 * override single values, so the spread has to come before the override.
 */
import { OutletRecord } from '../../catalogue/outlet-loader';
import { mailLink, telephoneLink, webUrl } from '../../core/navigation/safe-url';
import { ShopTitle } from '../../core/shop/shop-settings';
import { ContactTexts } from '../../core/shop/shop-texts';
import { Store } from '../../core/shop/store';

/** A label and its value. Line breaks in the value are kept. */
export interface ContactRow {
  readonly label: string;
  readonly value?: string;
  readonly link?: string;
  readonly newWindow?: true;
}

/** A range of numbers, or two in one text, cannot be dialled. */
export const phoneRow = (label: string, value = ''): ContactRow => ({
  label,
  value,
  link: /^\+?[\d ]+$/.test(value) ? telephoneLink(value) : undefined,
});

/**
 * An empty value gives an empty link, which templates treat as no link.
 */
export const mailRow = (label: string, value = ''): ContactRow => ({ label, value, link: value && mailLink(value) });

interface Values {
  readonly name?: string;
  readonly phone?: string;
  readonly email?: string;
  readonly address?: string;
}

type Source = (texts: Partial<ContactTexts>, shop: ShopTitle, outlet?: OutletRecord) => Values;

const company: Source = ({ company, phone, email, address }) => ({
  name: company,
  phone,
  email,
  address: address?.join(', '),
});
const shop: Source = (texts, name) => ({ ...company(texts, name), name });
/**
 * The undefined overrides the number from the spread; phoneRow turns it into an empty text, so the
 * label stays.
 */
const withoutPhone: Source = (texts, name) => ({ ...shop(texts, name), phone: undefined });
const person: Source = (texts, name) => ({ ...company(texts, name), name: texts.person, phone: texts.mobile });

/**
 * Ignores the shop's texts. Before the outlet is there, everything is undefined except the
 * address, which is an empty text.
 */
const firstOutlet: Source = (_texts, _name, outlet) => {
  const { name, phone, email, address1, city, state, zipcode } = outlet ?? {};
  const joined = (sign: string, ...parts: (string | undefined)[]) => parts.filter(Boolean).join(sign);
  // Empty parts are left out together with their sign. With x, y, z and 9 the steps give "x,y",
  // then "x,y, z", then "x,y, z - 9"; without the zipcode it ends at "x,y, z".
  return { name, phone, email, address: joined(' - ', joined(', ', joined(',', address1, city), state), zipcode) };
};

/** By the shop's name. A shop that is not here shows the labels alone. */
const sources: Partial<Record<ShopTitle, Source>> = {
  Quelmar: company,
  Umbrel: company,
  Harrowind: company,
  Dristafel: shop,
  'Marvolt Cosmetics': shop,
  Trelmont: (texts, name) => ({ ...shop(texts, name), address: [texts.company, texts.address].flat().join(', ') }),
  Dunmerrow: (texts, name) => ({
    ...shop(texts, name),
    phone: [texts.phone, texts.mobile].filter(Boolean).join(' / '),
  }),
  Vindrakol: (texts, name) => ({ ...shop(texts, name), address: [name, texts.address].flat().join('\n') }),
  Tovrin: person,
  Hestimor: person,
  Vospery: firstOutlet,
  Pelvandy: firstOutlet,
  Wendalis: firstOutlet,
  Salvinth: firstOutlet,
  Gremtoll: withoutPhone,
  Elstoven: withoutPhone,
  Yarrowin: withoutPhone,
  Quirrel: withoutPhone,
  // The last part of the address gets its own line: Firm with a, b, c becomes "Firm", "a, b" and
  // "c" on three lines. Only the name is put in capitals.
  Yestrum: ({ company, phone, email, address = [] }) => ({
    name: company?.toUpperCase(),
    phone,
    email,
    address: [company, address.slice(0, -1).join(', '), address.at(-1)].join('\n'),
  }),
};

/** Whether the values come only with the outlet service's reply. */
export const waitsForOutlet = ({ identity }: Store) => sources[identity.NAME] === firstOutlet;

/** The shop's contact details; none where it shows no such block. */
export function contactRows(store: Store, outlet?: OutletRecord): ContactRow[] {
  // An empty list makes the contact area leave out the whole block, not just the values.
  if (store.is('Gorvella', 'Moribel', 'Elstoven', 'Ostrevy', 'Yarrowin', 'Quirrel')) return [];
  const { NAME } = store.identity;
  const texts = store.texts('contact');
  const { name, phone, email, address } = sources[NAME]?.(texts, NAME, outlet) ?? {};
  const rows: ContactRow[] = [
    phoneRow('Mobile:', phone),
    mailRow('Email:', email),
    { label: 'Address:', value: address },
  ];
  // The name goes in front of the rows already built. Vospery has no such row.
  if (!store.is('Vospery')) rows.unshift({ label: store.is('Yestrum') ? 'Contact:' : 'Contacts:', value: name });
  if (NAME === 'Umbrel')
    rows.push({ label: 'Website:', value: texts.website, link: webUrl(texts.website), newWindow: true });
  return rows;
}
