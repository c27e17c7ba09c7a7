import { dark, Ink, light } from './ink.ts';
import { faces, type } from './lettering.ts';
import { frame } from './scenes.ts';
import { line, path } from './shapes.ts';

const plain = '#37474f';

/** Marks on a clear ground, to be repeated faintly behind a section: sparks, or else sheets of paper. */
export const backdrop = (name: string, accent = plain) => frame(160, 160, [[20, 24], [100, 104]].map(([x, y]) =>
  line(name === 'sparks' ? `M${x + 12} ${y}v7m0 10v7m-12 -12h7m10 0h7` : `M${x} ${y}h15l7 7v21h-22zm15 0v7h7`, accent, 1.5, 'opacity=".7"')).join(''));

/** A dashed arrow that turns a somersault on its way down. */
export const flourish = (accent = plain) => frame(120, 48,
  line('M8 30C30 44 62 38 62 18C62 2 40 4 44 20C48 36 96 -4 108 38', accent, 2.5, 'stroke-dasharray="4 6"') + line('M99 33L109 42L114 29', accent, 2.5));

/** Strings of little flags, from edge to edge. */
export function bunting(accent = plain): string {
  const colours = [accent, '#f2c544', '#8cc4e6', light(accent, 0.5), '#9ed6ba'];
  const sag = (share: number) => 8 + 160 * share * (1 - share);
  const flags = colours.concat(colours[1], colours[2]).map((colour, at) => {
    const [from, to] = [(at + 0.12) / 7, (at + 0.88) / 7];
    return path(`M${from * 400} ${sag(from)}L${to * 400} ${sag(to)}L${(from + to) * 200} ${sag((from + to) / 2) + 52}z`, colour);
  });
  const string = flags.join('') + line('M0 8Q200 88 400 8', dark(accent), 2);
  return frame(1600, 120, [0, 400, 800, 1200].map(x => `<g transform="translate(${x})">${string}</g>`).join(''));
}

export function signature(name: string): string {
  const colour = dark(new Ink(name).main, 0.6);
  return frame(240, 80, `<g transform="rotate(-5 120 40)">${type(name, 8, 36, 230, 30, faces[3].replace('700', '400'), colour)}${line('M6 62C70 48 150 52 222 54C190 56 150 60 120 68', colour, 1.5)}</g>`);
}
