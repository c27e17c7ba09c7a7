/** An address from outside, if it may be opened: absolute http(s) only. */
export function webUrl(text: unknown): string | undefined {
  if (typeof text !== 'string') return undefined;
  const address = text.trim();
  if (!/^https?:\/\//i.test(address) || !URL.canParse(address)) return undefined;
  return new URL(address).href;
}

export function openWebUrl(text: unknown): void {
  const address = webUrl(text);
  if (address) window.open(address, '_blank', 'noopener');
}

/** What a member typed as the company's web site, behind the given prefix, if it names a host. */
export function memberWebsite(typed: unknown, prefix: 'https://' | 'http://' | '//' = 'https://'): string | undefined {
  if (typeof typed !== 'string') return undefined;
  const rest = typed.trim().replace(/^https?:\/\//i, '');
  if (!/^[^\s/?#@:]+\.[^\s/?#@:]+([/:?#]\S*)?$/.test(rest)) return undefined;
  const address = prefix + rest;
  return webUrl(prefix === '//' ? `https:${address}` : address) && address;
}

export function telephoneLink(number: unknown): string {
  return `tel:${encodeURIComponent(String(number ?? '').trim())}`;
}

export function mailLink(address: unknown): string {
  return `mailto:${encodeURIComponent(String(address ?? '').trim())}`;
}
