/*
 * Draws baked goods, ice cream and sweets as functions from an ink to SVG markup, kept in a record
 * by kind. Colours are picked first, and then the shapes are joined from back to front, starting
 * with a shadow on the ground. The coordinates are fixed, so the variety comes from the ink alone.
 */
import { light } from '../ink.ts';
import { circle, ellipse, line, path, rect, shadow, strewn, type Drawing } from '../shapes.ts';

export const bakery: Record<string, Drawing> = {
  cake: ink => {
    const [sponge, cream] = ink.pick([['#6b3f2a', '#f6d9c9'], ['#eec27a', '#f59fb4'], ['#eec27a', '#fff7ea'], ['#a33b3b', '#fff3ec'], ['#6b3f2a', '#8b5638']]);
    // The second path is a band of filling across the sponge. It has to follow the sponge and come
    // before the icing, whose longest drip, at the middle, hangs down towards it.
    return shadow(ink, 300, 458, 200) + ellipse(300, 444, 206, 34, ink.round('#ffffff')) +
      path('M150 262V420Q152 446 300 448Q448 446 450 420V262z', ink.round(sponge)) + path('M150 336V362Q200 386 300 386T450 362V336Q400 360 300 360T150 336z', cream) +
      path('M150 250V300Q164 326 182 304Q200 344 224 312Q246 350 272 318Q298 366 324 318Q350 344 374 312Q398 338 418 304Q438 322 450 300V250z', ink.round(cream)) +
      ellipse(300, 250, 150, 34, light(cream, 0.4)) +
      [190, 245, 300, 355, 410].map((x, at) => circle(x, [244, 262, 268, 262, 244][at], 17, ink.ball(ink.pick(['#d8323f', ink.main])))).join('') +
      rect(294, 150, 12, 92, 4, ink.spark) + path('M300 108Q322 138 300 150Q278 138 300 108z', '#ffb938');
  },
  cupcake: ink => {
    const cream = ink.pick([light(ink.main, 0.4), '#f7c8d4', '#fff1dc']);
    // The white pleats lean inwards like the sides of the case, which narrows from 228 to 164.
    // They are painted before the cream, so its lowest tier hides their upper ends.
    return shadow(ink, 300, 466, 100) + path('M186 316H414L382 468H218z', ink.round(ink.spark)) +
      line('M226 330L244 460M274 330L280 460M326 330L320 460M374 330L356 460', '#ffffff', 5, 'opacity=".35"') +
      rect(158, 262, 284, 74, 37, ink.face(cream)) + rect(188, 208, 224, 70, 35, ink.face(cream)) + rect(226, 158, 148, 64, 32, ink.face(cream)) + circle(300, 140, 28, ink.ball('#d8323f'));
  },
  cookie: ink => {
    const dough = ink.pick(['#d9a05c', '#b8743a', '#e6bc7f']);
    // A cookie brings its own shadow, a copy shifted by 6 and 14, so it also darkens the cookie
    // beneath it where two overlap. The chips are spread over 0.8 of the radius, 92.8 for a cookie
    // of 116, to keep clear of the rim.
    const one = (x: number, y: number, r: number) => circle(x + 6, y + 14, r, '#2b2540', 'opacity=".14"') + circle(x, y, r, ink.ball(dough)) + strewn(ink, 9, r * 0.8, () => `<rect x="-10" y="-8" width="20" height="16" rx="6" fill="${ink.pick(['#4d2c22', '#6b3f2a', ink.main])}"/>`, 1, x, y);
    // The centres lie closer together than the radii add up to, 187 against 216 for the first two,
    // so the order decides which cookie is on top.
    return one(214, 230, 116) + one(398, 262, 100) + one(290, 404, 108);
  },
  bread: ink => {
    const crust = ink.pick(['#c98845', '#b8743a', '#d89c56']);
    return shadow(ink, 300, 450, 200) + path('M110 300C110 210 180 190 250 190H370C460 190 500 230 490 300Q486 330 470 340V430Q470 450 450 450H150Q130 450 130 430V340Q112 330 110 300z', ink.ball(crust)) +
      line('M200 230Q230 250 226 290M290 224Q320 246 316 290M380 228Q410 250 406 290', light(crust, 0.55), 14);
  },
  'ice-cream': ink => {
    const scoops = [ink.pick(['#f7c1cf', '#fff0d2']), ink.pick(['#8b5a3f', '#bfe0c4']), ink.pick(['#f6d36b', '#d9b3e6'])];
    // The band from 286 to 312 comes last because it hides the cone's straight edge at 300, where
    // the scoops meet it.
    return shadow(ink, 300, 490, 50) + path('M208 300H392L306 488Q300 496 294 488z', ink.round('#d99a4e')) + line('M236 306L326 440M284 306L346 396M364 306L274 440M316 306L254 396', '#a9652f', 4, 'opacity=".6"') +
      circle(246, 250, 66, ink.ball(scoops[0])) + circle(354, 250, 66, ink.ball(scoops[1])) + circle(300, 170, 70, ink.ball(scoops[2])) + rect(200, 286, 200, 26, 13, '#c98845');
  },
  sweets: ink => {
    const sweet = ink.pick(['#e9a23a', '#b5602c', '#f3c64f', '#9bbb59', '#f5e3c4']);
    const one = (x: number, y: number) => circle(x, y, 62, ink.ball(sweet)) + path(`M${x - 16} ${y - 34}l20 -10l10 18l-18 8z`, '#8cb14f') + circle(x + 14, y - 20, 6, '#fff3d6');
    // The larger ellipse is the dish and the pale one, 12 higher, its inside; both must come
    // before the balls that stand on them.
    return shadow(ink, 300, 462, 210) + ellipse(300, 420, 210, 50, ink.round(ink.pick(['#d9b25a', ink.main, '#c3cad1']))) + ellipse(300, 408, 188, 38, '#fff8ea') +
      one(190, 366) + one(410, 366) + one(300, 384) + one(246, 288) + one(354, 288) + one(300, 206);
  },
};
