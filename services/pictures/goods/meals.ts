/*
 * Turns each kind of meal into a string of SVG markup, built by joining the results of the shape
 * helpers. SVG paints in document order, so the order of concatenation is the stacking order:
 * shadow or plate first, food on top, garnish last. Colours come from the ink passed in, and a
 * colour that several parts must share is picked once and kept in a constant. Dishes in a bowl go
 * through one small wrapper, while the others compose their layers directly around the middle at
 * 300, 300.
 */
import { dark, light, type Ink } from '../ink.ts';
import { bowl, circle, ellipse, leaf, line, path, plate, put, rect, shadow, steam, strewn, turned, type Drawing } from '../shapes.ts';

/**
 * Drawn outward from 0, 0 without a position of its own, so strewn can place the same markup
 * wherever a dish needs it.
 */
const herb = '<path d="M0 0Q10 -16 24 -8Q14 8 0 0z" fill="#5a9a3f"/>';

/** Served in a bowl: what swims in it, small, seen from the side. */
const served = (ink: Ink, filling: string, pieces: string) => bowl(ink, 300, 270, 185, ink.pick([ink.main, '#4c4650', ink.spark, '#b9784a']), filling, 185) + pieces + steam(300, 196);
/**
 * Centred on 0, 0 so that it turns about its own middle when strewn. The corner radius 3 is half
 * the height 6, which gives fully rounded ends.
 */
const grain = (colour: string) => `<rect x="-9" y="-3" width="18" height="6" rx="3" fill="${colour}"/>`;
const sauces = ['#d8742a', '#c5492c', '#e0a033', '#6f9440'];
const dishes = ['#fbf8f2', '#f1ece2', '#4c4650'];

/**
 * Keys are plain strings to the type checker, so a misspelt or missing meal name is not caught at
 * compile time.
 */
