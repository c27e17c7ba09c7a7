/*
 * Draws plants and garden goods as SVG markup, each entry being a function that takes an ink and
 * returns one concatenated string. SVG paints in document order, so string order is depth: a
 * shadow, where there is one, comes first and things nearer the viewer come later. Entries that
 * use clayPot append it last, so its rim and soil cover the lower ends of the plant near y 340.
 * The pot's position is fixed, so moving it means moving the roots in those entries too.
 */
import { dark, light } from '../ink.ts';
import { barrel, box, circle, ellipse, leaf, lid, line, motif, path, put, rect, shadow, turned, twin, type Drawing } from '../shapes.ts';

/**
 * Base tones for the entries that pick one green and derive their other leaf shades from it with
 * dark and light. The succulent and the aloe carry their own colours.
 */
const greens = ['#4f9a56', '#6aa84f', '#3f8a5f', '#7fae4a'];

/**
 * Centred on x 300, like the plants that stand in it. The brown soil ellipse is painted last and
 * spans y 327 to 347, which hides stems and leaves starting at y 340 to 346.
 */
const clayPot: Drawing = ink => {
  // Chosen once and used for both body and rim, so the two match.
  const clay = ink.coat(['#cf7a4c', ink.main, '#f3efe8', ink.spark]);
  return barrel(300, 360, 462, 84, 62, ink.round(clay), 0.14) + lid(ink, 300, 336, 30, 98, clay, 0.14) + ellipse(300, 337, 84, 10, '#5b4032');
};

/**
 * The keys are the kind names that drawingOf in goods.ts looks up. A renamed key no longer matches
 * its old kind, which then falls back to the parcel.
 */
