/*
 * Draws food and kitchen supplies as SVG markup strings, one function per kind, layering fragments
 * from back to front. Sacks and bowls of loose goods go through the helpers sack and kernels,
 * where the caller supplies the mark or the shape of a grain. Jars and bottles follow a common
 * order: shadow, body, then label and lid, with a pale strip as the reflection. Contents are often
 * picked once and reused, so that a label or a spill matches what is inside.
 */
import { dark, type Ink } from '../ink.ts';
import { bowl, circle, ellipse, leaf, lid, line, lying, motif, path, put, rect, shadow, strewn, turned, twin, type Drawing } from '../shapes.ts';

/** Filled cloth or paper sack with a printed round mark. */
const sack = (ink: Ink, cloth: string, mark: string) => shadow(ink, 300, 466, 160) +
  path(twin([0, 128], [96, 128], [110, 136, 100, 160], [150, 210, 156, 300], [160, 400, 150, 450], [120, 474, 0, 470]), ink.ball(cloth)) + path('M204 128Q300 108 396 128L398 162Q300 180 202 162z', ink.face(dark(cloth, 0.12))) + line('M206 160Q300 180 394 160', ink.main, 9) +
  circle(300, 316, 84, '#fffaf0') + mark + rect(236, 424, 128, 13, 6, ink.main);
/**
 * The first colour has a special role: it fills the heap and, darkened, goes to the bowl, so the
 * list must not be empty. The scattered pieces pick from the whole list each time the callback
 * runs, which mixes the shades over that base.
 */
const kernels = (ink: Ink, colours: string[], shape: (colour: string) => string) => bowl(ink, 300, 310, 180, ink.pick(['#b98150', ink.main, '#f4efe6']), dark(colours[0], 0.2), 150) + path('M134 306Q300 190 466 306Q420 344 300 346T134 306z', ink.face(colours[0])) + strewn(ink, 26, 148, () => shape(ink.pick(colours)), 0.28, 300, 290);

