/*
 * Draws containers and wrapping as strings of SVG markup, with later pieces painted over earlier
 * ones. Most drawings take a single base colour and mix their lit, shaded and inner surfaces from
 * it with light and dark, so one choice recolours the whole object. Depth is faked by flat
 * polygons whose coordinates must meet along shared edges. A common corner-view block underlies
 * the parcel and the cake box, and the details laid on it are fixed numbers fitted to that block's
 * slope.
 */
import { dark, light, type Ink } from '../ink.ts';
import { barrel, box, circle, ellipse, leaf, lid, line, lying, motif, path, put, rect, shadow, softBox, turned, type Drawing } from '../shapes.ts';

/**
 * Shared by the parcel and the carton, so both draw their cardboard from the same three browns.
 */
const boards = ['#d3a56f', '#c8965d', '#dcb485'];

/** An oblong block seen from a corner: front left, front right and top. */
const block = (ink: Ink, top: number, height: number, colour: string, reach = 180) =>
  path(`M${300 - reach} ${top}L300 ${top + reach / 3}V${top + reach / 3 + height}L${300 - reach} ${top + height}z`, ink.face(colour)) +
  path(`M${300 + reach} ${top}L300 ${top + reach / 3}V${top + reach / 3 + height}L${300 + reach} ${top + height}z`, dark(colour, 0.22)) +
  path(`M${300 - reach} ${top}L300 ${top - reach / 3}L${300 + reach} ${top}L300 ${top + reach / 3}z`, light(colour, 0.25));

/**
 * With top 224 and the default reach of 180, the block's edges climb one unit in three. The tape
 * is fitted to that: at x 196 the back edge lies at 224 - 76 / 3, about 199, and at x 376 the
 * front edge lies at about 259, where the tape folds down. Changing the block's numbers means
 * moving tape and label too.
 */
export const parcel: Drawing = ink => shadow(ink, 300, 440, 200) + block(ink, 224, 190, ink.pick(boards)) + path('M196 199L376 259V305L350 314V268L168 208z', ink.main) + path('M150 330l70 25v46l-70 -26z', '#fffaf0');

/**
 * The parcel is exported separately and is not a key here, so a lookup by name in this record does
 * not find it.
 */
