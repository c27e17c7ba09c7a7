/** What a browser loads by a URL: a page, script, picture or file. */
export interface Page {
  status: number;
  type: string;
  /**
   * Text for pages and drawings, bytes for other files.
   */
  body: string | Uint8Array;
  headers?: Record<string, string>;
}

const style = `
  body { font: 1.1rem/1.5 system-ui, sans-serif; margin: 0; min-height: 100vh; display: grid; place-content: center; justify-items: center; text-align: center; background: #f4f5f7; color: #23262b }
  h1 { font-size: 1.3rem } .amount { font-size: 2rem; font-weight: 700; margin: 0 }
  a { display: inline-block; min-width: 7rem; padding: .7rem 1rem; border: 1px solid #8a9099; border-radius: .5rem; color: inherit; text-decoration: none }
  a.yes { background: #17683a; border-color: #17683a; color: #fff } img { max-width: 100%; max-height: 90vh }`;

/**
 * Works in a single pass, so the ampersands it writes are not escaped again: `<` becomes `&#60;`.
 */
export const escaped = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * The title is plain text and escaped here, in both places. The content goes in as markup, so
 * callers must escape any text in it themselves.
 */
export function html(title: string, content: string): Page {
  const body = `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${escaped(title)}</title><style>${style}</style><main><h1>${escaped(title)}</h1>${content}</main></html>`;
  // A caller that needs another status or more headers spreads this result and overrides them.
  return { status: 200, type: 'text/html; charset=utf-8', body };
}
