import { dirname, join, relative, sep } from 'node:path';
import { root } from './run.mjs';

/** What each folder of src/app may import besides itself. Folders that stand in no list import freely: the app's own root files. */
const uses = {
  core: [],
  ui: ['core'],
  customer: ['core'],
  cart: ['core', 'customer'],
  order: ['core', 'cart', 'customer'],
  showcase: ['core', 'ui', 'cart', 'customer'],
  frame: ['core', 'ui', 'cart', 'customer', 'order', 'showcase'],
  pages: ['core', 'ui', 'cart', 'customer', 'order', 'showcase'],
};

/** What the services and the tools share with the app. */
const shared = ['core/endpoint-table', 'core/records', 'core/shop-settings'];

/**
 * The reason why one file may not import another, if there is one.
 * @param {string} from path of the importing file from the project's root, with "/"
 * @param {string} to path of the imported file, its ending optional
 * @param {boolean} [later] whether it is loaded when needed, by `import()`
 * @returns {string | undefined}
 */
export function wallBetween(from, to, later = false) {
  if (!from.startsWith('src/')) {
    const file = /^src\/app\/(.+?)(\.ts)?$/.exec(to)?.[1];
    return file && !shared.includes(file) ? `Outside of the app only ${shared.join(', ')} of it can be used.` : undefined;
  }
  if (!to.startsWith('src/')) return 'The app uses nothing outside of src; settings of a shop reach it through index.html.';

  const [, , folder = '', page] = from.split('/');
  const [, , otherFolder = '', otherPage] = to.split('/');
  if (!(folder in uses) || !to.startsWith('src/app/')) return undefined;
  if (folder !== otherFolder) {
    const allowed = uses[/** @type {keyof typeof uses} */ (folder)];
    return allowed.some((name) => name === otherFolder)
      ? undefined
      : `${folder} uses only ${allowed.join(', ') || 'itself'}, not ${otherFolder}.`;
  }
  if (folder !== 'pages') return undefined;
  if (page !== otherPage) return 'Pages meet through addresses, stored records and buses, never through imports.';

  const shop = /\/shops\/([\w-]+)/.exec(from)?.[1];
  const otherShop = /\/shops\/([\w-]+)/.exec(to)?.[1];
  if (!later && otherShop && shop !== otherShop) {
    return `What several shops see belongs into blocks/; only ${otherShop} itself uses shops/${otherShop}.`;
  }
  return undefined;
}

/** @type {import('eslint').Rule.RuleModule} */
const rule = {
  create(context) {
    /** @param {import('estree').Node | null | undefined} source @param {boolean} [later] */
    const check = (source, later) => {
      if (source?.type !== 'Literal' || typeof source.value !== 'string' || !source.value.startsWith('.')) return;
      const path = (/** @type {string} */ file) => relative(root, file).replaceAll(sep, '/');
      const message = wallBetween(path(context.filename), path(join(dirname(context.filename), source.value)), later);
      if (message) context.report({ node: source, message });
    };
    return {
      ImportDeclaration: (node) => check(node.source),
      ExportNamedDeclaration: (node) => check(node.source),
      ExportAllDeclaration: (node) => check(node.source),
      ImportExpression: (node) => check(node.source, true),
    };
  },
};

export default { rules: { walls: rule } };