export const packaging: Record<string, Drawing> = {
  carton: ink => {
    // Every panel is a lighter or darker mix of this one colour, so the faces still read as the
    // same board.
    const board = ink.pick(boards);
    // The dark inside goes first, then the two front walls. The flaps follow because the front
    // pair folds down over the upper part of those walls, as far as y 352. The arrows are strokes
    // with no fill, placed on the left wall below its flap.
    return shadow(ink, 300, 446, 205) + path('M120 236L300 176L480 236L300 296z', dark(board, 0.45)) + path('M120 236L300 296V480L120 416z', ink.face(board)) + path('M480 236L300 296V480L480 416z', dark(board, 0.2)) +
      path('M120 236L300 176L232 122L56 180zM480 236L300 176L368 122L544 180z', light(board, 0.2)) + path('M120 236L300 296L262 352L78 290zM480 236L300 296L338 352L522 290z', ink.face(light(board, 0.32))) +
      path('M176 394l0 34M166 402l10 -12l10 16M206 404v34M196 412l10 -12l10 16', 'none', `stroke="${dark(board, 0.5)}" stroke-width="6" stroke-linejoin="round"`);
  },
  'paper-bag': ink => {
    // The choice may equal ink.main, which the motif's colour test on the return statement relies
    // on.
    const paper = ink.coat(['#d8b384', ink.main, '#fbf7ee']);
    // One handle is painted before the bag and one after it, so the bag stands between them. A
    // motif in ink.main would vanish on paper of the same colour, so that case switches to
    // ink.soft. The comparison works only when coat hands back the option string unchanged.
    return shadow(ink, 300, 466, 140) + line('M238 180C240 90 330 90 332 180', dark(paper, 0.3), 9) + path('M170 176H396V466H170z', ink.face(paper)) + path('M396 176L440 160V440L396 466z', dark(paper, 0.25)) + path('M170 176L210 160H440L396 176z', dark(paper, 0.4)) + line('M238 196C240 110 330 110 332 196', light(paper, 0.3), 9) + motif(ink, 283, 324, 1.3, paper === ink.main ? ink.soft : ink.main, ink.spark);
  },
  pouch: ink => {
    // The seal strip and crease line are mixed from this, while the badge keeps its own cream so
    // the leaves contrast with any choice.
    const foil = ink.coat([ink.main, '#c99a6b', ink.spark]);
    // The seal is laid over the top of the body, and the small white triangle on its right edge
    // marks the tear notch. Both leaves grow from the same point, 300, 326, turned 32 degrees
    // either way.
    return shadow(ink, 300, 466, 130) + path('M184 110H416Q404 200 420 300T404 460Q300 480 196 460Q176 380 180 300T184 110z', ink.round(foil)) + path(box(184, 106, 232, 34), dark(foil, 0.15)) + line('M190 156H410', light(foil, 0.5), 4) + path('M404 120l14 8l-14 8z', '#fff') +
      circle(300, 290, 70, '#fffaf0') + leaf(300, 326, 66, -32, ink.main) + leaf(300, 326, 66, 32, light(ink.main, 0.3)) + rect(236, 390, 128, 14, 7, '#fffaf0');
  },
  'takeaway-box': ink => {
    const card = ink.coat(['#fbf7ee', '#d8b384', ink.main]);
    // The wire handle comes first, so the box's top hides its ends at y 200. The side folds are
    // painted after the front face to shade it, and the motif swaps to ink.soft when the card
    // itself is ink.main.
    return shadow(ink, 300, 464, 150) + path('M204 200C210 70 390 70 396 200', 'none', 'stroke="#9aa5af" stroke-width="7"') + path('M150 210H450L412 464H188z', ink.face(card)) + path('M150 210L200 170H400L450 210z', dark(card, 0.18)) + path('M236 210L262 150H338L364 210z', ink.face(light(card, 0.2))) +
      path('M150 210L236 280L188 464zM450 210L364 280L412 464z', dark(card, 0.1)) + motif(ink, 300, 344, 1.15, card === ink.main ? ink.soft : ink.main, ink.spark);
  },
  // The tuples mix numbers and strings, hence Number and String. A turn of -70 becomes a rotation
  // of -15.4 degrees about a point below the straws plus a shift of -63, which spreads them like a
  // fan. The replace drops the round line cap from the stripe's markup, because an element may
  // carry an attribute only once and the butt cap is wanted here.
  straw: ink => [[-70, ink.main], [-24, ink.spark], [24, light(ink.main, 0.35)], [70, ink.main]].map(([turn, colour], at) => `<g transform="rotate(${Number(turn) * 0.22} 300 520) translate(${Number(turn) * 0.9})">` +
    path(box(286, 96 + at % 2 * 20, 28, 400), ink.round('#fffdf8')) + line(Array.from({ length: 9 }, (_, band) => `M288 ${140 + band * 40}L312 ${122 + band * 40}`).join(''), String(colour), 12, 'stroke-linecap="butt"').replace(' stroke-linecap="round"', '') + ellipse(300, 96 + at % 2 * 20, 14, 5, '#b7aea2') + '</g>').join(''),
  napkin: ink => {
    // Only the top sheet wears this colour in full; the sheets below use a lighter mix so the
    // edges of the stack stay distinct.
    const paper = ink.coat([ink.main, ink.soft, '#fffdf8']);
    // Sheets turn by 8, 4, 0 and -4 degrees, each 4 units higher than the last. The stitching,
    // crease and motif are turned by the same -4 as the top sheet, so they must follow if the
    // number of sheets or the step changes.
    return [0, 1, 2, 3].map(at => turned(lying(softBox(140, 140 - at * 4, 320, 320, 6), ink.face(at === 3 ? paper : light(paper, 0.35))), 8 - at * 4)).join('') + turned(rect(158, 146, 284, 284, 4, 'none', `stroke="${dark(paper, 0.12)}" stroke-width="4" stroke-dasharray="3 9"`) + path('M140 448L460 128V448z', '#1d1a2e', 'opacity=".06"') + motif(ink, 226, 214, 0.8, ink.spark, light(ink.main, 0.2)), -4);
  },
  'foil-roll': ink => {
    const foil = ink.coat(['#c6cdd5', '#d9bd7a', '#f4efe4']);
    // The hanging sheet is painted first and begins at y 210, inside the roll's span of 130 to
    // 266, so the roll hides where it starts. Its lower edge zigzags between y 440 and 452 in
    // steps of 15. The end ellipses shrink to show foil, core and hollow.
    return shadow(ink, 310, 470, 190) + path('M130 210H430V440l-15 12l-15 -12l-15 12l-15 -12l-15 12l-15 -12l-15 12l-15 -12l-15 12l-15 -12l-15 12l-15 -12l-15 12l-15 -12l-15 12l-15 -12l-15 12l-15 -12l-15 12l-15 -12z', ink.round(light(foil, 0.15))) + path('M180 240L260 420M300 230L250 330M390 240L340 430', 'none', 'stroke="#ffffff" stroke-width="5" opacity=".55"') +
      path('M130 130H450A34 68 0 0 1 450 266H130A34 68 0 0 1 130 130z', ink.face(foil)) + path(box(124, 156, 330, 20), '#ffffff', 'opacity=".5"') + ellipse(450, 198, 34, 68, light(foil, 0.2)) + ellipse(450, 198, 20, 42, ink.main) + ellipse(452, 198, 13, 30, dark(ink.main, 0.5));
  },
  tape: ink => {
    const band = ink.coat(['#d2a45e', ink.main, '#e7e2d8']);
    // The hole is not cut out: it is a disc filled with ink.ground, so it looks open only against
    // that same colour. The torn end works likewise, with a toothed shape in ink.ground laid over
    // the strip. Its three teeth of 12 add up to the strip's height of 36.
    return shadow(ink, 300, 456, 180) + circle(300, 300, 160, ink.ball(band)) + [146, 134, 122].map(r => circle(300, 300, r, 'none', `stroke="${dark(band, 0.14)}" stroke-width="2"`)).join('') + circle(300, 300, 106, ink.face('#c19a6b')) + circle(300, 300, 88, ink.ground) + path('M300 460H520V424H400Q350 460 300 460z', ink.face(light(band, 0.2))) + path('M520 424l-8 6l8 6l-8 6l8 6l-8 6l8 6h12v-36z', ink.ground);
  },
  'cake-box': ink => {
    // The first option is already a pale mix of ink.main, which keeps the box distinct from the
    // ribbon and bow in full ink.main.
    const card = ink.coat([light(ink.main, 0.45), '#fffdf8', '#d8b384']);
    // The ribbon starts on the block's back edge: with top 256, that edge at x 200 lies at 256 -
    // 80 / 3, about 229. The bow is added after the ribbon and its knot last, covering the point
    // where the loops meet.
    return shadow(ink, 300, 440, 200) + block(ink, 256, 150, card) + path('M180 276L300 316V300L420 260L300 220z', '#ffffff', 'opacity=".55"') + path('M200 229L400 295V446L368 457V306L168 240z', ink.face(ink.main)) + path('M300 250C220 250 190 200 222 180S300 220 300 250C300 220 350 160 382 180S380 250 300 250z', ink.face(ink.main)) + circle(300, 246, 17, dark(ink.main, 0.15));
  },
  'baking-tray': ink => {
    const foil = ink.coat(['#c3cad1', '#d9b25a', '#6a707c']);
    // The ribs are spaced 30 apart at the top but 23.4 at the bottom, running from 120 to 480 down
    // to 160 to about 441, so they lean in with the tapering wall. The rim, dark inner wall and
    // floor are then nested, each smaller than the one before.
    return shadow(ink, 300, 430, 230) + path('M90 250H510L456 420H144z', ink.round(foil)) + line(Array.from({ length: 13 }, (_, at) => `M${120 + at * 30} 272L${160 + at * 23.4} 410`).join(''), '#ffffff', 4, 'opacity=".4"') + path('M78 246L140 196H460L522 246Q524 262 510 262H90Q76 262 78 246z', ink.face(light(foil, 0.3))) + path('M112 244L158 208H442L488 244z', dark(foil, 0.25)) + path('M134 244L166 220H434L466 244z', ink.face(foil));
  },
  crate: ink => {
    const plastic = ink.coat([ink.main, ink.spark, '#c79660']);
    // The dark inside is painted before the front wall, leaving only its upper part in view. Holes
    // form three rows of five, spaced 68 across and 44 down, and the rim follows the wall so it
    // caps the upper edge.
    return shadow(ink, 300, 440, 230) + path('M90 240L150 190H450L510 240z', dark(plastic, 0.55)) + path('M90 232H510L486 436H114z', ink.face(plastic)) + [0, 1, 2].map(row => [0, 1, 2, 3, 4].map(column => rect(134 + column * 68, 290 + row * 44, 52, 26, 7, dark(plastic, 0.5))).join('')).join('') + rect(78, 224, 444, 40, 12, ink.face(light(plastic, 0.12))) + rect(246, 234, 108, 18, 9, dark(plastic, 0.5));
  },
  pallet: ink => {
    const wood = ink.coat(['#cfa06a', '#c08f5c', ink.main]);
    // Boards are 20 deep but 28 apart, so 8 units of the dark base show between them. Each row is
    // 19 narrower at both ends than the one in front, running from 50 to 550 at row 0 to 126 to
    // 474 at row 4, which gives the perspective; the farther rows are also lighter.
    return shadow(ink, 300, 424, 250) + path(box(60, 330, 480, 66), dark(wood, 0.6)) + [60, 260, 460].map(x => rect(x, 330, 80, 66, 3, ink.face(dark(wood, 0.12)))).join('') + rect(50, 394, 500, 20, 3, dark(wood, 0.12)) + path('M50 310H550L460 178H140z', dark(wood, 0.55)) +
      [0, 1, 2, 3, 4].map(row => path(`M${50 + row * 19} ${308 - row * 28}H${550 - row * 19}L${536 - row * 19} ${288 - row * 28}H${64 + row * 19}z`, ink.face(light(wood, 0.14 + row * 0.05)))).join('') + path('M50 308H550V332H50z', ink.face(wood)) + [80, 300, 520].map(x => circle(x, 321, 4, dark(wood, 0.5))).join('');
  },
  tray: ink => {
    const body = ink.coat([ink.main, '#d3a56f', ink.spark, '#f7f4ee', '#4c4650']);
    // The lighter floor is inset 4 at the sides and 10 at the top but reaches the same bottom
    // edge, so the dark shape shows as a shadow under the upper lip.
    const hollow = (x: number, y: number, width: number, height: number) => path(softBox(x, y, width, height, 26), dark(body, 0.25)) + path(softBox(x + 4, y + 10, width - 8, height - 10, 24), ink.face(light(body, 0.12)));
    // The compartments share a gap of 20: the left one ends at x 338 and the others start at 358.
    // The two on the right, 132 high each plus the gap, add up to the left one's 284, so the lower
    // edges line up.
    return lying(softBox(80, 130, 440, 340, 44), ink.face(body)) + rect(90, 140, 420, 320, 36, 'none', `stroke="${light(body, 0.4)}" stroke-width="4"`) + hollow(108, 158, 230, 284) + hollow(358, 158, 134, 132) + hollow(358, 310, 134, 132);
  },
  'seedling-tray': ink => {
    const body = ink.coat(['#3c3f45', '#2f4a3c', '#4c4650']);
    // Column centres used both for the cups below and for the seedlings above; cups are 92 wide at
    // the top, leaving 8 between neighbours.
    const cells = [150, 250, 350, 450];
    // The back row is drawn first at scale 0.86 and pulled towards the middle by the same factor,
    // so the column at 150 moves to 171. The front row keeps the plain centres and overlaps it.
    return shadow(ink, 300, 432, 240) + cells.map(x => path(`M${x - 46} 330h92l-14 96h-64z`, ink.face(body))).join('') + path('M84 326L130 250H470L516 326z', light(body, 0.15)) + rect(80, 322, 440, 18, 6, body) +
      [[0.86, 270], [1, 304]].map(([scale, y]) => cells.map(x => put(ellipse(0, 0, 40, 12, '#5b4032') + line('M0 0V-44', '#4f8a4a', 6) + leaf(0, -40, 46, -56, '#5f9f52') + leaf(0, -40, 46, 52, '#7fbf5c'), 300 + (x - 300) * scale, y, scale)).join('')).join('');
  },
  'food-container': ink => {
    const cover = ink.coat([ink.main, ink.spark]);
    // Food is painted over the container and the pale streak over the food, so the wall reads as
    // clear. The lid comes last and covers the container's upper edge at y 270. Number and String
    // are needed because the tuples mix both types.
    return shadow(ink, 300, 440, 210) + path('M116 270H484L456 416Q452 436 430 436H170Q148 436 144 416z', '#f4f9fb', 'stroke="#c3d0d8" stroke-width="4"') + path('M140 326Q220 296 300 318T460 320L442 410Q440 422 426 422H174Q160 422 158 410z', '#f0c56a') +
      [[206, 356, '#6aa84f'], [270, 388, '#d9573f'], [330, 352, '#6aa84f'], [396, 380, '#d9573f']].map(([x, y, colour]) => circle(Number(x), Number(y), 15, String(colour))).join('') + path('M158 290h22l14 126h-18z', '#ffffff', 'opacity=".55"') +
      path('M100 250L156 180H444L500 250z', light(cover, 0.3)) + path('M150 238L182 194H418L450 238z', light(cover, 0.5)) + rect(94, 246, 412, 32, 12, ink.face(cover)) + rect(256, 262, 88, 38, 10, dark(cover, 0.15));
  },
  'plastic-sheet': ink => [0, 1, 2].map(at => { const tint = [ink.spark, light(ink.main, 0.3), ink.main][at]; return turned(path(softBox(160, 130, 280, 340, 10), '#2b2540', 'opacity=".08" transform="translate(6 12)"') + path(softBox(160, 130, 280, 340, 10), tint, 'opacity=".62"') + path('M180 440L390 150H430L216 450z', '#ffffff', 'opacity=".3"'), 22 - at * 20); }).join(''),
  'batter-tub': ink => shadow(ink, 300, 464, 150) + barrel(300, 240, 460, 146, 120, ink.round('#fdfbf6'), 0.16) + path('M160 286Q300 336 440 286L428 400Q300 446 172 400z', ink.round(ink.main)) + circle(300, 366, 46, '#fffaf0') + ellipse(300, 374, 32, 12, '#f0e2c4') + ellipse(300, 366, 32, 12, '#ffffff') + lid(ink, 300, 208, 32, 156, ink.spark, 0.16) + ellipse(300, 208, 124, 18, light(ink.spark, 0.5)),
};
