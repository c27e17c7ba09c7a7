/** The shop that plain `localhost` opens: a file of `shops/` without its ending. */
export const configuredShop = process.env['SHOP'] || 'yarrowin';

export const port = Number(process.env['PORT'] || 4200);

/**
 * LINK=no leaves the compiler's scripts as they are. The shops work without the joining, but a first visit takes longer.
 */
export const joinsScripts = process.env['LINK'] !== 'no';

/** Kilobytes (1000 bytes) of Brotli-compressed script and style. A compile over them fails. */
export const budgets = {
  /** Everything that index.html loads before the first page opens. */
  firstLoad: 130,
  /** One file that is loaded later, such as a page. */
  laterChunk: 40,
};
