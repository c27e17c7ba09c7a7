/*
 * Draws the rooms of a factory as pictures of 800 by 600. `works` looks the room up by name,
 * paints a hall with windows and lays the room's machines over it. The rooms are put together from
 * shared pieces, and goods from the catalogue drawings are set on them by `standing`. The pieces
 * rely on common heights, above all 430 for the top of the bench, so moving one means moving what
 * stands on it.
 */
import { drawingOf } from './goods/goods.ts';
import { dark, Ink, light } from './ink.ts';
import { frame } from './scenes.ts';
import { circle, line, path, put, rect } from './shapes.ts';

type Room = (ink: Ink, colour: string) => string;

/** A good whose foot stands on the line y. */
const standing = (ink: Ink, kind: string, x: number, y: number, scale: number) => put(drawingOf(kind)(ink), x - 300 * scale, y - 466 * scale, scale);

/**
 * The base begins at 210 + 210 = 420, and the middle of the pressing plate is at 76 + 32 = 108.
 * The shop floor uses both numbers to set a seal right under the plate.
 */
const press = (x: number, colour: string) => put(
  rect(0, 0, 44, 250, 6, dark(colour, 0.2)) + rect(-6, -14, 170, 70, 12, colour) + circle(130, 20, 9, '#f2b544') + circle(102, 20, 9, '#fff') +
  rect(92, 56, 32, 52, 0, '#8793a0') + rect(76, 104, 64, 18, 4, '#4a5260') + rect(-6, 210, 180, 96, 8, colour) + line('M20 244H90M20 268H90', light(colour, 0.5), 7), x, 210);

/**
 * Drawn upwards from a foot at 0 and then moved to 430, the top of the bench. The liquid comes
 * after the glass, or the whitish glass would dull it.
 */
const flask = (x: number, liquid: string) => put(
  path('M-14 -130H14V-84L52 -10Q56 0 44 0H-44Q-56 0 -52 -10L-14 -84z', '#ffffffcc', 'stroke="#8793a0" stroke-width="4"') + path('M-29 -50H29L49 -8Q50 -3 44 -3H-44Q-50 -3 -49 -8z', liquid), x, 430);

const bench = (colour: string) => rect(60, 450, 680, 100, 0, colour) + rect(40, 430, 720, 24, 6, '#4a5260') + line('M150 484h50M375 484h50M600 484h50', '#fff', 7);

const rooms: Record<string, Room> = {
  'shop-floor': (ink, colour) => [70, 316, 562].map(x => press(x, colour) + standing(ink, 'mechanical-seal', x + 108, 420, 0.27)).join('') + line('M0 560H800', '#f2b544', 10, 'stroke-dasharray="50 34"'),
  // The shapes after the seal form a microscope: arm, tilted tube, stage and foot. The foot ends
  // at 410 + 20 = 430, on the bench.
  laboratory: (ink, colour) => bench(colour) + flask(130, '#58b7a8') + flask(250, '#f2b544') + standing(ink, 'mechanical-seal', 410, 430, 0.45) +
    line('M660 414Q724 330 636 280', dark(colour, 0.2), 24) + put(rect(-19, -80, 38, 130, 6, colour) + rect(-11, -104, 22, 26, 3, '#4a5260') + rect(-9, 50, 18, 24, 2, '#8793a0'), 620, 290, 1, 20) +
    rect(560, 378, 110, 12, 4, '#4a5260') + rect(556, 410, 150, 20, 6, colour),
  winding: (ink, colour) => bench(colour) + [170, 400, 630].map(x => standing(ink, 'wire-spool', x, 430, 0.5)).join(''),
  'weld-test': (ink, colour) => bench(colour) + standing(ink, 'welding-helmet', 240, 430, 0.6) + standing(ink, 'welding-torch', 550, 440, 0.6),
  'wire-analysis': (ink, colour) => bench(colour) + flask(130, '#58b7a8') + flask(250, '#f2b544') + standing(ink, 'wire-spool', 410, 430, 0.4) + standing(ink, 'computer', 630, 430, 0.5),
  'pipe-test': (ink, colour) => bench(colour) + standing(ink, 'pipe', 250, 440, 0.65) + standing(ink, 'valve', 570, 430, 0.55),
  // The bench comes after the two columns and hides their lower ends, which reach down to 440.
  moulding: (ink, colour) => rect(170, 190, 34, 250, 0, '#8793a0') + rect(596, 190, 34, 250, 0, '#8793a0') + rect(140, 150, 520, 84, 14, colour) + circle(610, 192, 11, '#f2b544') + circle(576, 192, 11, '#fff') +
    line([290, 345, 400, 455, 510].map(x => `M${x} 248q-12 14 0 26t0 26`).join(''), '#ec8b36', 6) + bench(colour) + standing(ink, 'tray', 400, 450, 0.62),
};

/** A room of a factory, with its machines in the shop's colour. */
export function works(name: string, accent = '#3c5378'): string | undefined {
  // Checks own keys only, so that a name like "toString", which every object inherits, is not
  // taken for a room. The caller has to deal with undefined.
  if (!Object.hasOwn(rooms, name)) return undefined;
  const ink = new Ink(name);
  // The window bars have the colour of the wall, which makes each white pane look like four.
  const hall = rect(0, 0, 800, 600, 0, light(accent, 0.86)) + rect(0, 490, 800, 110, 0, light(accent, 0.66)) +
    [60, 300, 540].map(x => rect(x, 60, 200, 100, 8, '#fff', 'opacity=".8"') + line(`M${x + 100} 60v100M${x} 110h200`, light(accent, 0.86), 6)).join('');
  return frame(800, 600, hall + rooms[name](ink, light(accent, 0.12)), ink);
}