export const groceries: Record<string, Drawing> = {
  'pickle-jar': ink => {
    const filling = ink.pick(['#c0392f', '#d98a2b', '#7a9a3c', '#8a4a2c', '#e0b13c']);
    // The glass is 118 wide on each side of the centre and the filling 108, which leaves a wall of
    // 10. The filling also starts at y 240, not 205, so there is clear space under the lid.
    const glass = twin([0, 205], [84, 205], [118, 212, 118, 250], [118, 430], [118, 470, 80, 470], [0, 470]);
    return shadow(ink, 300, 464, 130) + path(glass, '#ffffff', 'opacity=".75"') +
      path(twin([0, 240], [108, 240], [108, 430], [108, 460, 78, 460], [0, 460]), ink.round(filling)) +
      path('M192 300H408V400H192z', ink.round('#fffaf0')) + motif(ink, 296, 350, 0.7, filling, ink.main) +
      lid(ink, 300, 160, 42, 98, ink.pick([ink.main, '#d9b25a', ink.spark]), 0.14) + rect(196, 232, 9, 60, 5, '#ffffff', 'opacity=".7"');
  },
  spice: ink => {
    // Heap, bowl and spilled specks all derive from this one colour.
    const powder = ink.pick(['#e0a022', '#c8402a', '#a8662f', '#8f5a34', '#d9762a', '#7d8f3a']);
    const dish = ink.pick(['#b98150', '#f4efe6', '#4c4650']);
    // The heap is painted after the bowl so that it rises above the rim. The three specks lie
    // below it as spilled powder, each with its own turn.
    return bowl(ink, 300, 320, 160, dish, dark(powder), 140) +
      path('M166 318C210 300 262 200 300 196S392 300 434 318Q420 352 300 354T166 318z', ink.ball(powder)) +
      [[120, 470, 20], [470, 462, -30], [500, 440, 40]].map(([x, y, turn]) => put(`<ellipse rx="15" ry="8" fill="${dark(powder, 0.2)}"/>`, x, y, 1, turn)).join('') +
      leaf(452, 300, 90, 50, '#6b9a4a');
  },
  'rice-sack': ink => sack(ink, ink.pick(['#e8d9b8', '#f6f1e6', '#d8b98a']), line('M300 376V276', '#c9a23f', 6) + [0, 1, 2].map(at => leaf(300, 340 - at * 28, 40, -50, '#dcb44a') + leaf(300, 340 - at * 28, 40, 50, '#dcb44a')).join('') + leaf(300, 284, 40, 0, '#dcb44a')),
  // Each inner list is one variety. Picking a whole list first keeps colours of different
  // varieties out of the same bowl; kernels then picks a shade per grain. The ellipse has no
  // centre of its own and so sits on the origin, ready to be placed.
  lentils: ink => kernels(ink, ink.pick([['#e59a3a', '#f2b45c', '#d98a2b'], ['#7a9a4a', '#94b262', '#68863e'], ['#e6c04a', '#f2d36b', '#d8ae38'], ['#8a4a3a', '#a3604c', '#733c2f']]), colour => `<ellipse rx="13" ry="9" fill="${colour}"/>`),
  'flour-bag': ink => shadow(ink, 300, 466, 140) + path('M180 150Q300 140 420 150L424 456Q300 476 176 456z', ink.round('#fbf6ea')) + path('M184 104H416L420 152Q300 142 180 152z', ink.face('#ece2cc')) + line('M186 126H414', '#cfc2a4', 4) + path('M178 250Q300 290 422 250V370Q300 410 177 370z', ink.round(ink.main)) + line('M300 370V290', '#fff3cd', 6) + [0, 1, 2].map(at => leaf(300, 356 - at * 22, 32, -50, '#f6d27a') + leaf(300, 356 - at * 22, 32, 50, '#f6d27a')).join('') + rect(238, 190, 124, 18, 8, ink.main),
  'oil-bottle': ink => {
    // Also fills the drop on the label, so the label matches the contents.
    const oil = ink.pick(['#f0bd3a', '#d9a02b', '#a9ad3c', '#f6d56b']);
    // The label runs from x 210 to 390, the bottle's half-width of 90 on each side of 300.
    // Widening the bottle means widening the label with it.
    return shadow(ink, 300, 466, 100) + path(twin([0, 150], [30, 150], [32, 220, 90, 216, 90, 280], [86, 330, 90, 360], [90, 446], [88, 470, 66, 470], [0, 470]), ink.round(oil)) + lid(ink, 300, 104, 48, 36, ink.pick([ink.main, ink.spark]), 0.14) + path('M210 300Q300 320 390 300V410Q300 430 210 410z', ink.round('#fffaf0')) + path('M300 322Q330 366 300 386Q270 366 300 322z', oil) + rect(226, 246, 10, 44, 5, '#ffffff', 'opacity=".6"');
  },
  // The two hexagons are both centred on 300, 344, which keeps the border between them even. Each
  // wing's rotation names the wing's own centre; without it SVG would rotate about the origin and
  // carry the wing away from the body.
  honey: ink => shadow(ink, 290, 464, 130) + path(twin([0, 210], [80, 210], [124, 230, 124, 290], [124, 440], [118, 470, 80, 470], [0, 470]), ink.round(ink.pick(['#e89a1f', '#d9821a', '#f0b23a']))) + lid(ink, 300, 166, 44, 92, ink.pick(['#8a5a3a', ink.main, '#fbf6ea']), 0.14) +
    path('M300 280L356 312V376L300 408L244 376V312z', '#fff3cd') + path('M300 304L334 324V364L300 384L266 364V324z', '#f0b23a') + ellipse(430, 200, 22, 15, '#f6c63a') + line('M424 188V212M436 188V212', '#3a2f2a', 6) + ellipse(422, 180, 9, 17, '#ffffff', 'opacity=".85" transform="rotate(-24 422 180)"') + ellipse(440, 180, 9, 17, '#ffffff', 'opacity=".85" transform="rotate(24 440 180)"') + rect(192, 250, 9, 60, 5, '#ffffff', 'opacity=".5"'),
  // Just the lid colour varies here. The reflection ends at x 195, short of the label that starts
  // at 206.
  ghee: ink => shadow(ink, 300, 464, 140) + path(twin([0, 200], [104, 200], [130, 212, 130, 256], [130, 440], [126, 470, 90, 470], [0, 470]), ink.round('#f6d873')) + lid(ink, 300, 160, 44, 112, ink.pick(['#b98a3a', ink.main]), 0.14) +
    rect(206, 284, 188, 120, 16, '#fffaf0') + path('M300 300Q342 352 326 374Q300 402 274 374Q258 352 300 300z', '#e9b53a') + rect(186, 250, 9, 150, 5, '#ffffff', 'opacity=".5"'),
  // Works like the lentils, with a pointed shape and a crease. Both are drawn around the origin,
  // so they stay together wherever the piece lands.
  nuts: ink => kernels(ink, ink.pick([['#b5713f', '#c98a55', '#9c5c30'], ['#ecd2a0', '#f5e0b8', '#dcbc84'], ['#c3a06a', '#a97c48', '#d9bd8c']]), colour => `<path d="M-20 0Q-8 -18 20 0Q-8 18 -20 0z" fill="${colour}"/><path d="M-12 0H10" stroke="#5d3a22" stroke-width="2" opacity=".5"/>`),
  fish: ink => {
    const scales = ink.pick(['#7fa3b8', '#e58a6b', '#9fb0ba', '#6f9aa8']);
    // The belly starts at the same nose point as the body and is painted over it, slightly
    // transparent, so some of the scale colour shows through.
    return turned(lying('M90 300C160 190 320 180 420 280L510 210Q500 300 512 392L420 322C320 410 160 410 90 300z', ink.face(scales)) + path('M90 300C170 370 320 380 420 316C330 410 160 410 90 300z', '#f4f1ea', 'opacity=".8"') + path('M240 214Q300 150 350 236zM260 384Q280 430 320 374z', dark(scales, 0.2)) + line('M190 246Q220 300 190 354', dark(scales, 0.35), 5) +
      line([0, 1, 2, 3].map(at => `M${236 + at * 44} 262q14 16 0 32M${256 + at * 44} 298q14 16 0 32`).join(''), dark(scales, 0.22), 4) + circle(150, 284, 13, '#ffffff') + circle(148, 284, 7, '#22242e'), -10) + circle(430, 440, 40, '#f3dc4e') + circle(430, 440, 31, '#fbf3a8') + leaf(180, 460, 70, 70, '#5a9a3f');
  },
  // The carton shows a front up to x 370 and a side from 370 to 414. The coloured band is drawn
  // once for each face, and both parts meet at 370, 330; the side uses a darker shade so that the
  // fold stays visible. The drop is centred on 288, the middle of the front between 206 and 370.
  milk: ink => shadow(ink, 300, 464, 120) + path('M206 216L246 140H394L414 216V460H206z', ink.face('#f7fafc')) + path('M370 216L394 140L414 216V460H370z', '#c9d6df') +
    rect(240, 108, 158, 36, 5, ink.face(ink.main)) + path('M206 330Q250 300 290 330T370 330V460H206z', ink.face(ink.main)) + path('M370 330L414 322V460H370z', dark(ink.main, 0.3)) +
    path(`M288 236Q322 282 288 296Q254 282 288 236z`, ink.main),
};
