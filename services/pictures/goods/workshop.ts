/*
 * Draws pipe fittings, tools, machines, vehicles and a shop front as SVG strings. Small builders
 * turn a position, a size and a colour into recurring parts such as tubes, bolt circles and
 * wheels, and the table of goods combines these with the general shapes. Colours are drawn from
 * the Ink before the parts that use them, and the order of these draws is part of what a seed
 * produces. Pieces are stacked from back to front, with openings painted as dark ellipses on top
 * of the part they belong to.
 */
import { dark, light, type Ink } from '../ink.ts';
import { barrel, box, circle, ellipse, lid, line, path, rect, shadow, softBox, turned, twin, type Drawing } from '../shapes.ts';

/**
 * Entries need the form # and six hex digits, because light and dark cut the channels out by
 * position. Adding or moving an entry changes which metal a seed gets.
 */
const metals = ['#aab4bd', '#c9a557', '#c17f52', '#8793a0'];
const pipes = ['#f1f3f4', '#b9c2c9', '#e07b3f', '#5d8fb8', '#6f7a86'];

/** A lying tube open to the right: x and y of its near left end. */
const tube = (ink: Ink, x: number, y: number, length: number, r: number, colour: string) => {
  // Runs along the top, round the right end, back along the bottom and round the left end; both
  // arcs bulge outwards. With x 110, y 388, length 340 and r 46 the wall spans 342 to 434 in
  // height, and the right end's centre lies at 450.
  const wall = `M${x} ${y - r}H${x + length}A${r * 0.36} ${r} 0 0 1 ${x + length} ${y + r}H${x}A${r * 0.36} ${r} 0 0 1 ${x} ${y - r}z`;
  // The light ellipse is the cut edge and the smaller dark one the hole, so they must come after
  // the wall, in this order.
  return path(wall, ink.face(colour)) + path(box(x, y - r * 0.62, length, r * 0.3), '#ffffff', 'opacity=".35"') + ellipse(x + length, y, r * 0.36, r, light(colour, 0.35)) + ellipse(x + length, y, r * 0.27, r * 0.76, dark(colour, 0.6));
};
const bolts = (x: number, y: number, distance: number, count: number, r: number, colour: string) => Array.from({ length: count }, (_, at) => {
  // The half step keeps the bolts off the horizontal on the right. Four bolts land at 45, 135, 225
  // and 315 degrees; at distance 156 around 300 300 the first is near 410.3 410.3.
  const angle = (at + 0.5) / count * 2 * Math.PI;
  return circle(x + Math.cos(angle) * distance, y + Math.sin(angle) * distance, r, colour);
}).join('');

/**
 * All parts scale with r, so one builder serves large and small wheels. For r = 102 the rim has a
 * radius of about 59 and the bolts sit about 35 from the centre.
 */
const wheel = (x: number, y: number, r: number, rim: string) =>
  circle(x, y, r, '#30343e') + circle(x, y, r * 0.58, rim) + bolts(x, y, r * 0.34, 5, r * 0.06, '#30343e') + circle(x, y, r * 0.14, '#30343e');

