/** A URL from outside, if it may be opened: absolute http(s) only. */
export function webUrl(text: unknown): string | undefined {
  if (typeof text !== 'string') return undefined;
  if (!/^https?:\/\//i.test(text.trim())) return undefined;
  // not URL.canParse: web views before iOS 17 and Chrome 120 lack it
  try {
    return new URL(text.trim()).href;
  } catch {
    return undefined;
  }
}

export function openWebUrl(text: unknown): void {
  const url = webUrl(text);
  if (url) window.open(url, '_blank', 'noopener');
}

/** Where a parameter says to go next, if that is inside the app; else the home page. For the router only. */
export function inAppUrl(text: unknown): string {
  return typeof text === 'string' && /^\/(?![/\\])/.test(text) ? text : '/';
}

/** What a member typed as the company's web site, behind the given prefix, if it names a host. */
export function memberWebsite(typed: unknown, prefix: 'https://' | 'http://' | '//' = 'https://'): string | undefined {
  if (typeof typed !== 'string') return undefined;
  const rest = typed.trim().replace(/^https?:\/\//i, '');
  if (!/^[^\s/?#@:]+\.[^\s/?#@:]+([/:?#]\S*)?$/.test(rest)) return undefined;
  const url = prefix + rest;
  return webUrl(prefix === '//' ? `https:${url}` : url) && url;
}

export function telephoneLink(number: string | number | undefined): string {
  return `tel:${encodeURIComponent(String(number ?? '').trim())}`;
}

export function mailLink(address: string | undefined): string {
  // the sign between name and domain is part of the URL's syntax
  return `mailto:${encodeURIComponent((address ?? '').trim()).replace('%40', '@')}`;
}
