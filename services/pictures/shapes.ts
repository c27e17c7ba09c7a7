import { dark, light, type Ink } from './ink.ts';

/** Every good is drawn into a square of 600 by 600, upright on the line y = 470 or lying around the middle. */
export type Drawing = (ink: Ink) => string;

const short = (d: string) => d.replace(/\d+\.\d{2,}/g, number => String(+Number(number).toFixed(1)));

export const path = (d: string, fill: string, more = '') => `<path d="${short(d)}" fill="${fill}"${more && ' ' + more}/>`;
export const line = (d: string, colour: string, width: number, more = '') =>
  path(d, 'none', `stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${more && ' ' + more}`);
export const ellipse = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  short(`<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" `) + `fill="${fill}"${more && ' ' + more}/>`;
export const circle = (x: number, y: number, r: number, fill: string, more = '') => ellipse(x, y, r, r, fill, more);
export const rect = (x: number, y: number, width: number, height: number, r: number, fill: string, more = '') =>
  short(`<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" `) + `fill="${fill}"${more && ' ' + more}/>`;
export const put = (content: string, x: number, y: number, scale = 1, turn = 0) =>
  `<g transform="${short(`translate(${x} ${y})`)}${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${content}</g>`;
/** Turned around the middle of the square. */
export const turned = (content: string, degrees: number) => `<g transform="rotate(${degrees} 300 300)">${content}</g>`;

/**
 * The closed outline of a thing whose halves are alike, from its right half, top to bottom. Points are distances from
 * the axis: two numbers a corner, four a curve, six a double curve.
 */
export function twin(start: [number, number], ...steps: number[][]): string {
  const command = (points: number[]) => ({ 2: 'L', 4: 'Q', 6: 'C' })[points.length] + points.join(' ');
  const right = steps.map(step => command(step.map((value, at) => at % 2 ? value : 300 + value)));
  const left: string[] = [];
  for (let at = steps.length - 1; at >= 0; at--) {
    const end = at ? steps[at - 1].slice(-2) : start;
    const back: number[] = [];
    for (let point = steps[at].length - 4; point >= 0; point -= 2) back.push(300 - steps[at][point], steps[at][point + 1]);
    left.push(command([...back, 300 - end[0], end[1]]));
  }
  const last = steps.at(-1)!;
  return `M${300 + start[0]} ${start[1]}${right.join('')}L${300 - last.at(-2)!} ${last.at(-1)}${left.join('')}z`;
}

export const shadow = (ink: Ink, x: number, y: number, rx: number, ry = rx * 0.16) =>
  ellipse(x, y, rx * 1.15, ry * 1.3, ink.glow('#2b2540'), 'opacity=".38"');

/** A flat thing on the table, with the shadow that its outline throws. */
export const lying = (d: string, fill: string) =>
  path(d, '#2b2540', 'opacity=".07" transform="translate(10 18)"') +
  path(d, '#2b2540', 'opacity=".1" transform="translate(5 9)"') + path(d, fill);

export const box = (x: number, y: number, width: number, height: number) => `M${x} ${y}h${width}v${height}h${-width}z`;
export const softBox = (x: number, y: number, width: number, height: number, r: number) =>
  `M${x + r} ${y}h${width - 2 * r}q${r} 0 ${r} ${r}v${height - 2 * r}q0 ${r} ${-r} ${r}h${2 * r - width}q${-r} 0 ${-r} ${-r}v${2 * r - height}q0 ${-r} ${r} ${-r}z`;

/** A round wall seen a little from above, straight or tapered. */
export function barrel(x: number, top: number, bottom: number, upper: number, lower: number, fill: string, tilt = 0.18): string {
  return path(`M${x - upper} ${top}L${x - lower} ${bottom}A${lower} ${lower * tilt} 0 0 0 ${x + lower} ${bottom}` +
    `L${x + upper} ${top}A${upper} ${upper * tilt} 0 0 0 ${x - upper} ${top}z`, fill);
}

/** The opening of a vessel with what is in it. */
export const mouth = (ink: Ink, x: number, y: number, r: number, rim: string, filling = dark(rim, 0.45), tilt = 0.18) =>
  ellipse(x, y, r, r * tilt, light(rim, 0.45)) + ellipse(x, y + r * 0.02, r * 0.9, r * tilt * 0.82, ink.face(filling));