/** A hand or power tool, around the colour of its grip. */
const tools = {
  // The shaft spans 200 to 340, while the grip starts at 320 and the head reaches down to 206.
  // Both are painted later and hide its ends.
  hammer: (ink: Ink, grip: string) => turned(path(box(284, 200, 32, 140), ink.round('#c08f5c')) + path('M276 320H324L330 500Q300 516 270 500z', ink.round(grip)) + path('M210 120H340Q400 120 420 170L396 176Q380 156 340 160V206H260V176H210Q196 148 210 120z', ink.face('#8793a0')) + rect(196, 112, 26, 72, 6, ink.face('#5d6674')), 24),
  // Takes no grip colour, unlike the other tools, so the table can use it directly as a drawing.
  spanner: (ink: Ink) => turned(path('M250 96Q200 130 216 190Q232 226 272 236V470Q272 500 300 500T328 470V236Q368 226 384 190Q400 130 350 96V170L300 192L250 170z', ink.face('#aab4bd')) + path(softBox(284, 270, 32, 170, 12), dark('#aab4bd', 0.15)) + circle(300, 474, 10, '#4a5260'), 32),
  // The bit lies at 230, the middle of the chuck's 196 to 264; move them together.
  drill: (ink: Ink, grip: string) => shadow(ink, 300, 480, 130) + path('M150 170H390Q420 170 420 200V270Q420 290 390 290H170Q130 290 130 230Q130 170 150 170z', ink.face(grip)) + path('M200 286H290L270 410H190z', ink.face(dark(grip, 0.3))) + path(softBox(156, 404, 150, 66, 12), ink.face('#30343e')) + path('M420 196H456L470 214V246L456 264H420z', ink.face('#30343e')) + line('M470 230H556', '#8793a0', 13) + rect(284, 300, 20, 44, 8, '#30343e') + line('M160 204H260', '#ffffff', 8, 'opacity=".4"') + line('M330 206V254M350 206V254M370 206V254', '#1d1a2e', 6, 'opacity=".4"'),
  // The shaft runs down to 330, below the grip's top at 320, and the grip painted over it hides
  // the end.
  screwdriver: (ink: Ink, grip: string) => turned(line('M300 330V160', '#aab4bd', 20) + path('M288 150H312L308 90H292z', '#8793a0') + path(twin([0, 320], [20, 320], [40, 340, 34, 380], [30, 440, 36, 480], [24, 508, 0, 508]), ink.round(grip)) + line('M284 360V480M316 360V480', dark(grip, 0.35), 6), -28),
};

/**
 * Uses one draw of the ink's chance per call, so call it once for each tool and pass the result
 * on.
 */
const gripOf = (ink: Ink) => ink.pick([ink.main, '#d5473a', ink.spark]);

