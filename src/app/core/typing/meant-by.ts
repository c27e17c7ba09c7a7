/** Digits as the keyboards for Hindi, Tamil or Arabic type them. */
const foreignDigit = /[^\P{Nd}0-9]/gu;
/** Marks of direction and the like, which come along when text is pasted. The two joiners belong to Indian words. */
const invisibleSigns = /(?![\u200c\u200d])\p{Cf}/gu;

/** Unicode has the digits of every script from 0 to 9 in a row. */
function plainDigit(digit: string): string {
  const code = digit.codePointAt(0) ?? 0;
  let first = code;
  while (/\p{Nd}/u.test(String.fromCodePoint(first - 1))) first--;
  return String((code - first) % 10);
}

/** Arabic keyboards have signs of their own for the decimal point and between thousands. */
export function withPlainDigits(typed: string): string {
  return typed.replace(foreignDigit, plainDigit).replaceAll('\u066b', '.').replaceAll('\u066c', ',');
}

function text(typed: string): string {
  return withPlainDigits(typed).replace(invisibleSigns, '').replace(/\s/g, ' ').trim();
}

function code(typed: string): string {
  return withPlainDigits(typed).replace(/[\s\p{Cf}]/gu, '');
}

/** Some messages write it "123-456". */
function oneTimeCode(typed: string): string {
  return code(typed).replace(/\p{Pd}/gu, '');
}

/** Without the commas of "1,000" and "1,00,000". That of "1,5" and "0,500" stays: it is a point. */
function number(typed: string): string {
  return code(typed).replace(/^[1-9]\d{0,2}(,\d{2,3})*,\d{3}(?!\d)/, (whole) => whole.replaceAll(',', ''));
}

/** India is 330 minutes before Greenwich. */
const clockIsIndian = () => new Date().getTimezoneOffset() === -330;

/** Whoever gives an e-mail address where both will do means that. */
function mobile(typed: string): string {
  const number = code(typed).replace(/[\p{Pd}().]/gu, '');
  if (!/^\+?\d+$/.test(number)) return code(typed);
  // people in India and their browsers put a 0 before the ten digits, but in Britain "07911 123456" is a number of its own
  if (number.startsWith('07') && !clockIsIndian()) return number;
  // ten digits are a number of their own, also when they begin with 91, and a landline needs its 0
  return number.replace(/^((\+|00)?91)?0?(?=[6-9]\d{9}$)/, '');
}

/** Only India's lose their blank or hyphen: in other countries it belongs to the postcode. */
function postcode(typed: string): string {
  const digits = code(typed).replace(/[\p{Pd}.]/gu, '');
  return /^\d{6}$/.test(digits) ? digits : text(typed);
}

/**
 * What people mean by what they type, as rules and services expect it. Phones add blanks, browsers fill in
 * "+91 98765 43210", and a PIN code is written "600 017".
 */
export const meantBy = {
  /** A name, or other words. */
  text,
  /** What has no blanks, but may have hyphens: a coupon, a tax number. */
  code,
  oneTimeCode,
  number,
  /** An e-mail address as it was typed: an account is known by it exactly so. */
  email: code,
  /** The same one for services that have only ever been given small letters. */
  lowerCaseEmail: (typed: string) => code(typed).toLowerCase(),
  /** A mobile number, or an e-mail address in its place. */
  mobile,
  postcode,
} as const;

export type TypedKind = keyof typeof meantBy;
