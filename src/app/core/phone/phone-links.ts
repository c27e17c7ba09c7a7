import { Injectable, inject } from '@angular/core';
import { Store } from '../shop/store';
import { linkTarget } from '../navigation/safe-url';

const withoutWww = (host: string) => host.replace(/^www\./, '');

/**
 * The phone app runs at a URL of its own, and whoever writes a link means the shop's website. So a pressed link is first
 * read as the website reads it: a page of the shop opens here, and its files open where they are. Everything else is the
 * phone's: the shell hands what lies on another host to the phone's browser, or to the app that the phone has for it.
 */
@Injectable({ providedIn: 'root' })
export class PhoneLinks {
  private readonly website = new URL('/', inject(Store).identity.DOMAIN_NAME);

  watch(): void {
    // before the views' own listeners, which may read the link too
    addEventListener('click', ({ target }) => this.settle((target as Element).closest?.('a, area')), true);
  }

  private settle(link?: Element | null): void {
    const written = link?.getAttribute('href');
    if (!link || !written) return;
    const url = this.onWebsite(written);
    // a mistyped URL would show an empty page in place of the app, and no button leads back from there
    if (!url) return link.removeAttribute('href');
    const target = linkTarget(url.href, this.website);
    if (!target) return;
    // Android's shell saves no file, but the phone's browser does
    link.removeAttribute('download');
    if (target === 'outside') return link.setAttribute('href', url.href);
    // another window would be the phone's browser
    link.removeAttribute('target');
    if (!written.startsWith('#')) link.setAttribute('href', target);
  }

  private onWebsite(link: string): URL | undefined {
    const { protocol, host, port } = this.website;
    let url: URL;
    try {
      url = new URL(link, this.website);
    } catch {
      return undefined;
    }
    // a text may name the app's own host, and what it leads to there would open in the app's window
    const isHome = url.host === location.host || withoutWww(url.host) === withoutWww(host);
    if (/^https?:$/.test(url.protocol) && isHome) {
      Object.assign(url, { protocol, host, port });
      url.pathname = url.pathname.replace(/^\/index\.html$/, '/');
    }
    return url;
  }
}