export const workshop: Record<string, Drawing> = {
  pipe: ink => {
    const colour = ink.pick(pipes);
    // The tubes are 92 thick but stacked 90 apart, so they overlap by 2 and show no gap. The
    // lowest is painted first; their differing left ends make the pile look loose.
    return shadow(ink, 300, 440, 220) + tube(ink, 110, 388, 340, 46, colour) + tube(ink, 150, 388 - 90, 340, 46, colour) + tube(ink, 130, 388 - 180, 340, 46, colour);
  },
  'pipe-elbow': ink => {
    const colour = ink.pick([...pipes, ink.main]);
    // The opening that faces up is wide and low, 74 by 22, and the one that faces right narrow and
    // tall, 22 by 76, so both read as round holes seen at a slant.
    return shadow(ink, 300, 464, 130) + path('M170 180V300Q180 430 330 430H430V270H370Q330 270 330 230V180z', ink.ball(colour)) + lid(ink, 250, 150, 56, 98, colour, 0.3) + ellipse(250, 150, 74, 22, dark(colour, 0.6)) + rect(402, 250, 56, 200, 8, ink.face(colour)) + ellipse(458, 350, 30, 100, light(colour, 0.3)) + ellipse(458, 350, 22, 76, dark(colour, 0.6));
  },
  'pipe-tee': ink => {
    const colour = ink.pick([...pipes, ink.main]);
    // Collars sit on three ends, but the left one gets no opening because that end faces away from
    // the viewer.
    return shadow(ink, 300, 456, 200) + path(box(130, 260, 340, 160), ink.face(colour)) + path('M220 280V190H380V280z', ink.round(colour)) + lid(ink, 300, 150, 52, 98, colour, 0.3) + ellipse(300, 150, 74, 22, dark(colour, 0.6)) + rect(108, 240, 54, 200, 8, ink.face(colour)) + rect(424, 240, 54, 200, 8, ink.face(colour)) + ellipse(478, 340, 30, 100, light(colour, 0.3)) + ellipse(478, 340, 22, 76, dark(colour, 0.6));
  },
  flange: ink => {
    const steel = ink.pick(metals);
    // The darker disc set off by 6 and 12 gives the flange its thickness. Bolt holes of radius 20
    // at distance 156 cover 136 to 176, which keeps them on the ring between 114 and 196 whether
    // 4, 6 or 8 are drawn.
    return ellipse(314, 330, 206, 206, ink.glow('#2b2540'), 'opacity=".5"') + circle(306, 312, 196, dark(steel, 0.4)) + circle(300, 300, 196, ink.ball(steel)) + circle(300, 300, 114, ink.face(light(steel, 0.3))) + circle(300, 300, 92, ink.face(dark(steel, 0.3))) + circle(304, 306, 80, dark(steel, 0.75)) + bolts(300, 300, 156, ink.pick([4, 6, 8]), 20, dark(steel, 0.65));
  },
  valve: ink => {
    const [brass, grip] = [ink.pick(metals), ink.pick([ink.main, '#d5473a', ink.spark])];
    // The two grips, a lever and a hand wheel, are listed as functions and the picked one is
    // called at once. The other builds no markup and adds no gradient to the ink.
    return shadow(ink, 300, 448, 200) + tube(ink, 130, 350, 330, 62, brass) + path('M110 270H170V430H110zM420 270H480V430H420z', ink.face(dark(brass, 0.1))) + circle(300, 346, 92, ink.ball(brass)) + rect(272, 200, 56, 80, 8, ink.round(brass)) +
      ink.pick([() => path('M240 176H500Q520 176 520 196T500 216H240Q222 196 240 176z', ink.face(grip)) + circle(300, 196, 14, '#e8ecef'), () => ellipse(300, 172, 130, 34, 'none', `stroke="${grip}" stroke-width="24"`) + line('M190 172H410M300 146V200', grip, 14) + circle(300, 172, 20, '#e8ecef')])();
  },
  'water-tank': ink => {
    const colour = ink.pick(['#2f3440', ink.main, '#e9edf0', '#3c7fb0']);
    // The bands span 142 to 458, which is 300 with the tank's radius of 158 on both sides. Their
    // arcs are 25 high to follow the barrel's curve, 0.16 * 158 = 25.28, so a new radius or
    // flatness has to be carried into them.
    return shadow(ink, 300, 466, 170) + barrel(300, 190, 456, 158, 158, ink.round(colour), 0.16) + [230, 280, 330, 380].map(y => path(`M142 ${y}A158 25 0 0 0 458 ${y}V${y + 14}A158 25 0 0 1 142 ${y + 14}z`, light(colour, 0.3), 'opacity=".4"')).join('') + path('M142 190Q170 140 240 130H360Q430 140 458 190A158 25 0 0 1 142 190z', ink.round(light(colour, 0.1))) + lid(ink, 300, 106, 26, 66, ink.spark, 0.18) + rect(246, 300, 108, 54, 8, ink.soft) + path('M300 306Q318 330 300 340Q282 330 300 306z', ink.main);
  },
  'mechanical-seal': ink => shadow(ink, 300, 462, 150) + barrel(300, 400, 446, 140, 140, ink.round('#aab4bd')) + ellipse(300, 400, 140, 25, '#dfe5ea') + line([0, 1, 2, 3].map(at => `M200 ${392 - at * 28}Q300 ${426 - at * 28} 400 ${380 - at * 28}`).join(''), '#7b8794', 13) + line([0, 1, 2, 3].map(at => `M200 ${389 - at * 28}Q300 ${423 - at * 28} 400 ${377 - at * 28}`).join(''), '#cfd7de', 4) +
    lid(ink, 300, 240, 50, 118, ink.main) + lid(ink, 300, 196, 44, 128, '#4a5260') + ellipse(300, 196, 78, 14, '#232833') + ellipse(300, 196, 128, 23, 'none', 'stroke="#8b96a3" stroke-width="3"'),
  'o-ring': ink => {
    // Three unfilled circles make a ring: a shade moved down, the ring itself and a thin highlight
    // moved up and left. The highlight scales with the ring, so a width of 36 gives one of 8.64.
    const ring = (x: number, y: number, r: number, width: number, colour: string) => circle(x + 6, y + 14, r, 'none', `stroke="#2b2540" stroke-width="${width}" opacity=".14"`) + circle(x, y, r, 'none', `stroke="${colour}" stroke-width="${width}"`) + circle(x - 2, y - 3, r, 'none', `stroke="${light(colour, 0.4)}" stroke-width="${width * 0.24}" opacity=".7"`);
    // The smallest ring fits inside the first: it reaches out to 66 + 10 = 76, while the large
    // one's inner edge lies at 146 - 18 = 128. The second ring crosses the first and is painted
    // over it.
    return ring(270, 270, 146, 36, ink.pick(['#33343d', ink.main])) + ring(402, 400, 82, 26, ink.pick(['#33343d', ink.spark])) + ring(270, 270, 66, 20, ink.pick(['#c2543f', '#33343d', ink.main]));
  },
  // The five ribs lie 33 apart from 234 to 366, inside the housing's 200 to 400. The bolts sit at
  // distance 80, between the inner disc of 50 and the casing's edge at 104.
  pump: ink => shadow(ink, 300, 456, 225) + rect(100, 426, 400, 26, 6, ink.face('#3b4252')) + path('M250 390H450L470 430H230z', dark(ink.main, 0.35)) + path(softBox(230, 200, 250, 200, 40), ink.face(ink.main)) + line([0, 1, 2, 3, 4].map(at => `M262 ${234 + at * 33}H448`).join(''), dark(ink.main, 0.28), 9) + rect(310, 160, 90, 52, 8, ink.face(dark(ink.main, 0.15))) +
    circle(192, 320, 104, ink.ball('#8793a0')) + circle(192, 320, 50, ink.face('#c3cad1')) + circle(192, 320, 32, '#2f3542') + path(box(120, 170, 66, 80), ink.round('#8793a0')) + rect(106, 150, 94, 28, 6, ink.face('#c3cad1')) + bolts(192, 320, 80, 6, 7, '#4a5260'),
  // Both wheels stand on one level, since 364 + 102 and 406 + 60 are both 466. A new radius needs
  // a new centre height.
  tractor: ink => shadow(ink, 300, 466, 220) + rect(420, 200, 16, 90, 4, '#4a5260') + path('M160 150H310L336 280H490Q506 280 506 300V390H160z', ink.face(ink.main)) +
    path('M184 176H290L310 276H184z', '#dcecf5') + rect(142, 134, 186, 22, 8, dark(ink.main, 0.35)) + line('M420 312h60M420 334h60', dark(ink.main, 0.4), 8) + wheel(200, 364, 102, ink.spark) + wheel(440, 406, 60, ink.spark),
  // The wheels come last because their centres at 386 lie just above the body's lower edge at 390,
  // which they must cover.
  car: ink => shadow(ink, 300, 436, 230) + path('M84 390V326Q86 296 130 288L186 210Q196 196 220 196H350Q372 196 386 212L444 286Q516 296 518 340V390z', ink.face(ink.main)) +
    path('M164 286L210 220H278V286zM296 220H360L412 286H296z', '#dcecf5') + rect(488, 316, 28, 20, 8, '#ffe9a8') + line('M246 314h26M312 314h26', dark(ink.main, 0.4), 7) + wheel(180, 386, 52, '#c3cad1') + wheel(424, 386, 52, '#c3cad1'),
  'washing-machine': ink => shadow(ink, 300, 466, 170) + path(softBox(165, 126, 270, 338, 20), ink.face('#f4f6f8'), 'stroke="#c3cad1" stroke-width="4"') + line('M167 196H433', '#c3cad1', 4) +
    rect(188, 150, 76, 24, 6, ink.main) + circle(396, 162, 17, '#8793a0') + circle(300, 326, 100, ink.ball('#aab4bd')) + circle(300, 326, 76, '#dcecf5') + path('M224 326Q262 300 300 326T376 326A76 76 0 0 1 224 326z', '#5d9fd0'),
  'wire-spool': ink => {
    const wire = ink.pick(['#c9773f', '#b4bcc4', ink.main, ink.spark]);
    // The lower disc comes first, then the wire and its turns, then the upper disc that hides the
    // wire's top. The turns span 182 to 418, the barrel's 300 with 118 on both sides, and their
    // height of 24 is close to its 0.2 * 118 = 23.6, so they follow the wall.
    return shadow(ink, 300, 464, 170) + lid(ink, 300, 410, 32, 160, '#4a5260', 0.2) + barrel(300, 210, 406, 118, 118, ink.round(wire), 0.2) + Array.from({ length: 9 }, (_, at) => path(`M182 ${230 + at * 20}A118 24 0 0 0 418 ${230 + at * 20}`, 'none', `stroke="${dark(wire, 0.3)}" stroke-width="3" opacity=".5"`)).join('') +
      lid(ink, 300, 176, 32, 160, '#5d6674', 0.2) + ellipse(300, 176, 46, 10, '#232833') + line('M404 390Q480 420 500 340', wire, 8);
  },
  'welding-rod': ink => turned([-60, -36, -12, 12, 36, 60].map((x, at) => line(`M${300 + x} ${92 + at % 3 * 12}V480`, '#9aa5af', 9) + line(`M${300 + x} ${130 + at % 3 * 12}V480`, ink.pick(['#8a6f5c', '#7a7f88']), 17)).join('') + path('M212 300H388V486H212z', ink.face(ink.main)) + rect(236, 340, 128, 20, 8, ink.soft) + rect(236, 374, 90, 12, 6, ink.soft, 'opacity=".7"') + path('M300 406L276 446H296L288 474L324 430H304L314 406z', '#ffd257'), 24),
  'welding-helmet': ink => {
    const shell = ink.pick(['#353a46', ink.main, '#c8452f']);
    // The pale streak follows the window glass so that it reads as a reflection; painted earlier,
    // it would be hidden.
    return shadow(ink, 300, 476, 130) + path('M150 300C140 150 220 100 300 100S460 150 450 300L420 430Q380 484 300 488T180 430z', ink.ball(shell)) + path(softBox(196, 196, 208, 126, 18), '#15181f') + rect(212, 212, 176, 94, 8, ink.face(ink.pick(['#3f8f6a', '#3f6f9a', '#a86a2f']))) + path('M220 296L290 216H330L252 304z', '#ffffff', 'opacity=".25"') +
      line('M232 380H368M246 404H354M262 428H338', dark(shell, 0.45), 9) + circle(158, 270, 26, ink.ball('#5d6674')) + circle(442, 270, 26, ink.ball('#5d6674')) + path('M210 150Q300 110 390 150Q300 132 210 150z', light(shell, 0.5), 'opacity=".7"');
  },
  'welding-torch': ink => line('M250 410C250 520 440 520 500 470', '#30343e', 22) + turned(path('M280 290H322L330 470Q300 486 272 470z', ink.round(ink.main)) + line('M276 350H324M274 376H326M274 402H327M273 428H328', dark(ink.main, 0.35), 7) + path('M288 300C280 210 300 170 366 140', 'none', 'stroke="#c9a557" stroke-width="30"') + path('M352 128L420 104L430 132L366 160z', ink.face('#c17f52')) + rect(322, 316, 18, 60, 8, '#d5473a'), -14) +
    circle(430, 86, 60, ink.glow('#7fd0ff')) + path('M430 40L438 76L474 62L448 90L476 112L440 106L430 136L420 106L384 112L412 90L386 62L422 76z', '#fff6cf'),
  // Draws twice, first the tool and then the grip colour, so the same seed may give another grip
  // here than under the tool's own name. The spanner ignores the grip, but the draw still happens.
  tool: ink => ink.pick(Object.values(tools))(ink, gripOf(ink)),
  hammer: ink => tools.hammer(ink, gripOf(ink)),
  spanner: tools.spanner,
  drill: ink => tools.drill(ink, gripOf(ink)),
  screwdriver: ink => tools.screwdriver(ink, gripOf(ink)),
  company: ink => {
    const wall = ink.pick([light(ink.main, 0.5), ink.soft, '#d8b394']);
    // The awning's eight strips fill the wall exactly: 8 * 47.5 = 380, from 110 to 490. Even
    // strips take the main colour and odd ones cream, so a wider wall needs another strip width or
    // count.
    return shadow(ink, 300, 466, 230) + path(box(110, 190, 380, 276), ink.face(wall)) + path('M96 190L150 120H450L504 190z', ink.face(dark(ink.main, 0.2))) + rect(170, 138, 260, 42, 8, '#fffaf0') + rect(210, 153, 180, 12, 6, ink.main) +
      rect(140, 286, 130, 116, 6, ink.face('#8fc1dd')) + rect(330, 286, 60, 180, 4, ink.face(dark(ink.spark, 0.2))) + rect(410, 286, 56, 116, 6, ink.face('#8fc1dd')) + line('M205 286V402M140 344H270', '#ffffff', 7) + circle(378, 380, 5, '#f8d27a') +
      [0, 1, 2, 3, 4, 5, 6, 7].map(at => path(`M${110 + at * 47.5} 218H${157.5 + at * 47.5}V262Q${133.7 + at * 47.5} 290 ${110 + at * 47.5} 262z`, at % 2 ? '#fffaf0' : ink.main)).join('') + path(box(90, 456, 420, 12), '#8b8f98');
  },
};
