const token =
  /\s*("(?:[^"\\\p{Cc}]|\\(?:["\\/bfnrt]|u[\da-fA-F]{4}))*"|-?(?:0|[1-9]\d*)(?:\.\d+)?(?:[eE][+-]?\d+)?\b|(?:true|false|null)\b|[{}[\],:])/uy;

/** A quote too few or too many: no text goes on in the next line. */
const hasOddQuotes = (line: string) => line.replace(/\\./g, '').split('"').length % 2 === 0;

const withinText = 'Write a quote within a text as \\".';

/** What follows a text that an unmarked quote has ended too soon. */
const goesOn = /^([^\s,:\]}/#]| +\p{L})/u;

function unreadable(rest: string): string {
  if (rest.startsWith('"')) return 'has a "\\" between quotes. Write "/" in its place.';
  if (/^[/#]/.test(rest)) return 'has a comment. None can stand in this file.';
  const word = /^[^\s,:]*/.exec(rest)?.[0] ?? '';
  return `lacks quotes around ${word}${/^[‘’“”„']/.test(word) ? ': only straight double ones (") count' : ''}.`;
}

/**
 * The first place where a text is no JSON, as its line and what is wrong there, for owners who have never heard of JSON.
 * The engine's own words differ from version to version, and mostly name no line.
 */
export function jsonFault(text: string): string | undefined {
  if (/[\0\uFFFD]/.test(text))
    return ' is not saved as UTF-8. Choose that in your editor, where it asks for an encoding.';
  const odd = text.split('\n').findIndex(hasOddQuotes);
  if (odd >= 0) return `:${odd + 1} lacks a quote ("), or has one too many. ${withinText}`;

  const at = (place: number, words: string) => `:${text.slice(0, place).split('\n').length} ${words}`;
  /** The closing brackets that are still to come. */
  const open: string[] = [];
  let expected: 'value' | 'name' | ':' | ',' = 'value';
  let before = '';
  let end = 0;
  while (text.slice(end).trim()) {
    if (expected === ',' && before.startsWith('"') && goesOn.test(text.slice(end)))
      return at(end, `has a text that ends too soon: ${before}. ${withinText}`);
    const start = text.length - text.slice(end).trimStart().length;
    token.lastIndex = start;
    const sign = token.exec(text)?.[1];
    if (!sign) return at(start, unreadable(text.slice(start)));
    const isText = sign.startsWith('"');
    const closes = sign === open.at(-1) && (expected === ',' || before === '{' || before === '[');
    if (closes) {
      open.pop();
      expected = ',';
    } else if (expected === ',') {
      if (!open.length) return at(start, `has a ${sign} too many.`);
      if (sign !== ',') return at(end, `lacks a "${/^[}\]]/.test(sign) ? open.at(-1) : ','}" after ${before}`);
      expected = open.at(-1) === '}' ? 'name' : 'value';
    } else if (before === ',' && /^[}\],]/.test(sign)) {
      return at(end, 'has a comma too many: none may stand behind the last entry.');
    } else if (expected === ':') {
      if (sign !== ':') return at(end, `lacks a ":" after ${before}`);
      expected = 'value';
    } else if (expected === 'name') {
      if (!isText) return at(start, `has ${sign} where the name of a setting has to be, in quotes.`);
      expected = ':';
    } else if (sign === '{' || sign === '[') {
      open.push(sign === '{' ? '}' : ']');
      expected = sign === '{' ? 'name' : 'value';
    } else if (/^[\]},:]/.test(sign)) {
      return at(end, `lacks a value after ${before}`);
    } else expected = ',';
    before = sign;
    end = token.lastIndex;
  }
  return open.length || !before ? at(end, `lacks a "${open.at(-1) ?? '{'}" at its end.`) : undefined;
}
