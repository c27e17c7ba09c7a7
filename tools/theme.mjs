/**
 * The colours that follow from a shop's own. They are worked out here, not in the style sheets: `color-mix()` came with
 * Firefox 113, `oklch(from …)` with Chrome 119 and Firefox 128, and Chrome counts in it with other numbers until 121.
 * @param {Record<`--${string}`, string>} theme as in the shop's settings
 * @returns {Record<`--${string}`, string>} whatever the settings name themselves stays as it is
 */
export function wholeTheme(theme) {
  const accent = oklab(theme['--shop-accent']);
  const ink = oklab(theme['--shop-ink']);
  const [lightness, ...hue] = accent;
  return {
    '--shop-accent-soft': mix(accent, white, 0.9),
    '--shop-accent-hover': mix(accent, black, 0.12),
    '--shop-accent-active': mix(accent, black, 0.22),
    // letters on the accent colour, and the accent as letters on white, stay readable whatever colour a shop picks
    '--shop-on-accent': lightness < 0.6 ? '#ffffff' : '#161616',
    '--shop-accent-text': lightness > 0.5 ? hex([0.5, ...hue]) : theme['--shop-accent'],
    '--shop-muted': mix(ink, white, 0.28),
    '--shop-line': mix(ink, white, 0.84),
    '--shop-surface': mix(ink, white, 0.96),
    '--shop-shadow': `0 0.5rem 1.5rem ${theme['--shop-ink']}24`,
    ...theme,
  };
}

/** @typedef {[lightness: number, a: number, b: number]} Oklab equal steps in it look equal */

/** @type {Oklab} */
const white = [1, 0, 0];
/** @type {Oklab} */
const black = [0, 0, 0];

/** @param {Oklab} colour @param {Oklab} other @param {number} share of the other one */
const mix = (colour, other, share) =>
  hex(/** @type {Oklab} */ (colour.map((value, index) => value * (1 - share) + other[index] * share)));

/** @param {string} colour as #rrggbb @returns {Oklab} */
function oklab(colour) {
  const [r, g, b] = [1, 3, 5].map((at) => {
    const value = parseInt(colour.slice(at, at + 2), 16) / 255;
    return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  });
  const l = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const m = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const s = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  return [
    0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
    1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
    0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s,
  ];
}

/** @param {Oklab} colour */
function hex([lightness, a, b]) {
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3;
  const parts = [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ].map((value) => {
    const shown = value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055;
    const byte = Math.round(Math.min(Math.max(shown, 0), 1) * 255);
    return byte.toString(16).padStart(2, '0');
  });
  return `#${parts.join('')}`;
}
