/** Colours and chance of one picture. The same seed always gives the same picture. */

interface Palette {
  main: string;
  soft: string;
  spark: string;
  ground: string;
}

/**
 * The constructor's first draw picks from this list, so adding or reordering entries changes the
 * pictures of existing seeds.
 */
const palettes: readonly Palette[] = [
  { main: '#e2695c', soft: '#fde4d4', spark: '#2f5d73', ground: '#fbe9e2' },
  { main: '#2a9d8f', soft: '#f7ecd0', spark: '#e9804f', ground: '#e0f1ee' },
  { main: '#3d7fb5', soft: '#e8f1f8', spark: '#f2b544', ground: '#e1ecf5' },
  { main: '#e3a02f', soft: '#fff1d2', spark: '#8a4f32', ground: '#fbf0d9' },
  { main: '#8b62ac', soft: '#f0e5f6', spark: '#f0a35e', ground: '#eee6f4' },
  { main: '#55925f', soft: '#eef2d6', spark: '#e2765a', ground: '#e6f0e4' },
  { main: '#3c5378', soft: '#e9ecf3', spark: '#e8b04a', ground: '#e5e9f1' },
  { main: '#dc7f9f', soft: '#fdeaf0', spark: '#557fa8', ground: '#fae8ee' },
  { main: '#c56e48', soft: '#faebdc', spark: '#4a7d74', ground: '#f6eae0' },
  { main: '#5c7887', soft: '#eef3f3', spark: '#e58a6b', ground: '#e8eef0' },
];

/** Colours that shops name in a choice: the seed "12-red" is the good "12" in red. */
const named: Record<string, string> = {
  white: '#fafafa', ivory: '#f8f1de', cream: '#f8edcf', beige: '#dcc8a8', grey: '#9299a3', black: '#33323c', brown: '#8a5a3a',
  red: '#cf3d3d', maroon: '#8a2f41', coral: '#ee7f66', rose: '#dc7f95', pink: '#e98fb0', orange: '#ec8b36', gold: '#d6a63f',
  yellow: '#f2c544', green: '#4d9460', mint: '#9ed6ba', teal: '#23827f', sky: '#8cc4e6', blue: '#3b72b8', navy: '#2f4268', purple: '#7d57a3',
};

/**
 * Blends channel by channel: share 0 gives from, 1 gives to, and '#000000' to '#ffffff' at 0.2
 * gives '#333333'. Both colours need six hex digits, and share must stay within 0 to 1.
 */
export function mix(from: string, to: string, share: number): string {
  const channel = (colour: string, at: number) => parseInt(colour.slice(at, at + 2), 16);
  return '#' + [1, 3, 5].map(at =>
    Math.round(channel(from, at) + (channel(to, at) - channel(from, at)) * share).toString(16).padStart(2, '0')).join('');
}
/**
 * Weighted from 0 for black to 1 for white; '#f2c544' gives about 0.77.
 */
const brightness = (colour: string) =>
  [0.3, 0.59, 0.11].reduce((sum, weight, at) => sum + weight * parseInt(colour.slice(1 + at * 2, 3 + at * 2), 16) / 255, 0);
export const light = (colour: string, share = 0.3) => mix(colour, '#ffffff', share);
export const dark = (colour: string, share = 0.25) => mix(colour, '#1d1a2e', share);

/**
 * Holds the colours, running chance and SVG definitions of a picture. Drawing fills the
 * definitions, and the fills it returns are references into them, so call definitions() after the
 * last drawing.
 */
export class Ink {
  readonly main: string;
  readonly soft: string;
  readonly spark: string;
  readonly ground: string;
  /**
   * Undefined when the seed holds no known colour word.
   */
  private readonly asked?: string;
  private state = 2166136261;

  /** Goods that share a scene share `defs` too. */
  constructor(seed: string, private readonly defs = new Map<string, string>()) {
    // The first known word wins. Object.hasOwn keeps words like "constructor", which objects
    // inherit, from counting as colours.
    const colour = seed.toLowerCase().split(/[^a-z]+/).find(word => Object.hasOwn(named, word));
    // "12-red" and "12-blue" both become "12", so they hash alike and differ in colour but not in
    // design.
    const design = colour ? seed.toLowerCase().replace(`-${colour}`, '') : seed;
    // The whole design has to be hashed before the first pick. Math.imul keeps the product within
    // 32 bits.
    for (const letter of design) this.state = Math.imul(this.state ^ letter.codePointAt(0)!, 16777619);
    ({ main: this.main, soft: this.soft, spark: this.spark, ground: this.ground } = this.pick(palettes));
    if (colour) {
      this.asked = named[colour];
      // A bright asked colour would swallow the pale soft, so soft takes the palette's main. This
      // must happen before main is replaced below.
      if (brightness(this.asked) > 0.72) this.soft = this.main;
      // Keeps small details visible when spark is about as bright as the asked colour.
      if (Math.abs(brightness(this.asked) - brightness(this.spark)) < 0.2) this.spark = light(this.spark, 0.55);
      this.main = this.asked;
    }
  }

