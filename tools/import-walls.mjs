import { dirname, join, relative, sep } from 'node:path';
import { circleThrough } from './room-circles.mjs';
import { root } from './run.mjs';

const rules = ['core', 'catalogue', 'customer', 'cart', 'order'];

/**
 * What each folder of src/app may import besides itself. The app's own root files import freely.
 * @type {Record<string, string[] | undefined>}
 */
const uses = {
  core: [],
  catalogue: ['core'],
  customer: ['core', 'catalogue'],
  cart: ['core', 'catalogue', 'customer'],
  order: ['core', 'catalogue', 'customer', 'cart'],
  ui: ['core'],
  showcase: [...rules, 'ui'],
  'customer-forms': [...rules, 'ui', 'showcase'],
  frame: [...rules, 'ui', 'showcase', 'customer-forms'],
  pages: [...rules, 'ui', 'showcase', 'customer-forms'],
};

/** What the services and the tools share with the app. */
const shared = [
  'cart/promotions/shop-promotions',
  'core/endpoints/endpoint-table',
  'core/records/records',
  'core/shop/named-pictures',
  'core/shop/shop-settings',
  'core/shop/traits',
];

/** @param {string} folder */
const unknownFolder = (folder) => `src/app/${folder} has no walls yet: say in tools/import-walls.mjs what it may use.`;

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
    return file && !shared.includes(file)
      ? `Outside of the app only ${shared.join(', ')} of it can be used.`
      : undefined;
  }
  if (!to.startsWith('src/'))
    return 'The app uses nothing outside of src; settings of a shop reach it through index.html.';

  const [, , folder = '', page] = from.split('/');
  const [, , otherFolder = '', otherPage] = to.split('/');
  if (!to.startsWith('src/app/')) return undefined;
  if (otherPage && !uses[otherFolder]) return unknownFolder(otherFolder);
  if (!from.startsWith('src/app/') || !page) return undefined;
  const allowed = uses[folder];
  if (!allowed) return unknownFolder(folder);
  if (folder !== otherFolder) {
    return allowed.includes(otherFolder)
      ? undefined
      : `${folder} uses only ${allowed.join(', ') || 'itself'}, not ${otherFolder}.`;
  }
  if (folder !== 'pages') return undefined;
  if (page !== otherPage) return 'Pages meet through URLs, stored records and buses, never through imports.';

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
      const [from, to] = [path(context.filename), path(join(dirname(context.filename), source.value))];
      const message = wallBetween(from, to, later) ?? circleThrough(from, to);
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
