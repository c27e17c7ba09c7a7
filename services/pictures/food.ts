/*
 * Draws dishes and groceries, one function per kind, each turning an `Ink` into SVG markup around
 * the middle of the canvas at 300, 300. The ink supplies the palette, the picks and the shaded
 * fills; the shape helpers return strings that are joined in painting order, so a later piece
 * covers an earlier one. `strewn` scatters toppings and grains for several of the dishes.
 * Reordering a sum changes what hides what.
 */
import { dark, light, type Ink } from './ink.ts';
import { bowl, circle, ellipse, leaf, line, path, plate, put, rect, shadow, steam, twin, type Drawing } from './shapes.ts';

/** Small things strewn over a round surface, never on top of one another's middle. */
function strewn(ink: Ink, count: number, radius: number, piece: (index: number) => string, flat = 1, x = 300, y = 300): string {
  return Array.from({ length: count }, (_, index) => {
    // 2.4 radians is about 137.5 degrees, close to the golden angle, so successive pieces do not
    // line up in spokes; the chance term loosens the pattern a little.
    const angle = index * 2.4 + ink.chance() * 0.5;
    // The square root spreads pieces evenly by area instead of crowding the middle. With 9 pieces
    // and radius 146 the first lies 34 from the centre and the last 142, so centres stay inside
    // the radius.
    const distance = radius * Math.sqrt((index + 0.5) / count);
    // `flat` shrinks the vertical offset alone, turning the disc into the shallow ellipse of a
    // bowl seen from the side, while the pieces keep their own shape. `piece` runs once per item,
    // so a pick inside it can differ from one item to the next.
    return put(piece(index), x + Math.cos(angle) * distance, y + Math.sin(angle) * distance * flat, 1, ink.between(0, 180));
  }).join('');
}
/**
 * Takes the count and colour first and returns a function still waiting for the ink, hence the
 * double call in the rice plate.
 */
const grains = (count: number, colour: string) => (ink: Ink) =>
  strewn(ink, count, 130, () => `<rect x="-9" y="-3" width="18" height="6" rx="3" fill="${colour}"/>`);
/**
 * The leaf starts at 0 0, so `put` places and turns it by its base, not by its middle.
 */
const herb = '<path d="M0 0Q10 -16 24 -8Q14 8 0 0z" fill="#5a9a3f"/>';

const curryBowl: Drawing = ink => {
  const sauce = ink.pick(['#d8742a', '#c5492c', '#e0a033', '#6f9440']);
  const dish = ink.pick([ink.main, '#4c4650', ink.spark, '#b9784a']);
  // At a flatness of 0.24 the outermost piece, 123 from the centre, moves at most 30 up or down,
  // which keeps the pieces near the surface of the sauce. The herbs come second and lie on top.
  return bowl(ink, 300, 270, 185, dish, sauce, 185) +
    strewn(ink, 7, 128, () => `<rect x="-22" y="-15" width="44" height="30" rx="11" fill="${ink.pick([light(sauce, 0.55), '#f6e3bd', light(sauce, 0.3)])}"/>`, 0.24, 300, 268) +
    strewn(ink, 7, 130, () => herb, 0.24, 300, 264) + line('M250 280Q300 300 350 276', '#fff3dc', 7, 'opacity=".8"') + steam(300, 200);
};

