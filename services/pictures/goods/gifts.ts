/*
 * Draws gifts and household items as SVG markup strings, one function per kind. Each entry settles
 * its colours and variants through the ink first, keeps them in constants when several parts must
 * agree, and then joins fragments from back to front. Items seen at an angle are built upright and
 * rotated as a whole at the end. The framed print, the album and the magnet share scenery, which
 * places its parts as fractions of the rectangle it is given and so fits any proportions.
 */
import { dark, light } from '../ink.ts';
import { barrel, box, circle, ellipse, lid, line, lying, motif, path, put, rect, shadow, softBox, turned, twin, type Drawing } from '../shapes.ts';

/**
 * Spread into longer choice lists, so a tone added here reaches the photo frame, the clock rim and
 * the lamp foot.
 */
const woods = ['#b98150', '#8a5a3a', '#d9b382', '#4a3a36'];
/** A landscape, as the photograph or print inside a frame. */
const scenery = (x: number, y: number, width: number, height: number, sky: string, hill: string, sun: string) =>
  path(box(x, y, width, height), light(sky, 0.5)) + circle(x + width * 0.68, y + height * 0.3, width * 0.1, sun) +
  path(`M${x} ${y + height * 0.72}L${x + width * 0.34} ${y + height * 0.36}L${x + width * 0.62} ${y + height * 0.74}L${x + width * 0.78} ${y + height * 0.56}L${x + width} ${y + height * 0.8}V${y + height}H${x}z`, hill) +
  path(`M${x} ${y + height * 0.84}Q${x + width * 0.4} ${y + height * 0.66} ${x + width} ${y + height * 0.86}V${y + height}H${x}z`, dark(hill, 0.25));