/** A lid or cap: a low barrel with its top. */
export const lid = (ink: Ink, x: number, top: number, height: number, r: number, colour: string, tilt = 0.18) =>
  barrel(x, top, top + height, r, r, ink.round(colour), tilt) + ellipse(x, top, r, r * tilt, light(colour, 0.35));

/** A bowl on the table, open towards us. */
export const bowl = (ink: Ink, x: number, y: number, r: number, colour: string, filling: string, depth = r * 0.85) =>
  shadow(ink, x, y + depth, r * 0.8) +
  path(`M${x - r} ${y}C${x - r * 0.95} ${y + depth * 0.75} ${x - r * 0.5} ${y + depth} ${x} ${y + depth}S${x + r * 0.95} ${y + depth * 0.75} ${x + r} ${y}z`, ink.round(colour)) +
  mouth(ink, x, y, r, colour, filling, 0.3);

/** A plate from above. */
export const plate = (ink: Ink, r: number, colour: string) =>
  ellipse(308, 322, r * 1.02, r * 1.02, ink.glow('#2b2540'), 'opacity=".5"') +
  circle(300, 300, r, ink.face(colour)) + circle(300, 300, r * 0.74, dark(colour, 0.07)) + circle(300, 302, r * 0.72, light(colour, 0.35));

export const steam = (x: number, y: number) =>
  line([-36, 0, 36].map(by => `M${x + by} ${y}q-18 -24 0 -46t0 -46`).join(''), '#ffffff', 9, 'opacity=".75"');

export const leaf = (x: number, y: number, length: number, turn: number, fill: string, vein = '#ffffff55') => {
  const [half, tip] = [Math.round(length * 0.43), Math.round(length * 0.8)];
  return put(`<path d="M0 0C${half} ${-half} ${half} ${-tip} 0 ${-length}C${-half} ${-tip} ${-half} ${-half} 0 0z" fill="${fill}"/><path d="M0 0V${-tip}" stroke="${vein}" stroke-width="3"/>`, x, y, 1, Math.round(turn));
};

const motifs: readonly ((colour: string, other: string) => string)[] = [
  colour => `<path d="M0 42C-70 -5 -40 -52 0 -20C40 -52 70 -5 0 42z" fill="${colour}"/>`,
  colour => `<path d="M0 -48L14 -17L48 -13L23 10L30 44L0 27L-30 44L-23 10L-48 -13L-14 -17z" fill="${colour}"/>`,
  (colour, other) => `<circle cx="14" cy="-16" r="20" fill="${other}"/><path d="M-52 36L-14 -18L8 12L20 -2L52 36z" fill="${colour}"/>`,
  (colour, other) => `<g fill="${colour}"><circle cy="-26" r="18"/><circle cx="25" cy="-8" r="18"/><circle cx="15" cy="22" r="18"/><circle cx="-15" cy="22" r="18"/><circle cx="-25" cy="-8" r="18"/></g><circle r="15" fill="${other}"/>`,
  (colour, other) => `<circle r="44" fill="${other}"/><g fill="${colour}"><circle cx="-15" cy="-10" r="6"/><circle cx="15" cy="-10" r="6"/></g><path d="M-20 10Q0 32 20 10" stroke="${colour}" stroke-width="6" fill="none" stroke-linecap="round"/>`,
  (colour, other) => `<path d="M0 46Q-44 10 -10 -46Q10 -10 0 46z" fill="${colour}"/><path d="M0 46Q0 0 40 -22Q44 28 0 46z" fill="${other}"/>`,
];
/** A small printed picture, as on a gift. About 100 wide at scale 1. */
export const motif = (ink: Ink, x: number, y: number, scale: number, colour: string, other: string) =>
  put(ink.pick(motifs)(colour, other), x, y, scale);

/** Small things strewn over a round surface, never on top of one another's middle. */
export function strewn(ink: Ink, count: number, radius: number, piece: (index: number) => string, flat = 1, x = 300, y = 300): string {
  return Array.from({ length: count }, (_, index) => {
    const angle = index * 2.4 + ink.chance() * 0.5;
    const distance = radius * Math.sqrt((index + 0.5) / count);
    return put(piece(index), x + Math.cos(angle) * distance, y + Math.sin(angle) * distance * flat, 1, ink.between(0, 180));
  }).join('');
}