export const food: Record<string, Drawing> = {
  burger: ink => {
    const bun = ink.pick(['#dd9a4b', '#d48a3c', '#e4aa5c']);
    // Stacked from the bottom up: lower bun, patty, cheese, tomato, lettuce, upper bun, seeds. The
    // patty reaches down to 406 and so hides the lower bun's top edge at 400. Both halves of the
    // bun use the one picked colour.
    return shadow(ink, 300, 466, 190) + path('M128 400H472Q478 466 420 466H180Q122 466 128 400z', ink.face(bun)) +
      rect(116, 352, 368, 54, 26, ink.face('#7a452b')) + path('M124 346H476L430 356L396 392L350 356z', '#f8c33c') +
      rect(128, 318, 344, 30, 14, ink.pick(['#d9493a', '#e05a3f'])) +
      path('M110 306Q134 344 160 316Q184 346 212 316Q238 346 264 316Q290 346 316 316Q342 346 368 316Q394 346 420 316Q448 346 490 306Q470 288 440 290H160Q130 288 110 306z', '#7fb548') +
      path('M126 296C126 196 210 150 300 150S474 196 474 296Q474 304 462 304H138Q126 304 126 296z', ink.ball(bun)) +
      [[220, 210, 20], [290, 184, -12], [366, 204, 30], [256, 244, -30], [330, 236, 14], [410, 250, 40], [180, 258, 0]]
        .map(([x, y, turn]) => put('<ellipse rx="10" ry="6" fill="#fff0cf"/>', x, y, 1, turn)).join('');
  },
  pizza: ink => {
    const topping = ink.pick(['#c9402f', '#b8442e', '#d8603c']);
    // Crust, sauce and cheese are discs of radius 210, 182 and 176, which leaves a 28 wide crust
    // and a 6 wide rim of sauce. Topping centres reach 142 and the slices add 26, so they end at
    // 168, still on the cheese. The cuts come last because they run across the toppings.
    return ellipse(310, 325, 222, 222, ink.glow('#2b2540'), 'opacity=".5"') + circle(300, 300, 210, ink.ball('#d99a4e')) + circle(300, 300, 182, '#cf5a35') + circle(300, 300, 176, ink.ball('#f7cf6b')) +
      strewn(ink, 9, 146, () => `<circle r="26" fill="${topping}"/><circle cx="-5" cy="-5" r="18" fill="${light(topping, 0.16)}"/>`) +
      strewn(ink, 12, 160, index => index % 2 ? herb : `<circle r="10" fill="#38323c"/><circle r="4" fill="#f7cf6b"/>`) +
      line('M300 300V92M300 300L480 404M300 300L120 404', '#a9652f', 4, 'opacity=".55"');
  },
  'curry-bowl': curryBowl,
  'rice-plate': ink => {
    const curry = ink.pick(['#d8742a', '#c5492c', '#e0a033']);
    // The 42 grains reach about 129 from the centre and are 18 long, so they fill the mound of
    // radius 138 to its edge. The curry's pieces are flattened by 0.8 to follow its oval and stay
    // inside it.
    return plate(ink, 212, ink.pick(['#fbf8f2', ink.main, ink.spark])) + circle(300, 300, 138, ink.ball(ink.pick(['#fdf6e2', '#f7dc93']))) +
      grains(42, '#ffffff')(ink) + ellipse(356, 350, 74, 56, ink.ball(curry)) +
      strewn(ink, 5, 46, () => `<rect x="-14" y="-11" width="28" height="22" rx="8" fill="${light(curry, 0.5)}"/>`, 0.8, 356, 350) +
      leaf(236, 250, 60, -40, '#5a9a3f') + leaf(236, 250, 52, 20, '#74b04f') + circle(214, 340, 24, '#e2533f') + circle(214, 340, 17, '#f2836b');
  },
  cake: ink => {
    // Sponge and cream are picked as a pair, so two colours from different rows never meet.
    const [sponge, cream] = ink.pick([['#6b3f2a', '#f6d9c9'], ['#eec27a', '#f59fb4'], ['#eec27a', '#fff7ea'], ['#a33b3b', '#fff3ec'], ['#6b3f2a', '#8b5638']]);
    // The icing with its drips goes over the sponge, and the pale ellipse over the icing closes
    // the top. The cherries' heights, 244 to 268 and back, follow the front curve of that ellipse.
    // The candle stops at 242, just above the middle cherry, whose top is at 251.
    return shadow(ink, 300, 458, 200) + ellipse(300, 444, 206, 34, ink.round('#ffffff')) +
      path('M150 262V420Q152 446 300 448Q448 446 450 420V262z', ink.round(sponge)) + path('M150 336V362Q200 386 300 386T450 362V336Q400 360 300 360T150 336z', cream) +
      path('M150 250V300Q164 326 182 304Q200 344 224 312Q246 350 272 318Q298 366 324 318Q350 344 374 312Q398 338 418 304Q438 322 450 300V250z', ink.round(cream)) +
      ellipse(300, 250, 150, 34, light(cream, 0.4)) +
      [190, 245, 300, 355, 410].map((x, at) => circle(x, [244, 262, 268, 262, 244][at], 17, ink.ball(ink.pick(['#d8323f', ink.main])))).join('') +
      rect(294, 150, 12, 92, 4, ink.spark) + path('M300 108Q322 138 300 150Q278 138 300 108z', '#ffb938');
  },
  cupcake: ink => {
    const cream = ink.pick([light(ink.main, 0.4), '#f7c8d4', '#fff1dc']);
    // The three tiers of cream are 284, 224 and 148 wide, centred on x 300 and overlapping in
    // height. The lowest reaches down to 336 and covers the case's rim at 316.
    return shadow(ink, 300, 466, 100) + path('M186 316H414L382 468H218z', ink.round(ink.spark)) +
      line('M226 330L244 460M274 330L280 460M326 330L320 460M374 330L356 460', '#ffffff', 5, 'opacity=".35"') +
      rect(158, 262, 284, 74, 37, ink.face(cream)) + rect(188, 208, 224, 70, 35, ink.face(cream)) + rect(226, 158, 148, 64, 32, ink.face(cream)) + circle(300, 140, 28, ink.ball('#d8323f'));
  },
  spice: ink => {
    const powder = ink.pick(['#e0a022', '#c8402a', '#a8662f', '#8f5a34', '#d9762a', '#7d8f3a']);
    const dish = ink.pick(['#b98150', '#f4efe6', '#4c4650']);
    // The bowl is filled with a darker shade of the powder, so the lighter heap painted over it
    // stands out.
    return bowl(ink, 300, 320, 160, dish, dark(powder), 140) +
      path('M166 318C210 300 262 200 300 196S392 300 434 318Q420 352 300 354T166 318z', ink.ball(powder)) +
      [[120, 470, 20], [470, 462, -30], [500, 440, 40]].map(([x, y, turn]) => put(`<ellipse rx="15" ry="8" fill="${dark(powder, 0.2)}"/>`, x, y, 1, turn)).join('') +
      leaf(452, 300, 90, 50, '#6b9a4a');
  },
  sweet: ink => {
    const sweet = ink.pick(['#e9a23a', '#b5602c', '#f3c64f', '#9bbb59', '#f5e3c4']);
    // The garnish is placed from x and y and continues in relative steps, so it moves with its
    // ball: `one(300, 206)` starts it at 284, 172.
    const one = (x: number, y: number) => circle(x, y, 62, ink.ball(sweet)) + path(`M${x - 16} ${y - 34}l20 -10l10 18l-18 8z`, '#8cb14f') + circle(x + 14, y - 20, 6, '#fff3d6');
    // Three balls below, two above and one on top, painted in that order so that the upper ones
    // rest on the lower.
    return shadow(ink, 300, 462, 210) + ellipse(300, 420, 210, 50, ink.round(ink.pick(['#d9b25a', ink.main, '#c3cad1']))) + ellipse(300, 408, 188, 38, '#fff8ea') +
      one(190, 366) + one(410, 366) + one(300, 384) + one(246, 288) + one(354, 288) + one(300, 206);
  },
  chocolate: ink => {
    const bar = ink.pick(['#6b3f2a', '#4d2c22', '#8b5638']);
    // The squares start every 64 and are 58 by 56, which leaves grooves of 6 and 8. The last row
    // ends at 284, just below the torn edge of the wrapper, and the bar's own end at 340 is hidden
    // by it. The group opened here is closed by the last string, so the two must stay together.
    return `<g transform="rotate(-12 300 300)">` + rect(206, 106, 206, 400, 14, '#2b2540', 'opacity=".14"') + rect(196, 90, 206, 250, 12, ink.face(bar)) +
      [0, 1, 2].map(row => [0, 1, 2].map(column => rect(205 + column * 64, 100 + row * 64, 58, 56, 6, ink.face(light(bar, 0.1)))).join('')).join('') +
      path('M190 276L216 262L242 278L268 262L294 278L320 262L346 278L372 262L408 276V490H190z', ink.face(ink.main)) + rect(190, 350, 218, 74, 0, ink.soft) + rect(226, 378, 146, 16, 8, ink.main) + '</g>';
  },
  bread: ink => {
    const crust = ink.pick(['#c98845', '#b8743a', '#d89c56']);
    return shadow(ink, 300, 450, 200) + path('M110 300C110 210 180 190 250 190H370C460 190 500 230 490 300Q486 330 470 340V430Q470 450 450 450H150Q130 450 130 430V340Q112 330 110 300z', ink.ball(crust)) +
      line('M200 230Q230 250 226 290M290 224Q320 246 316 290M380 228Q410 250 406 290', light(crust, 0.55), 14);
  },
  // Shares the curry bowl's drawing, so what the ink supplies is all that can set the two apart.
  soup: ink => curryBowl(ink),
  'ice-cream': ink => {
    // The three lists have no colour in common, so the scoops always differ from one another.
    const scoops = [ink.pick(['#f7c1cf', '#fff0d2']), ink.pick(['#8b5a3f', '#bfe0c4']), ink.pick(['#f6d36b', '#d9b3e6'])];
    return shadow(ink, 300, 490, 50) + path('M208 300H392L306 488Q300 496 294 488z', ink.round('#d99a4e')) + line('M236 306L326 440M284 306L346 396M364 306L274 440M316 306L254 396', '#a9652f', 4, 'opacity=".6"') +
      circle(246, 250, 66, ink.ball(scoops[0])) + circle(354, 250, 66, ink.ball(scoops[1])) + circle(300, 170, 70, ink.ball(scoops[2])) + rect(200, 286, 200, 26, 13, '#c98845');
  },
  egg: ink => {
    const shell = ink.pick(['#f0cda6', '#faf1e4', '#d9a679']);
    // `twin` gets half an outline measured from the middle line at 300, so x and y here are
    // shifts: the eggs stand at 206, 394 and 300. The carton painted after them covers their lower
    // ends.
    const egg = (x: number, y: number) => put(path(twin([0, 190], [62, 190, 88, 280, 80, 330], [70, 400, 0, 400]), ink.ball(shell)), x, y);
    return shadow(ink, 300, 462, 210) + egg(-94, -10) + egg(94, -10) + egg(0, -24) +
      path('M110 350Q158 390 206 350Q254 396 300 356Q346 396 394 350Q442 390 490 350L466 452Q464 464 450 464H150Q136 464 134 452z', ink.face('#a9a3a0'));
  },
  // The strip from x 370 to 414 is painted again in a darker tone, over the white and over the
  // coloured part, to make a side that turns away from the light.
  milk: ink => shadow(ink, 300, 464, 120) + path('M206 216L246 140H394L414 216V460H206z', ink.face('#f7fafc')) + path('M370 216L394 140L414 216V460H370z', '#c9d6df') +
    rect(240, 108, 158, 36, 5, ink.face(ink.main)) + path('M206 330Q250 300 290 330T370 330V460H206z', ink.face(ink.main)) + path('M370 330L414 322V460H370z', dark(ink.main, 0.3)) +
    path(`M288 236Q322 282 288 296Q254 282 288 236z`, ink.main),
};