export const garden: Record<string, Drawing> = {
  'potted-plant': ink => {
    const green = ink.pick(greens);
    // The variants are functions and the trailing call runs just the picked one, so the others are
    // never built. In the first, turns and sizes are parallel arrays and need equal lengths; the
    // steepest pair comes first, so the upright leaves are painted in front. In the second, blades
    // grow by 12 per index, from 220 to 268, and their feet spread with the turn: -26 gives x
    // 258.4, still inside the soil.
    const leaves = ink.pick([
      () => [-62, 62, -36, 36, -14, 12].map((turn, at) => leaf(300, 342, [190, 200, 235, 225, 262, 240][at], turn, ink.face(at % 2 ? green : dark(green, 0.14)))).join(''),
      () => [-26, 22, -12, 10, 0].map((turn, at) => put(`<path d="M-17 0Q-26 -130 0 ${-220 - at * 12}Q26 -130 17 0z" fill="${ink.face(at % 2 ? green : dark(green, 0.12))}"/><path d="M-9 -10Q-14 -120 0 -200" stroke="#eaf0b5" stroke-width="5" fill="none"/>`, 300 + turn * 1.6, 344, 1, turn)).join(''),
      () => line('M300 340Q292 240 300 130M300 300Q240 270 214 220M300 280Q360 250 388 200', dark(green, 0.4), 8) +
        [[300, 140, 0], [214, 226, -40], [388, 206, 40], [262, 190, -50], [340, 180, 50], [250, 284, -70], [350, 270, 66], [300, 210, 8]].map(([x, y, turn], at) => leaf(x, y, 82, turn, ink.face(at % 2 ? green : light(green, 0.14)))).join(''),
    ])();
    return shadow(ink, 300, 464, 105) + leaves + clayPot(ink);
  },
  succulent: ink => {
    const green = ink.pick(['#7fb08a', '#5f9f7a', '#93b56a', '#a98fb0']);
    // The rosette is painted from the largest ring to the smallest, so inner leaves lie on top. An
    // odd of 1 shifts a ring by half a step: with 8 leaves the first sits at 22.5 degrees.
    // Lightness grows inward, from 0 at size 150 to 80 / 260, about 0.31, at size 70. In the
    // cactus, the arms are thick unfilled strokes that start at x 356 and 244, the body's two
    // edges.
    return shadow(ink, 300, 464, 105) + ink.pick([
      () => [[0, 150, 9], [1, 112, 8], [0, 70, 6]].map(([odd, size, count]) => Array.from({ length: count }, (_, at) => leaf(300, 270, size, (at + odd / 2) / count * 360, ink.face(light(green, (150 - size) / 260)))).join('')).join(''),
      () => rect(244, 120, 112, 240, 56, ink.round(green)) + path('M356 290H390Q410 290 410 270V226', 'none', `stroke="${green}" stroke-width="36" stroke-linecap="round"`) + path('M244 260H214Q194 260 194 240V200', 'none', `stroke="${light(green, 0.12)}" stroke-width="34" stroke-linecap="round"`) + line('M272 160V330M300 140V336M328 160V330', '#ffffff', 4, 'stroke-dasharray="3 20" opacity=".8"') + circle(300, 118, 19, ink.ball('#ec7f9a')),
    ])() + clayPot(ink);
  },
  // The turns come in mirrored pairs, so the colour test works on pairs too: indexes 0 and 1 share
  // one green, 2 and 3 the other. Testing at % 2 would colour left and right differently. The
  // upright leaf comes last, in front and tallest at 165 + 66 = 231.
  aloe: ink => shadow(ink, 300, 464, 105) + [-58, 58, -38, 38, -18, 18, 0].map((turn, at) =>
    put(path(`M-24 0Q-26 -100 0 ${-165 - at * 11}Q26 -100 24 0z`, ink.face(at % 4 < 2 ? '#5f9f7a' : '#7fb88a')) + line('M0 -30V-140', '#ffffff', 5, 'stroke-dasharray="1 20" opacity=".7"'), 300, 346, 1, turn)).join('') + clayPot(ink),
  flower: ink => {
    const petal = ink.pick([ink.main, '#e0607e', '#f2b33d', '#a678c8', '#f7f0ea']);
    // Each petal spans y -76 to 0, so turning it about the origin keeps its foot at the centre,
    // and six steps of 60 degrees close the circle. The yellow disc follows to cover the place
    // where the petals meet.
    const bloom = (x: number, y: number, scale: number) => put([0, 60, 120, 180, 240, 300].map(turn => `<ellipse cy="-38" rx="27" ry="38" fill="${ink.ball(petal)}" transform="rotate(${turn})"/>`).join('') + '<circle r="20" fill="#f6c445"/>', x, y, scale);
    // Each bloom is centred 10 to 12 units above the end of its stem, so the disc hides the tip.
    // Move a stem end and its bloom together.
    return shadow(ink, 300, 464, 105) + line('M300 340Q296 260 300 170M296 340Q250 300 214 240M304 340Q350 300 392 250', '#4f8a4a', 9) +
      leaf(300, 330, 110, -78, '#5f9f52') + leaf(300, 330, 110, 78, '#5f9f52') + bloom(214, 230, 0.85) + bloom(392, 240, 0.8) + bloom(300, 158, 1.08) + clayPot(ink);
  },
  bonsai: ink => {
    const green = ink.pick(greens);
    // The tray here replaces clayPot and is painted after the trunk, whose foot at y 400
    // disappears behind the rim that starts at 392. Each foliage pad is three ellipses: a dark one
    // 8 lower as the underside, the body, and a highlight up and to the left. For the top pad that
    // highlight is centred at about 283, 127.
    return shadow(ink, 300, 464, 170) + path('M270 400C280 340 340 320 300 260C280 230 300 190 330 170L344 180C320 210 330 230 350 260C380 320 340 360 346 400z', ink.round('#8a5a3a')) + line('M316 290Q250 270 206 262M340 260Q390 250 420 240', '#7a4e32', 15) +
      [[206, 236, 78, 44], [424, 220, 80, 44], [320, 146, 122, 62]].map(([x, y, rx, ry]) => ellipse(x, y + 8, rx, ry, dark(green, 0.25)) + ellipse(x, y, rx, ry, ink.ball(green)) + ellipse(x - rx * 0.3, y - ry * 0.3, rx * 0.4, ry * 0.32, light(green, 0.25), 'opacity=".6"')).join('') + path('M160 404H440L416 456H184z', ink.face(ink.pick([ink.main, '#a9603c', ink.spark]))) + rect(150, 392, 300, 22, 6, ink.face(ink.main)) + ellipse(300, 394, 130, 9, '#6f8f4a');
  },
  palm: ink => {
    const green = ink.pick(greens);
    // The fronds share one origin at 300, 216, just below the top of the trunk at y 210, so their
    // bases cover its end.
    return shadow(ink, 300, 464, 105) + line('M300 350Q290 280 300 210', '#9a7048', 19) + [-108, -76, -44, -14, 16, 46, 78, 110].map((turn, at) => put(`<path d="M0 0Q-10 -90 6 -176Q60 -90 0 0z" fill="${ink.face(at % 2 ? green : light(green, 0.15))}"/><path d="M2 -10Q4 -90 8 -160" stroke="#ffffff66" stroke-width="3" fill="none"/>`, 300, 216, 1, turn)).join('') + clayPot(ink);
  },
  monstera: ink => {
    const green = ink.pick(greens);
    // Right half of a leaf, starting and ending on x 0. That lets the mirrored copy meet it along
    // the axis without a gap; the steps back towards x 20 form the splits.
    const half = 'M0 0Q34 26 64 -6L22 -26L76 -26Q82 -44 80 -58L22 -56L74 -78Q68 -96 58 -108L18 -88L44 -122Q24 -142 0 -156z';
    // Each row is x, y, scale and turn. Stems and leaves both read it, so a stem ends exactly
    // where its leaf begins.
    const leaves = [[226, 284, 0.8, -62], [376, 280, 0.84, 60], [300, 232, 1, -4]];
    return shadow(ink, 300, 464, 105) + line(leaves.map(([x, y]) => `M300 344Q300 300 ${x} ${y}`).join(''), dark(green, 0.3), 8) +
      leaves.map(([x, y, scale, turn]) => put(path(half, green) + path(half, dark(green, 0.14), 'transform="scale(-1 1)"') + line('M0 0V-136', light(green, 0.5), 4), x, y, scale, turn)).join('') + clayPot(ink);
  },
  'jade-plant': ink => {
    const green = ink.pick(greens);
    // Takes a single array because it is handed straight to map, whose extra index argument is
    // ignored.
    const tuft = ([x, y]: number[]) => put([-100, -50, 0, 50, 100].map((turn, at) => `<ellipse cy="-30" rx="17" ry="27" fill="${at % 2 ? light(green, 0.2) : green}" stroke="#b5604a" stroke-width="1.5" transform="rotate(${turn})"/>`).join(''), x, y);
    // Five tufts sit within a few units of a branch end, and the sixth covers the fork near y 250.
    // Changing a branch means changing its tuft.
    return shadow(ink, 300, 464, 105) + line('M300 344V170M300 310Q240 300 204 262M300 300Q366 290 398 252M300 260L246 204M300 256L358 196', '#8a6a4a', 15) +
      [[300, 166], [244, 202], [360, 194], [202, 262], [400, 252], [302, 250]].map(tuft).join('') + clayPot(ink);
  },
  planter: ink => {
    const glaze = ink.coat([ink.main, '#cf7a4c', ink.spark, '#f3efe8']);
    // The dash choices give short marks, long dashes or, with a gap of 0, an unbroken line. The
    // opening is painted after the rim, with the soil smaller and 6 lower so that a dark edge
    // remains around it.
    return shadow(ink, 300, 464, 130) + barrel(300, 240, 456, 138, 92, ink.round(glaze), 0.16) + line('M176 330Q300 372 424 330', light(glaze, 0.55), 12, `stroke-dasharray="${ink.pick(['1 24', '30 20', '600 0'])}"`) +
      line('M184 362Q300 402 416 362', light(glaze, 0.4), 6) + lid(ink, 300, 200, 42, 154, glaze, 0.16) + ellipse(300, 202, 134, 19, dark(glaze, 0.5)) + ellipse(300, 208, 118, 12, '#4b382f');
  },
  'watering-can': ink => shadow(ink, 270, 462, 170) + path('M190 250C60 190 70 430 176 420', 'none', `stroke="${dark(ink.main, 0.2)}" stroke-width="22"`) + path('M352 410L486 196L508 210L390 450z', ink.face(dark(ink.main, 0.12))) + path('M462 214L536 180L520 152L470 176z', ink.face(ink.spark)) +
    barrel(270, 230, 456, 104, 124, ink.round(ink.main)) + ellipse(270, 230, 104, 19, dark(ink.main, 0.5)) + path('M166 230A104 19 0 0 1 374 230Q330 216 270 216T166 230z', light(ink.main, 0.4)) + line('M196 228C200 130 340 130 344 228', light(ink.main, 0.15), 16) + motif(ink, 264, 344, 1, ink.soft, light(ink.main, 0.5)) + line('M548 190v1M566 214v1M542 222v1M560 246v1M538 254v1', '#6fb5dc', 10),
  // Blade, neck and handle are built upright around x 300 and tilted together by turned. The
  // leaves stay outside that call, so they keep their own angles. The hole in the handle is a disc
  // in ink.ground, not a cut-out.
  trowel: ink => turned(path(twin([0, 300], [30, 300], [70, 310, 66, 370], [58, 460, 0, 516]), ink.round('#aab4bd')) + line('M300 330V470', '#7b8794', 6) + path(box(288, 220, 24, 90), ink.round('#8793a0')) + path(twin([0, 82], [28, 82, 28, 110], [20, 160, 28, 220], [20, 240, 0, 240]), ink.round(ink.pick([ink.main, '#c08f5c', ink.spark]))) + circle(300, 106, 7, ink.ground), 34) + leaf(170, 470, 80, 30, '#5f9f52') + leaf(170, 470, 66, -40, '#74b355'),
  'manure-bag': ink => shadow(ink, 300, 466, 160) + path('M170 130Q300 116 430 130Q446 300 434 456Q300 480 166 456Q154 300 170 130z', ink.round(ink.pick([ink.main, '#8a6a4a', '#5f8f5a']))) + path('M170 130Q300 116 430 130L432 160Q300 148 168 160z', '#1d1a2e', 'opacity=".2"') + circle(300, 286, 86, '#fffaf0') + path('M226 316Q300 276 374 316Q350 370 300 370T226 316z', '#6b4a35') + line('M300 306V246', '#4f8a4a', 9) + leaf(300, 272, 56, -54, '#5f9f52') + leaf(300, 264, 56, 50, '#74b355') + rect(226, 400, 148, 16, 8, '#fffaf0'),
  'seed-packet': ink => {
    const packet = ink.pick([ink.main, '#f3ead6', ink.spark]);
    return shadow(ink, 300, 462, 130) + path('M190 130H410V460H190z', ink.face(packet)) + rect(190, 130, 220, 34, 0, dark(packet, 0.15)) + circle(300, 290, 82, '#fffaf0') +
      line('M300 346V270', '#4f8a4a', 9) + leaf(300, 300, 76, -54, '#5f9f52') + leaf(300, 290, 76, 50, '#74b355') + rect(232, 398, 136, 16, 8, '#fffaf0') + rect(256, 424, 88, 12, 6, '#fffaf0');
  },
};
