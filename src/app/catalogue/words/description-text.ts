import { ProductRecord } from '../../core/records/records';

/** Markup as text on one line. The parsed document loads and runs nothing. */
export function textOf(markup: string | undefined): string {
  if (!markup) return '';
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  body.querySelectorAll('script, style, title, noscript, iframe').forEach((unread) => unread.remove());
  body.querySelectorAll('br, p, div, li, td, th, h1, h2, h3, h4, h5, h6').forEach((block) => {
    block.before(' ');
    block.after(' ');
  });
  return (body.textContent ?? '').replace(/\s+/g, ' ').trim();
}

/** A product's description without its markup. */
export function descriptionText({ description }: ProductRecord): string {
  return textOf(description?.['description']);
}