export const meals: Record<string, Drawing> = {
  burger: ink => {
    // Held in a constant because the lower and upper halves are painted far apart in the chain and
    // must match.
    const bun = ink.pick(['#dd9a4b', '#d48a3c', '#e4aa5c']);
    // Layers run from the bottom up and overlap slightly so no gap shows: the patty spans y 352 to
    // 406 while the lower bun starts at 400. The cheese comes after the patty because its points
    // hang down over it to y 396. Seeds are x, y and turn, and come last to sit on the upper bun.
    return shadow(ink, 300, 466, 190) + path('M128 400H472Q478 466 420 466H180Q122 466 128 400z', ink.face(bun)) +
      rect(116, 352, 368, 54, 26, ink.face('#7a452b')) + path('M124 346H476L430 356L396 392L350 356z', '#f8c33c') +
      rect(128, 318, 344, 30, 14, ink.pick(['#d9493a', '#e05a3f'])) +
      path('M110 306Q134 344 160 316Q184 346 212 316Q238 346 264 316Q290 346 316 316Q342 346 368 316Q394 346 420 316Q448 346 490 306Q470 288 440 290H160Q130 288 110 306z', '#7fb548') +
      path('M126 296C126 196 210 150 300 150S474 196 474 296Q474 304 462 304H138Q126 304 126 296z', ink.ball(bun)) +
      [[220, 210, 20], [290, 184, -12], [366, 204, 30], [256, 244, -30], [330, 236, 14], [410, 250, 40], [180, 258, 0]]
        .map(([x, y, turn]) => put('<ellipse rx="10" ry="6" fill="#fff0cf"/>', x, y, 1, turn)).join('');
  },
  pizza: ink => {
    // Both the slice and its lighter inner disc derive from this one pick, so they stay in the
    // same hue.
    const topping = ink.pick(['#c9402f', '#b8442e', '#d8603c']);
    // Shrinking discs leave rings visible: radius 210 under 182 shows 28 units of crust, and 182
    // under 176 shows 6 of sauce. Odd indexes give herbs and even ones olives. The cuts are added
    // last so they run across the toppings, each about 208 long and so ending just inside the
    // crust's edge.
    return ellipse(310, 325, 222, 222, ink.glow('#2b2540'), 'opacity=".5"') + circle(300, 300, 210, ink.ball('#d99a4e')) + circle(300, 300, 182, '#cf5a35') + circle(300, 300, 176, ink.ball('#f7cf6b')) +
      strewn(ink, 9, 146, () => `<circle r="26" fill="${topping}"/><circle cx="-5" cy="-5" r="18" fill="${light(topping, 0.16)}"/>`) +
      strewn(ink, 12, 160, index => index % 2 ? herb : `<circle r="10" fill="#38323c"/><circle r="4" fill="#f7cf6b"/>`) +
      line('M300 300V92M300 300L480 404M300 300L120 404', '#a9652f', 4, 'opacity=".55"');
  },
  fries: ink => {
    const card = ink.pick([ink.main, '#d5473a', ink.spark]);
    // Each stick reaches from 240 above its origin to 10 below, so it fans out from near its foot.
    // With 13 sticks, index 6 stands upright at x 298, while 0 and 12 lean 14.4 degrees either way
    // at x 190 and 406; a change of count needs a new middle index. The card follows the sticks so
    // that its front overlaps their lower ends.
    return shadow(ink, 300, 466, 130) + Array.from({ length: 13 }, (_, at) => put(`<rect x="-11" y="-240" width="22" height="250" rx="4" fill="${ink.round(at % 2 ? '#f6c648' : '#efb232')}"/>`, 190 + at * 18, 380 + ink.between(-24, 34), 1, (at - 6) * 2.4)).join('') +
      path('M176 270Q300 350 424 270L394 466H206z', ink.face(card)) + path('M230 310L240 466H262L256 322zM344 322L338 466H360L370 310z', '#ffffff', 'opacity=".8"') + circle(300, 394, 32, '#fffaf0') + path('M282 394Q300 422 318 394z', card);
  },
  // The first green shape is a backing the size of the whole sandwich, so green shows wherever
  // later layers leave a gap. The upper slice is painted twice, crust then a smaller crumb,
  // leaving an even border. The stick goes on after the bread so its lower end stays visible.
  sandwich: ink => shadow(ink, 300, 450, 210) + path('M90 380L300 230L510 380V440Q510 452 496 452H104Q90 452 90 440z', '#7fb548') + path('M90 420H510V440Q510 452 496 452H104Q90 452 90 440z', ink.face('#e3b878')) + path('M84 408Q110 388 140 408T200 408T260 408T320 408T380 408T440 408T516 408V388H84z', '#7fb548') +
    rect(90, 372, 420, 22, 8, '#e2533f') + path('M90 354H510V374L420 374L390 396L360 374H90z', '#f8c33c') + rect(90, 336, 420, 22, 6, ink.pick(['#e59a8f', '#f7f1e4', '#b5713f'])) + path('M90 340L280 172Q300 156 320 172L510 340z', ink.face('#e9c48b')) + path('M128 328L290 186Q300 178 310 186L472 328z', '#f9e8c8') + circle(300, 250, 5, '#e9c48b') + circle(250, 290, 6, '#e9c48b') + circle(348, 294, 5, '#e9c48b') + line('M300 166V100', '#b98150', 6) + circle(300, 100, 14, ink.ball('#7a9a3c')),
  'rice-bowl': ink => {
    // The mound and the darker grains both start from this colour, which keeps the grains visible
    // on either choice.
    const rice = ink.pick(['#fffdf6', '#f8e3a0']);
    // The mound ends at y 280 and the bowl starts at 276, so the bowl must be painted afterwards
    // to hide the flat base. The grain colour is picked inside the callback, once per call, and so
    // may vary within a bowl.
    return shadow(ink, 300, 460, 150) + path('M132 280C150 140 450 140 468 280z', ink.ball(rice)) + strewn(ink, 22, 130, () => grain(ink.pick(['#ffffff', dark(rice, 0.1)])), 0.34, 300, 236) + leaf(300, 196, 54, -40, '#5a9a3f') + leaf(300, 196, 54, 34, '#74b04f') +
      path('M110 276H490C486 380 420 444 360 452V462H240V452C180 444 114 380 110 276z', ink.round(ink.pick([ink.main, ink.spark]))) + line('M124 318Q300 344 476 318', ink.soft, 8, 'stroke-dasharray="1 20"');
  },
  // The index modulo 3 cycles the grain colours evenly. The drumstick is built around 0, 0 and
  // then placed as one piece: bone first, then meat with the same upper outline ending near y 54,
  // so the bone below that stays bare.
  biryani: ink => plate(ink, 212, ink.pick([ink.main, '#b9784a', ink.spark])) + circle(300, 300, 150, ink.ball('#eeb143')) + strewn(ink, 28, 138, index => grain(['#fff3cd', '#d9822b', '#fbe0a0'][index % 3])) +
    put(path('M0 -90C60 -90 74 -20 50 20Q34 44 14 52V96Q34 112 16 124Q4 130 0 120Q-4 130 -16 124Q-34 112 -14 96V52Q-34 44 -50 20C-74 -20 -60 -90 0 -90z', '#fff3dc') + path('M0 -90C60 -90 74 -20 50 20Q34 48 0 54Q-34 48 -50 20C-74 -20 -60 -90 0 -90z', ink.ball('#a8562c')), 326, 290, 1, 40) +
    ellipse(222, 248, 36, 44, '#ffffff') + circle(224, 254, 20, '#f6b02e') + leaf(236, 390, 56, -60, '#5a9a3f') + leaf(240, 392, 56, 10, '#74b04f') + ellipse(386, 366, 26, 14, 'none', 'stroke="#b9567c" stroke-width="6"'),
  curry: ink => {
    // Picked before the pieces are built because their lighter tints are mixed from it. The pieces
    // string is an argument to served, so its ink calls run before the bowl colour is picked.
    const sauce = ink.pick(sauces);
    return served(ink, sauce, strewn(ink, 8, 128, () => `<rect x="-22" y="-15" width="44" height="30" rx="11" fill="${ink.pick([light(sauce, 0.55), '#f6e3bd', light(sauce, 0.3)])}"/>`, 0.24, 300, 268) + strewn(ink, 6, 130, () => herb, 0.24, 300, 264) + line('M250 280Q300 300 350 276', '#fff3dc', 7, 'opacity=".8"'));
  },
  // Chopsticks come first so that the bowl covers their lower ends. In each strand the t commands
  // mirror the previous control point, making the curve rise and dip in turn. Strand 0 starts at
  // 150, 262 and ends at x 438; strand 4 starts at 206, 290 and ends at 462.
  noodles: ink => line('M350 250L500 70M384 258L530 90', '#8a5a3a', 11) + served(ink, '#c98a3a', line([0, 1, 2, 3, 4].map(at => `M${150 + at * 14} ${262 + at * 7}q38 -40 76 0t76 0t76 0t${60 - at * 8} 0`).join(''), '#f6d27a', 11) + ellipse(230, 256, 36, 19, '#ffffff') + ellipse(232, 256, 18, 10, '#f6a92e') + strewn(ink, 7, 90, index => index % 2 ? herb : '<circle r="9" fill="#d5473a"/>', 0.24, 340, 262)),
  soup: ink => {
    const broth = ink.pick(['#e8862f', '#d9533a', '#8fae4a', '#ecc65a']);
    return served(ink, broth, path('M220 268Q260 246 310 262T390 262Q350 286 300 276T220 268z', '#fff3dc', 'opacity=".85"') + strewn(ink, 5, 100, () => herb, 0.24, 300, 266));
  },
  // Leaves are x, y and turn. The first six fan from -60 on the left to 70 on the right, and the
  // last two are laid over them near the middle. Tomato and cucumber follow so the leaves do not
  // bury them.
  salad: ink => bowl(ink, 300, 290, 185, ink.pick([ink.main, '#b9784a', '#f6f1e6']), '#5a9a3f', 165) + [[170, 276, -60], [220, 270, -30], [280, 270, -6], [340, 272, 20], [400, 274, 44], [430, 284, 70], [250, 284, -46], [330, 286, 40]].map(([x, y, turn], at) => leaf(x, y, 100, turn, ink.face(at % 2 ? '#6aa84f' : '#8fc45a'))).join('') +
    [[210, 246], [320, 222], [392, 256]].map(([x, y]) => circle(x, y, 25, ink.ball('#e0452f'))).join('') + [[262, 236], [356, 262]].map(([x, y]) => circle(x, y, 25, '#5f9f52') + circle(x, y, 20, '#dcedb5')).join('') + ellipse(292, 274, 20, 9, 'none', 'stroke="#b9567c" stroke-width="6"'),
  'grilled-meat': ink => plate(ink, 212, ink.pick(dishes)) + [0, 1, 2].map(row => turned(line(`M130 ${236 + row * 64}H470`, '#a9865c', 8) + [0, 1, 2, 3].map(at => rect(176 + at * 64, 212 + row * 64, 54, 48, 14, ink.ball(at === 1 ? ink.pick(['#5f9f52', '#e9b23a']) : '#b4572c')) + (at === 1 ? '' : line(`M${188 + at * 64} ${226 + row * 64}l30 20`, '#5d2a18', 5))).join(''), -18)).join('') + circle(388, 400, 30, '#f5e663') + circle(388, 400, 22, '#fbf3a8') + leaf(216, 420, 60, -70, '#5a9a3f'),
  // Each round carries its own shadow, rim and scorch marks in one string, so the second round
  // covers the first cleanly where they overlap. Passing x and y on to strewn ties the marks to
  // their round; radius 134 under 127 leaves a rim of 7.
  flatbread: ink => plate(ink, 220, ink.pick(dishes)) + [[262, 336], [338, 264]].map(([x, y]) => circle(x + 4, y + 10, 134, '#2b2540', 'opacity=".2"') + circle(x, y, 134, '#cf9a55') + circle(x, y, 127, ink.ball('#efcf9a')) + strewn(ink, 10, 108, () => `<ellipse rx="${ink.between(8, 22)}" ry="${ink.between(6, 13)}" fill="#a9652f" opacity=".55"/>`, 1, x, y)).join('') + turned(rect(316, 236, 50, 40, 10, ink.ball('#fbe58a')), 8),
  // The same outline is used twice, first shifted by 5, 14 as a shadow, so both copies must change
  // together. Every arc spans exactly twice its radius, such as 120 to 480 for 180, which makes it
  // a half circle. The dip tuples mix numbers and strings, hence the conversions with + and
  // String.
  dosa: ink => plate(ink, 220, ink.pick(['#4f9a56', '#fbf8f2', ink.main])) + turned(path('M86 330A214 214 0 0 1 514 330Q516 352 494 350H106Q84 352 86 330z', '#2b2540', 'opacity=".16" transform="translate(5 14)"') + path('M86 330A214 214 0 0 1 514 330Q516 352 494 350H106Q84 352 86 330z', ink.ball('#e3a04a')) +
    line('M120 330A180 180 0 0 1 480 330M164 332A136 136 0 0 1 436 332M208 334A92 92 0 0 1 392 334M252 336A48 48 0 0 1 348 336', '#a9602a', 8, 'opacity=".5" stroke-dasharray="60 14 24 18"') + line('M104 346H496', '#f7d391', 7), -10) +
    [[224, 410, '#f7f4ea'], [318, 424, '#cf5a35'], [408, 396, '#e0a033']].map(([x, y, colour]) => circle(+x, +y, 40, '#aab4bd') + circle(+x, +y, 34, ink.face(String(colour)))).join(''),
  // The shadow of each cake is the same ellipse moved by 4, 12, so only a sliver shows at the
  // lower right. The two dips are painted after the cakes and overlap their edges.
  idli: ink => plate(ink, 214, ink.pick(['#4f9a56', ink.main, '#c3cad1'])) + [[238, 240], [356, 236], [300, 338]].map(([x, y]) => ellipse(x + 4, y + 12, 68, 58, '#2b2540', 'opacity=".14"') + ellipse(x, y, 68, 58, ink.ball('#fbf6ea')) + circle(x - 18, y + 14, 3, '#ded5c2') + circle(x + 22, y + 6, 3, '#ded5c2')).join('') +
    [[196, 344, '#e0a033'], [404, 340, '#8fc08a']].map(([x, y, colour]) => circle(+x, +y, 40, '#aab4bd') + circle(+x, +y, 33, ink.face(String(colour)))).join('') + leaf(300, 292, 40, 40, '#5a9a3f'),
  samosa: ink => {
    // Shared by all three pieces; the shaded side, crimped edge and highlights are mixed from it.
    const crust = ink.pick(['#dd9a45', '#d38a38', '#e4a854']);
    // Builds one piece around 0, 0 and leaves position, size and turn to put, so the shading and
    // crimps move along with the outline.
    const one = (x: number, y: number, scale: number, turn: number) => put(path('M-16 -116Q0 -136 18 -116Q80 -20 138 64Q152 92 116 98Q0 116 -112 98Q-150 92 -136 62Q-80 -20 -16 -116z', ink.face(crust)) +
      path('M18 -116Q80 -20 138 64Q152 92 116 98Q80 104 40 106Q60 0 4 -124z', dark(crust, 0.16)) + line('M-104 84l14 -9l12 12l14 -10l14 12l14 -10l14 12l14 -10l14 12l14 -11', dark(crust, 0.3), 5) + line('M-30 -50L-64 6M-6 -10L-20 30', light(crust, 0.5), 7, 'opacity=".7"'), x, y, scale, turn);
    // The upper piece is placed first and a little smaller, so the two larger ones in front
    // overlap its base.
    return shadow(ink, 300, 456, 230) + ellipse(300, 432, 230, 40, ink.round(ink.pick([ink.main, '#c3cad1', ink.spark]))) + ellipse(300, 424, 200, 28, '#fffaf0') + one(300, 236, 0.85, 0) + one(192, 344, 0.92, -5) + one(404, 348, 0.92, 6) + leaf(292, 440, 56, -70, '#5a9a3f') + leaf(296, 440, 50, 60, '#74b04f');
  },
};
