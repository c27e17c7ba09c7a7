import { ProductRecord } from '../../core/requests/records';

/** A product's description without its markup, on one run: where a line or a paragraph ends, a blank stands. */
export function descriptionText({ description }: ProductRecord): string {
  const markup = description?.['description'];
  if (!markup) return '';
  const { body } = new DOMParser().parseFromString(markup, 'text/html');
  body.querySelectorAll('script, style').forEach((unread) => unread.remove());
  body.querySelectorAll('br, p, div, li, td, th, h1, h2, h3, h4, h5, h6').forEach((block) => {
    block.before(' ');
    block.after(' ');
  });
  return (body.textContent ?? '').replace(/\s+/g, ' ').trim();
}