export const gifts: Record<string, Drawing> = {
  'photo-frame': ink => {
    const wood = ink.coat([...woods, ink.main, '#f7f4ef']);
    const wide = ink.pick([0, 50]);
    // One number switches the format: 0 gives 300 by 370 at 150, 110 (portrait) and 50 gives 400
    // by 270 at 100, 160 (landscape). Both stay centred on 300, 295.
    const [x, y, width, height] = [150 - wide, 110 + wide, 300 + wide * 2, 370 - wide * 2];
    // The layers are inset by 24, 30 and 56, and each size shrinks by twice its inset to keep the
    // borders even. In portrait the scene is left with 188 by 258.
    return lying(softBox(x, y, width, height, 8), ink.face(wood)) + path(box(x + 24, y + 24, width - 48, height - 48), dark(wood, 0.25)) +
      path(box(x + 30, y + 30, width - 60, height - 60), '#fffdf8') + scenery(x + 56, y + 56, width - 112, height - 112, ink.pick(['#8fc1dd', '#f2b48c']), ink.main, ink.spark === ink.main ? '#fff' : '#f8c860') +
      path(`M${x + 30} ${y + 30}h${width * 0.4}L${x + 30} ${y + height * 0.6}z`, '#ffffff', 'opacity=".16"');
  },
  cushion: ink => {
    const shape = 'M130 140Q300 172 470 140Q492 136 486 160Q452 300 486 440Q492 466 470 462Q300 430 130 462Q108 466 114 440Q148 300 114 160Q108 136 130 140z';
    // Read twice below, so it has to be a single choice: a plain cover gets the motif, a patterned
    // one goes without.
    const personal = ink.pick([true, false]);
    // The sheen reuses the same outline, so it ends exactly at the edge of the cloth.
    return lying(shape, personal ? ink.main : ink.cloth(ink.soft, ink.main)) + path(shape, ink.sheen()) +
      (personal ? motif(ink, 300, 300, 1.9, ink.soft, ink.spark) : '') + line('M136 158Q300 188 464 158M136 444Q300 414 464 444', '#1d1a2e', 3, 'opacity=".14"');
  },
  // The thin pale circle, shifted 3 up and left, is the highlight on the ring, and the dashed line
  // stands for chain links. In the round tag the arc ends at x 299.9 because SVG omits an arc
  // whose start and end points coincide.
  keychain: ink => `<circle cx="300" cy="150" r="52" fill="none" stroke="#9aa5af" stroke-width="13"/><circle cx="297" cy="147" r="52" fill="none" stroke="#dfe5ea" stroke-width="4"/>` +
    line('M300 202V250', '#aab4bd', 11, 'stroke-dasharray="14 13"') +
    lying(ink.pick([softBox(204, 254, 192, 230, 40), 'M300 250A118 118 0 1 1 299.9 250z', 'M300 486C150 380 190 240 300 300C410 240 450 380 300 486z']), ink.face(ink.main)) + motif(ink, 300, 372, 1.1, ink.soft, ink.spark),
  clock: ink => {
    const rim = ink.coat([ink.main, ...woods, ink.spark]);
    // Angle of the hour hand in degrees, from which the minute hand follows so that the two agree.
    // An hour angle of 95 is 5 past the 3 o'clock mark; 95 * 12 = 1140, and 1140 % 360 = 60
    // degrees, so the clock shows 3:10. The second hand is drawn independently.
    const hour = ink.between(0, 330);
    // Marks are drawn at the top and rotated 30 degrees per index about the centre of the dial.
    // Indexes 0, 3, 6 and 9 give a remainder of 0 and get the longer, thicker mark. The hands
    // follow, and the hub comes last to cover their crossing.
    return ellipse(310, 326, 214, 214, ink.glow('#2b2540'), 'opacity=".5"') + circle(300, 300, 200, ink.face(rim)) + circle(300, 300, 172, dark(rim, 0.3)) + circle(300, 302, 168, '#fffdf8') +
      Array.from({ length: 12 }, (_, at) => `<path d="M300 150V${at % 3 ? 164 : 176}" stroke="${dark(rim, 0.5)}" stroke-width="${at % 3 ? 5 : 9}" stroke-linecap="round" transform="rotate(${at * 30} 300 300)"/>`).join('') +
      turned(line('M300 316V218', '#2b2832', 13), hour) + turned(line('M300 320V178', '#2b2832', 8), (hour * 12) % 360) + turned(line('M300 330V170', ink.spark, 4), ink.between(0, 359)) + circle(300, 300, 11, ink.spark);
  },
  // The rows widen by 3 on each side as they go down, following the slanted page: row 0 runs from
  // 166 to 440, row 3 from 157 to 449. A dash period of 45 puts seven marks in each row, as 274 /
  // 45 is just over 6 and the first mark sits at 0. Longer rows would gain an eighth at 315 units,
  // less at 270 would lose one.
  calendar: ink => shadow(ink, 300, 464, 190) + path('M120 452L150 160H450L480 452z', dark(ink.main, 0.3)) + path('M132 440L156 150H444L468 440z', '#fffdf8') + path('M146 262L156 150H444L454 262z', ink.face(ink.main)) +
    motif(ink, 300, 206, 0.8, ink.soft, light(ink.main, 0.5)) +
    [0, 1, 2, 3].map(row => line(`M${166 - row * 3} ${296 + row * 38}H${440 + row * 3}`, row === 1 ? ink.spark : '#b9bec8', 15, 'stroke-dasharray="1 44"')).join('') +
    line('M176 138v24M217 138v24M258 138v24M300 138v24M342 138v24M383 138v24M424 138v24', '#5a6470', 7),
  album: ink => {
    const cover = ink.coat([ink.main, ink.spark, '#8a5a3a']);
    // From back to front: shadow, back cover, pages, front cover, spine, then the picture and
    // title bars. The front cover sits 10 up and left of the back one, which leaves the page edges
    // showing. All of it is inside turned, so the album tilts as one piece.
    return turned(path(softBox(140, 126, 330, 360, 14), '#2b2540', 'opacity=".15"') + path(softBox(140, 116, 330, 360, 14), dark(cover, 0.35)) + path(box(148, 122, 312, 344), '#f4efe4') +
      path(softBox(130, 106, 322, 356, 14), ink.face(cover)) + rect(130, 106, 38, 356, 12, dark(cover, 0.2)) + rect(204, 160, 200, 170, 6, '#fffdf8') + scenery(214, 170, 180, 150, '#8fc1dd', light(ink.main, 0.1), '#f8c860') +
      rect(228, 370, 152, 14, 7, light(cover, 0.6)) + rect(262, 398, 84, 10, 5, light(cover, 0.45)), -7);
  },
  lamp: ink => {
    const shade = ink.coat([ink.main, ink.soft, ink.spark]);
    // The glow precedes foot and shade so that the light lies behind them. The foot's profile
    // begins at y 280 and the shade is painted over it, which hides the join.
    return shadow(ink, 300, 466, 110) + circle(300, 250, 240, ink.glow('#ffe9a8'), 'opacity=".75"') +
      path(twin([0, 280], [10, 280], [10, 330, 52, 350, 52, 396], [52, 440, 26, 450], [0, 450]), ink.round(ink.pick([...woods, '#8fa3ad']))) + lid(ink, 300, 446, 14, 76, '#6b5a52', 0.14) +
      barrel(300, 130, 300, 82, 138, ink.round(shade), 0.14) + ellipse(300, 130, 82, 11, '#fff3c9') + line('M186 262Q300 296 414 262', light(shade, 0.6), 6);
  },
  'phone-case': ink => {
    const shape = softBox(190, 76, 220, 440, 40);
    const printed = ink.pick([true, false]);
    // Unlike the cushion, the motif appears on both the printed and the plain case. The two larger
    // lenses each have a glint 5 up and left of their centre, so a moved lens needs its glint
    // moved too.
    return turned(lying(shape, printed ? ink.cloth(ink.main, light(ink.main, 0.35)) : ink.main) + path(shape, ink.sheen()) + path(softBox(208, 94, 96, 104, 26), dark(ink.main, 0.35)) +
      circle(238, 126, 19, '#20212b') + circle(238, 168, 19, '#20212b') + circle(276, 146, 15, '#20212b') + circle(233, 121, 6, '#7f93b5') + circle(233, 163, 6, '#7f93b5') + circle(282, 176, 6, '#fff4cf') +
      motif(ink, 300, 340, 1.25, ink.soft, ink.spark), 10);
  },
  // The scene has square corners, so it goes through within with a rounded box of the same
  // measures. Those are the backing inset by 16 on each side: 130 + 16 = 146 and 340 - 32 = 308.
  // Change them together.
  magnet: ink => turned(lying(softBox(130, 170, 340, 260, 26), '#fffdf8') + ink.within(softBox(146, 186, 308, 228, 16), scenery(146, 186, 308, 228, ink.pick(['#8fc1dd', '#f2b48c', '#c8b4e0']), ink.main, '#f8c860')) +
    rect(196, 368, 208, 30, 15, '#fffdf8') + rect(222, 378, 156, 10, 5, ink.spark), ink.between(-8, 8)),
  puzzle: ink => {
    // Tabs stick out at the top and right, and matching sockets are cut at the bottom and left. A
    // tab reaching -124 fits a socket at 56 because pieces are 180 apart. The outline is written
    // twice, for shadow and face, and both copies must stay identical.
    const piece = (x: number, y: number, colour: string, turn: number) => put('<path d="M-90 -90H-26C-40 -124 40 -124 26 -90H90V-26C124 -40 124 40 90 26V90H26C40 56 -40 56 -26 90H-90V26C-56 40 -56 -40 -90 -26z" fill="#2b2540" opacity=".14" transform="translate(6 12)"/>' +
      `<path d="M-90 -90H-26C-40 -124 40 -124 26 -90H90V-26C124 -40 124 40 90 26V90H26C40 56 -40 56 -26 90H-90V26C-56 40 -56 -40 -90 -26z" fill="${ink.face(colour)}"/>`, x, y, 1, turn);
    // The first three pieces sit 180 apart and interlock. The fourth is moved from 386 to 418 and
    // turned by 12, so it reads as not yet placed.
    return piece(206, 206, ink.main, 0) + piece(386, 206, light(ink.spark, 0.25), 0) + piece(206, 386, light(ink.main, 0.45), 0) + piece(418, 418, ink.spark, 12);
  },
  'gift-box': ink => {
    // Paper and ribbon are picked as a pair; separate picks could give both the same colour.
    const [paper, ribbon] = ink.pick([[ink.main, ink.soft], [ink.soft, ink.main], [ink.spark, '#fff4dc']]);
    // The lid overhangs the box by 18 on each side, and the faint strip from y 250 shows below it
    // as its shade. The loops come after the lid and the knot after the loops, so the knot covers
    // the point where they meet.
    return shadow(ink, 300, 462, 170) + path(box(156, 250, 288, 212), ink.round(paper)) + path(box(274, 250, 52, 212), ink.face(ribbon)) + path(box(156, 250, 288, 16), '#1d1a2e', 'opacity=".14"') +
      rect(138, 196, 324, 60, 6, ink.round(light(paper, 0.08))) + path(box(270, 196, 60, 60), ink.face(ribbon)) +
      path('M300 194C220 180 180 150 196 116C214 86 274 120 300 194C326 120 386 86 404 116C420 150 380 180 300 194z', ink.face(ribbon)) +
      path('M292 182C250 170 216 150 222 130C234 116 270 140 292 182M308 182C350 170 384 150 378 130C366 116 330 140 308 182', dark(ribbon, 0.25)) + rect(280, 172, 40, 34, 10, ink.face(dark(ribbon, 0.08)));
  },
  vase: ink => {
    const glaze = ink.coat([ink.main, ink.spark, '#f3efe8']);
    const shape = ink.pick([twin([0, 240], [42, 240], [34, 290, 110, 300, 110, 370], [110, 430, 70, 462], [60, 470, 0, 470]), twin([0, 240], [66, 240], [40, 300, 60, 330, 92, 380], [104, 430, 60, 470], [0, 470])]);
    // The stems start at y 260, below the mouth at 240, and the vase is painted over them. The
    // colour is picked inside the map, so each bloom gets its own.
    return shadow(ink, 300, 464, 100) + line('M300 260Q290 180 250 120M300 260Q306 170 320 90M302 260Q330 190 380 140', '#8a9a6a', 6) +
      [[250, 120], [320, 90], [380, 140], [272, 170], [346, 176], [310, 140]].map(([x, y]) => circle(x, y, 19, ink.ball(ink.pick(['#f0c9a8', light(ink.spark, 0.4), '#f6e6c2'])))).join('') +
      path(shape, ink.round(glaze)) + line('M214 366Q300 392 386 366', light(glaze, 0.5), 7, 'stroke-dasharray="1 17"') + ellipse(300, 241, 42, 7, dark(glaze, 0.4));
  },
  candle: ink => {
    const wax = ink.pick([ink.soft, light(ink.main, 0.5), '#fff6e4']);
    const glass = ink.coat([ink.main, ink.spark, '#b98150']);
    // The wax ellipse is 12 narrower than the opening, which leaves a rim of glass visible. The
    // flame is painted after the wick and covers its tip, and the glow goes first, behind
    // everything.
    return circle(300, 200, 190, ink.glow('#ffe9a8')) + shadow(ink, 300, 464, 125) + barrel(300, 250, 456, 112, 104, ink.round(glass), 0.16) + ellipse(300, 250, 112, 18, light(glass, 0.45)) + ellipse(300, 253, 100, 14, wax) +
      line('M300 252V222', '#3a3030', 6) + path('M300 136Q334 188 318 214Q300 236 282 214Q266 188 300 136z', '#ffb53a') + path('M300 176Q316 200 308 214Q300 224 292 214Q284 200 300 176z', '#fff2b8') +
      rect(226, 318, 148, 90, 8, '#fffaf0') + rect(250, 344, 100, 12, 6, glass) + rect(268, 368, 64, 9, 4, light(glass, 0.4));
  },
  'wall-art': ink => {
    // Each panel draws the same artwork at the same absolute coordinates and differs just in the
    // box passed to within. The picture therefore carries on from one panel to the next;
    // positioning the art relative to x would repeat it instead.
    const panel = (x: number, y: number, height: number) => lying(box(x, y, 116, height), ink.soft) + ink.within(box(x, y, 116, height),
      circle(340, 220, 76, ink.spark) + path('M60 340Q200 230 300 320T540 270V560H60z', ink.face(ink.main)) + path('M60 420Q190 340 320 410T540 370V560H60z', dark(ink.main, 0.3)));
    return panel(104, 150, 290) + panel(242, 110, 370) + panel(380, 150, 290);
  },
  figurine: ink => {
    const stone = ink.coat(['#d8b04c', '#b7794a', '#e9e2d6', ink.main]);
    // The arms are two subpaths mirrored about x 300, for example 226 and 374, so an edit to one
    // side needs its counterpart on the other. The legs are painted over the body and arms, and
    // the face lines over the head.
    return shadow(ink, 300, 466, 130) + lid(ink, 300, 430, 32, 120, '#5b4a42', 0.14) + path(twin([0, 240], [60, 244], [116, 300, 92, 380, 84, 430], [0, 438]), ink.round(stone)) +
      path('M226 276C150 300 150 380 250 370L262 344C200 346 196 320 236 306zM374 276C450 300 450 380 350 370L338 344C400 346 404 320 364 306z', ink.face(dark(stone, 0.1))) +
      path('M170 420Q300 360 430 420Q420 446 300 440Q180 446 170 420z', ink.face(stone)) + circle(300, 184, 62, ink.ball(stone)) + circle(300, 116, 24, ink.ball(stone)) + line('M272 190q10 8 20 0M308 190q10 8 20 0M286 214q14 10 28 0', dark(stone, 0.5), 5);
  },
  towel: ink => {
    // A roll is 76 high, which is also the step between the y values below (388, 312, 236, 160),
    // so the stack has no gaps.
    const roll = (y: number, colour: string) => rect(140, y, 320, 76, 36, ink.face(colour)) + rect(140, y + 30, 320, 5, 2, dark(colour, 0.2), 'opacity=".5"') + rect(380, y, 22, 76, 0, light(colour, 0.55)) + rect(408, y, 8, 76, 0, light(colour, 0.55));
    return shadow(ink, 300, 460, 190) + roll(388, ink.main) + roll(312, ink.soft) + roll(236, ink.spark) + roll(160, light(ink.main, 0.4));
  },
  mattress: ink => {
    const quilt = ink.cloth('#fbfaf7', light(ink.main, 0.7), 'waves');
    // Kept in a constant because the quilt and the half-transparent sheen must cover the same
    // surface.
    const top = 'M70 300L330 220Q346 216 360 222L530 296Q540 304 528 310L280 396Q264 402 250 396L74 312Q62 306 70 300z';
    // The side wall's upper edge passes through 280, 396, the front corner of the top, so the two
    // faces meet there. The pillows come last to lie on the quilt.
    return shadow(ink, 300, 440, 240) + path('M66 304V366Q66 376 78 382L248 464Q264 470 282 464L526 380Q538 376 538 364V304L280 396H250z', ink.face(light(ink.main, 0.2))) + line('M68 334L250 424Q264 430 282 424L536 336', '#ffffff', 7) + path(top, quilt) + path(top, ink.sheen(), 'opacity=".5"') +
      path('M120 270L230 236Q250 232 262 240L300 262Q308 272 294 278L190 314Q170 320 158 310L118 286Q108 276 120 270z', ink.face(ink.soft)) + path('M262 226L356 198Q376 194 386 202L424 222Q432 232 418 238L330 268Q312 274 300 264L260 242Q250 232 262 226z', ink.face('#ffffff'));
  },
};
