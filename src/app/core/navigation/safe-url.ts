import { insidePhoneShell } from '../phone-shell';

/** A URL from outside, if it may be opened: absolute http(s) only. */
export function webUrl(text: unknown): string | undefined {
  if (typeof text !== 'string') return undefined;
  if (!/^https?:\/\//i.test(text.trim())) return undefined;
  // not URL.canParse: Chrome before 120, Safari before 17 and Firefox before 115 lack it
  try {
    return new URL(text.trim()).href;
  } catch {
    return undefined;
  }
}

export function openWebUrl(text: unknown): void {
  const url = webUrl(text);
  if (!url) return;
  if (insidePhoneShell()) pressLink(url);
  else window.open(url, '_blank', 'noopener');
}

/** The phone app has no other windows, and `PhoneLinks` says where a link opens. */
function pressLink(href: string): void {
  const link = Object.assign(document.createElement('a'), { href, hidden: true });
  document.body.append(link);
  link.click();
  link.remove();
}

/** Where a parameter says to go next, if that is inside the app; else the home page. For the router only. */
export function inAppUrl(text: unknown): string {
  return typeof text === 'string' && /^\/(?![/\\])/.test(text) ? text : '/';
}

/**
 * Where a link of served markup leads, as the browser itself reads it: `/\host` and `https:host` name other hosts too.
 * A page of the app or a place on this one comes back as the link that opens it here. "outside" is all the rest of the
 * web, the shop's own files too. What is no web page, such as a telephone number, gives nothing. `home` is the URL of
 * the shop's first page.
 */
export function linkTarget(link: string, home = new URL('.', document.baseURI)): `#${string}` | 'outside' | undefined {
  let url: URL;
  try {
    url = new URL(link, home);
  } catch {
    return undefined;
  }
  if (url.protocol !== home.protocol || url.host !== home.host) {
    return /^https?:$/.test(url.protocol) ? 'outside' : undefined;
  }
  if ([home.pathname, location.pathname].includes(url.pathname)) {
    return `#${url.href.includes('#') ? url.hash.slice(1) : '/'}`;
  }
  if (!url.pathname.startsWith(home.pathname) || /\.\w+$/.test(url.pathname)) return 'outside';
  return `#/${url.pathname.slice(home.pathname.length)}${url.search}`;
}

/** What a member typed as the company's web site, behind the given prefix, if it names a host. */
export function memberWebsite(typed: unknown, prefix: 'https://' | 'http://' | '//' = 'https://'): string | undefined {
  if (typeof typed !== 'string') return undefined;
  const rest = typed.trim().replace(/^https?:\/\//i, '');
  if (!/^[^\s/\\?#@:]+\.[^\s/\\?#@:]+(:\d+)?([/?#]\S*)?$/.test(rest)) return undefined;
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
