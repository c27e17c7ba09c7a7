/*
 * Draws plants, vegetables, fruit and a packet of seeds as SVG text for the square of 600 by 600.
 * Each entry of the table takes an ink, lets it choose colours and often one of several shapes,
 * and joins the pieces into one string. The order of joining is the order of painting, so shadows
 * come first and whatever must hide a seam or a stem's end comes later. Kinds with several shapes
 * keep them as functions, so that only the chosen one runs and asks the ink for its fills.
 */
import { dark, light } from './ink.ts';
import { barrel, circle, ellipse, leaf, line, lid, path, put, rect, shadow, twin, type Drawing } from './shapes.ts';

const greens = ['#4f9a56', '#6aa84f', '#3f8a5f', '#7fae4a'];

/**
 * Plant and flower put this pot last: its rim reaches from 336 to 366 and so covers the feet of
 * leaves and stems, which end at 330 to 344.
 */
const clayPot: Drawing = ink => {
  const clay = ink.pick(['#cf7a4c', ink.main, '#f3efe8', ink.spark]);
  return barrel(300, 360, 462, 84, 62, ink.round(clay), 0.14) + lid(ink, 300, 336, 30, 98, clay, 0.14) + ellipse(300, 337, 84, 10, '#5b4032');
};

export const produce: Record<string, Drawing> = {
  plant: ink => {
    const green = ink.pick(greens);
    // The list holds functions, and the call at its end runs just the picked one. The second fans
    // its blades by moving the foot with the angle: a turn of -26 stands at 300 - 41.6 = 258.4,
    // while the heights grow from 220 to 268. The third sets leaves at the ends of the twigs that
    // its line draws, so the two lists of points must change together.
    const leaves = ink.pick([
      () => [-62, 62, -36, 36, -14, 12].map((turn, at) => leaf(300, 342, [190, 200, 235, 225, 262, 240][at], turn, ink.face(at % 2 ? green : dark(green, 0.14)))).join(''),
      () => [-26, 22, -12, 10, 0].map((turn, at) => put(`<path d="M-17 0Q-26 -130 0 ${-220 - at * 12}Q26 -130 17 0z" fill="${ink.face(at % 2 ? green : dark(green, 0.12))}"/><path d="M-9 -10Q-14 -120 0 -200" stroke="#eaf0b5" stroke-width="5" fill="none"/>`, 300 + turn * 1.6, 344, 1, turn)).join(''),
      () => line('M300 340Q292 240 300 130M300 300Q240 270 214 220M300 280Q360 250 388 200', dark(green, 0.4), 8) +
        [[300, 140, 0], [214, 226, -40], [388, 206, 40], [262, 190, -50], [340, 180, 50], [250, 284, -70], [350, 270, 66], [300, 210, 8]].map(([x, y, turn], at) => leaf(x, y, 82, turn, ink.face(at % 2 ? green : light(green, 0.14)))).join(''),
    ])();
    return shadow(ink, 300, 464, 105) + leaves + clayPot(ink);
  },
  flower: ink => {
    const petal = ink.pick([ink.main, '#e0607e', '#f2b33d', '#a678c8', '#f7f0ea']);
    // Six petals, each with its centre 38 above the origin and 38 high to either side, touch the
    // origin and are turned about it in steps of 60 degrees. The yellow disc then hides where they
    // meet.
    const bloom = (x: number, y: number, scale: number) => put([0, 60, 120, 180, 240, 300].map(turn => `<ellipse cy="-38" rx="27" ry="38" fill="${ink.ball(petal)}" transform="rotate(${turn})"/>`).join('') + '<circle r="20" fill="#f6c445"/>', x, y, scale);
    // Stems end about ten units below the centres of their blooms, for example at 170 under the
    // one at 158, and vanish because the blooms are painted later. The middle bloom is the largest
    // and follows its neighbours, so it lies in front.
    return shadow(ink, 300, 464, 105) + line('M300 340Q296 260 300 170M296 340Q250 300 214 240M304 340Q350 300 392 250', '#4f8a4a', 9) +
      leaf(300, 330, 110, -78, '#5f9f52') + leaf(300, 330, 110, 78, '#5f9f52') + bloom(214, 230, 0.85) + bloom(392, 240, 0.8) + bloom(300, 158, 1.08) + clayPot(ink);
  },
  pot: ink => {
    const glaze = ink.pick([ink.main, '#cf7a4c', ink.spark, '#f3efe8']);
    // One line gives three patterns. Its round caps add 6 at both ends of a dash, so "1 24" makes
    // dots, "30 20" makes dashes with 8 left between them, and "600 0" an unbroken band. The rim
    // runs from 200 to 242 and overlaps the wall, which begins at 240, so no gap shows.
    return shadow(ink, 300, 464, 130) + barrel(300, 240, 456, 138, 92, ink.round(glaze), 0.16) + line('M176 330Q300 372 424 330', light(glaze, 0.55), 12, `stroke-dasharray="${ink.pick(['1 24', '30 20', '600 0'])}"`) +
      line('M184 362Q300 402 416 362', light(glaze, 0.4), 6) + lid(ink, 300, 200, 42, 154, glaze, 0.16) + ellipse(300, 202, 134, 19, dark(glaze, 0.5)) + ellipse(300, 208, 118, 12, '#4b382f');
  },
  // Each choice is a whole drawing. In the second, position and angle come from one number: -22
  // puts a root at 300 - 96.8 = 203.2, 13.2 lower than the middle one, and turns it by +22, so
  // that the leafy tops lean together and the tips spread.
  vegetable: ink => ink.pick([
    () => shadow(ink, 300, 452, 160) + path('M300 250C250 210 150 230 150 330C150 420 230 456 300 452C370 456 450 420 450 330C450 230 350 210 300 250z', ink.ball('#df4433')) +
      [-70, -35, 0, 35, 70].map(turn => leaf(300, 236, 76, turn * 1.6, '#4f8f43')).join('') + line('M300 236Q304 200 322 186', '#4f8f43', 11),
    () => [-22, 0, 22].map(turn => put(path('M-40 -150Q0 -176 40 -150Q46 0 0 160Q-46 0 -40 -150z', ink.round('#ee8130')) + '<path d="M-36 -110H-8M14 -70H38M-30 -20H-4M4 40H22" stroke="#c9601c" stroke-width="5" stroke-linecap="round"/>' +
      leaf(0, -152, 90, -24, '#5b9e48') + leaf(0, -152, 96, 22, '#5b9e48') + leaf(0, -152, 100, 0, '#74b355'), 300 + turn * 4.4, 318 + Math.abs(turn) * 0.6, 1, -turn)).join(''),
    () => shadow(ink, 300, 470, 90) + path(twin([0, 270], [34, 270], [34, 400, 52, 450], [30, 474, 0, 472]), ink.round('#9cc46a')) +
      [[190, 270, 66], [410, 270, 66], [236, 200, 72], [364, 200, 72], [300, 162, 74], [300, 254, 84]].map(([x, y, r]) => circle(x, y, r, ink.ball('#4f9a46'))).join(''),
    () => shadow(ink, 300, 456, 130) + path('M286 180C420 180 470 300 420 390C380 460 250 470 200 390C150 300 190 190 286 180z', ink.ball(ink.pick(['#6b3d78', '#5c3568']))) +
      path('M210 214Q300 120 390 222Q350 214 334 262Q308 222 290 264Q262 216 210 214z', '#5f9f52') + line('M300 176Q300 130 330 110', '#4f8a4a', 18),
    () => shadow(ink, 300, 456, 150) + path('M300 232C220 180 150 240 162 330C170 420 220 462 262 450Q300 440 338 450C380 462 430 420 438 330C450 240 380 180 300 232z', ink.ball(ink.pick(['#e0402f', '#f1b52c', '#63a843']))) +
      line('M300 236Q292 300 300 380', '#1d1a2e', 6, 'opacity=".15"') + path('M258 232Q300 200 342 232Q300 256 258 232z', '#4f8f43') + line('M300 226Q298 180 328 160', '#4f8f43', 18),
  ])(),
  // Strokes of length 1 with round caps make the speckles of the second choice. The third turns
  // one shape by -26, 0 and 26 degrees about the point 190, 130, near its stalk, which keeps the
  // bunch joined there. The last picks a colour anew for each of its ten balls, where the others
  // pick once for the whole fruit.
  fruit: ink => ink.pick([
    () => shadow(ink, 300, 456, 130) + path('M300 230C240 180 150 220 156 320C162 410 220 470 264 458Q300 446 336 458C380 470 438 410 444 320C450 220 360 180 300 230z', ink.ball(ink.pick(['#d63a3a', '#7fb33f', '#e4574a']))) +
      line('M300 236Q296 190 312 160', '#6b4630', 12) + leaf(308, 196, 100, 64, '#5f9f52'),
    () => shadow(ink, 300, 456, 130) + circle(300, 320, 140, ink.ball('#f2912b')) + circle(300, 214, 9, '#8a5a24') + leaf(300, 212, 92, 58, '#5f9f52') + leaf(300, 212, 70, -50, '#74b355') + line('M236 300h1M250 360h1M330 380h1M366 310h1M300 336h1M280 268h1M352 256h1', '#c96e17', 7),
    () => shadow(ink, 300, 450, 170) + [0, 26, 52].map(turn => `<g transform="rotate(${turn - 26} 190 130)">` + path('M172 120L208 116C210 250 270 350 390 384Q404 392 392 406C260 420 160 290 172 120z', ink.round('#f6cd3e')) + rect(170, 92, 36, 36, 8, '#7d5c2a') + '</g>').join(''),
    () => shadow(ink, 300, 460, 130) + path('M320 176C420 190 460 290 426 380C396 460 260 480 200 410C140 330 190 180 320 176z', ink.ball(ink.pick(['#f3a632', '#f6b93b']))) + ellipse(372, 260, 50, 70, ink.glow('#e8553a'), 'opacity=".7"') + line('M318 180Q320 150 336 136', '#6b4630', 12) + leaf(324, 164, 110, 80, '#5f9f52'),
    () => line('M300 190Q296 140 326 118', '#6b4630', 12) + leaf(306, 176, 110, -70, '#5f9f52') +
      [[200, 210], [266, 200], [332, 200], [398, 212], [232, 268], [300, 262], [366, 270], [264, 328], [332, 330], [298, 390]].map(([x, y]) => circle(x, y, 38, ink.ball(ink.pick(['#7a3f8c', '#6b3a80'])))).join(''),
  ])(),
  // Here "seed" is a kind of good, a printed packet, and not the text from which an ink is made.
  seed: ink => {
    const packet = ink.pick([ink.main, '#f3ead6', ink.spark]);
    return shadow(ink, 300, 462, 130) + path('M190 130H410V460H190z', ink.face(packet)) + rect(190, 130, 220, 34, 0, dark(packet, 0.15)) + circle(300, 290, 82, '#fffaf0') +
      line('M300 346V270', '#4f8a4a', 9) + leaf(300, 300, 76, -54, '#5f9f52') + leaf(300, 290, 76, 50, '#74b355') + rect(232, 398, 136, 16, 8, '#fffaf0') + rect(256, 424, 88, 12, 6, '#fffaf0');
  },
};
