/** What a screen reader hears once a list has changed. */
export function foundText(total: number, page: number, pages: number): string {
  return pages > 1 ? `${total} found, page ${page} of ${pages}` : `${total} found`;
}