  chance(): number {
    // The | 0 wraps the sum to 32 bits, so the sequence repeats exactly for a seed.
    this.state = (this.state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // The shift makes the number unsigned; dividing by 2 ** 32 gives at least 0 and less than 1,
    // which keeps pick inside its list.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  }
  /**
   * Uses one draw and needs a list that is not empty. An entry listed twice is twice as likely.
   */
  pick<T>(choices: readonly T[]): T {
    return choices[Math.floor(this.chance() * choices.length)];
  }
  /** The colour of the whole good: the one asked for, or one of these. */
  coat(choices: readonly string[]): string {
    // Drawn even when a colour was asked for, so that later draws match those of the same design
    // in other colours.
    const chosen = this.pick(choices);
    return this.asked ?? chosen;
  }
  /**
   * Gives whole numbers for whole limits, both included, though rounding makes the two limits half
   * as likely as the values between.
   */
  between(least: number, most: number): number {
    return Math.round(least + this.chance() * (most - least));
  }

  /** Light falls on a round wall: bright left of the middle, dark at the right edge. */
  round(colour: string): string {
    return this.gradient('r', colour, 'linearGradient', '',
      [0, dark(colour, 0.08)], [0.3, light(colour, 0.28)], [0.62, colour], [1, dark(colour, 0.3)]);
  }
  /** A flat or gently curved face, lit from above. */
  face(colour: string): string {
    return this.gradient('f', colour, 'linearGradient', ' x2=".35" y2="1"', [0, light(colour, 0.22)], [1, dark(colour, 0.12)]);
  }
  ball(colour: string): string {
    return this.gradient('b', colour, 'radialGradient', ' cx=".36" cy=".3" r=".75"',
      [0, light(colour, 0.45)], [0.45, colour], [1, dark(colour, 0.32)]);
  }
  /** Fades from the colour in the middle to nothing at the rim. */
  glow(colour: string): string {
    // Appending 00 makes the same colour fully clear, so the colour must come with exactly six
    // digits.
    return this.gradient('g', colour, 'radialGradient', '', [0, colour], [1, colour + '00']);
  }
  /** Folds of light over a patterned cloth. */
  sheen(): string {
    // The stops are fixed; the black just completes the id, so repeated calls share one
    // definition.
    return this.gradient('s', '#000000', 'linearGradient', ' x2=".8" y2="1"',
      [0, '#ffffff55'], [0.5, '#ffffff00'], [1, '#1d1a2e44']);
  }

  /** A woven or printed cloth: plain, dots, stripes, checks or leaves. */
  cloth(ground: string, print: string, kind = this.pick(['dots', 'stripes', 'checks', 'leaves', 'waves'])): string {
    // Kind and both colours form the id, so equal cloths share one pattern.
    const id = kind[0] + kind[1] + ground.slice(1) + print.slice(1);
    const prints: Record<string, string> = {
      dots: `<g fill="${print}"><circle cx="12" cy="12" r="6"/><circle cx="36" cy="36" r="6"/></g>`,
      stripes: `<path d="M0 10H48M0 34H48" stroke="${print}" stroke-width="9"/>`,
      checks: `<path d="M0 12H48M12 0V48" stroke="${print}" stroke-width="16" opacity=".55"/>`,
      leaves: `<path d="M4 20Q8 4 22 4Q20 20 4 20M28 44Q32 28 46 28Q44 44 28 44" fill="${print}"/>`,
      waves: `<path d="M0 12Q12 0 24 12T48 12M0 36Q12 24 24 36T48 36" fill="none" stroke="${print}" stroke-width="5"/>`,
    };
    // The tile measures 48 in picture units and does not stretch with the shape. An unknown kind
    // leaves the plain ground.
    this.defs.set(id, `<pattern id="${id}" width="48" height="48" patternUnits="userSpaceOnUse">` +
      `<path d="M0 0H48V48H0z" fill="${ground}"/>${prints[kind] ?? ''}</pattern>`);
    return `url(#${id})`;
  }

  /** Shows the content only where the outline is. */
  within(outline: string, content: string): string {
    // Each clip adds an entry and nothing here removes one, so the size gives a fresh number, even
    // when several inks share the map.
    const id = 'c' + this.defs.size;
    this.defs.set(id, `<clipPath id="${id}"><path d="${outline}"/></clipPath>`);
    return `<g clip-path="url(#${id})">${content}</g>`;
  }

  definitions(): string {
    return this.defs.size ? `<defs>${[...this.defs.values()].join('')}</defs>` : '';
  }

  private gradient(kind: string, colour: string, tag: string, direction: string, ...stops: [number, string][]): string {
    // The same kind and colour give the same id and the same markup, so setting it again changes
    // nothing. A new kind of gradient needs its own letter, or it would overwrite another.
    const id = kind + colour.slice(1);
    this.defs.set(id, `<${tag} id="${id}"${direction}>` +
      stops.map(([at, shade]) => `<stop offset="${at}" stop-color="${shade}"/>`).join('') + `</${tag}>`);
    return `url(#${id})`;
  }
}
