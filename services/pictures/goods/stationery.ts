/*
 * Turns the name of a paper good, desk item or computer sign into SVG markup. A function takes an
 * Ink, picks colours from it and joins the strings of the shape helpers, so a later piece is
 * painted over an earlier one. Fills from calls like ink.face are references to definitions kept
 * in that ink, so the markup needs the ink's definitions() in the same picture. Calls such as
 * coat, pick and between use up the ink's chance, so moving or adding one changes what a given
 * seed draws.
 */
import { dark, light } from '../ink.ts';
import { barrel, box, circle, ellipse, lid, line, lying, motif, path, rect, shadow, softBox, turned, type Drawing } from '../shapes.ts';

export const stationery: Record<string, Drawing> = {
  'greeting-card': ink => shadow(ink, 300, 466, 190) + path('M300 130L470 170V470L300 440z', ink.face('#f3eee4')) + path('M140 150L300 130V440L140 462z', ink.face(ink.main)) +
    motif(ink, 222, 270, 1.15, ink.soft, ink.spark) + path('M170 370L272 360M184 396L258 389', 'none', `stroke="${ink.soft}" stroke-width="9" stroke-linecap="round"`),
  'wedding-card': ink => {
    const paper = ink.coat(['#a8323e', '#8c2f52', '#fbf3e2', '#2f6a5c', '#d9a441']);
    // The test compares the exact text of the fifth choice above, so change both together. On that
    // golden paper the ornament turns dark red, because gold on gold would vanish.
    const gold = paper === '#d9a441' ? '#8c2f3a' : '#d9ac4a';
    // The petal starts at 300 232 and turns about that same point, so eight copies form a rosette.
    // At 0, 90, 180 and 270 the remainder by 90 is 0 and the petal is filled; the four between
    // stay outlines. Dashes of 1 with round caps turn the ring into dots.
    return turned(lying(softBox(150, 90, 300, 420, 8), ink.face(paper)) + rect(168, 108, 264, 384, 4, 'none', `stroke="${gold}" stroke-width="4"`) +
      [0, 45, 90, 135, 180, 225, 270, 315].map(turn => `<path d="M300 232Q262 180 300 134Q338 180 300 232z" fill="${turn % 90 ? 'none' : gold}" stroke="${gold}" stroke-width="4" transform="rotate(${turn} 300 232)"/>`).join('') +
      circle(300, 232, 112, 'none', `stroke="${gold}" stroke-width="5" stroke-dasharray="1 12" stroke-linecap="round"`) + circle(300, 232, 24, gold) +
      rect(212, 358, 176, 14, 7, gold) + rect(240, 388, 120, 9, 4, gold, 'opacity=".75"') + path('M300 446C268 424 280 404 300 418C320 404 332 424 300 446z', gold), -6);
  },
  book: ink => {
    const cover = ink.coat([ink.main, ink.spark]);
    // Painted from back to front. The sheets end at 450 across and 482 down, the front cover at
    // 440 and 468, so a strip 10 wide and 14 high stays visible as page edges.
    return turned(path(softBox(160, 112, 300, 390, 8), '#2b2540', 'opacity=".15"') + path(softBox(160, 106, 296, 386, 8), dark(cover, 0.35)) + path(box(168, 116, 282, 366), '#f7f1e4') + path('M168 474H450M168 466H450', 'none', 'stroke="#cfc6b4" stroke-width="2"') +
      path(softBox(148, 92, 292, 376, 8), ink.face(cover)) + path(box(164, 92, 8, 376), '#1d1a2e', 'opacity=".18"') + rect(204, 134, 196, 20, 8, ink.soft) + rect(230, 168, 144, 11, 5, ink.soft, 'opacity=".7"') +
      motif(ink, 302, 292, 1.5, ink.soft, light(cover, 0.45)) + rect(254, 420, 96, 9, 4, ink.soft, 'opacity=".7"'), 6);
  },
  notebook: ink => {
    const shape = softBox(160, 94, 290, 410, 18);
    // No kind is passed to cloth, so the print is drawn by chance. The binding's rungs run from
    // 124 to 124 + 10 * 35 = 474 and reach from 146 to 178, across the cover's left edge at 160.
    return turned(lying(shape, ink.cloth(ink.main, light(ink.main, 0.22))) + path(shape, ink.sheen()) + rect(222, 180, 170, 92, 8, '#fffaf0') + rect(244, 206, 126, 10, 5, ink.spark) + rect(244, 234, 84, 8, 4, '#c9c2b4') +
      path(box(404, 94, 14, 410), ink.spark) + line(Array.from({ length: 11 }, (_, at) => `M146 ${124 + at * 35}h32`).join(''), '#6c7480', 8), -6);
  },
  // The nib starts at 420 and the barrel ends at 426, so the barrel must come later to hide the
  // joint. The written line stands outside turned and does not tilt with the pen.
  pen: ink => turned(ellipse(318, 304, 30, 250, ink.glow('#2b2540'), 'opacity=".4"') + path('M284 420H316L303 484H297z', ink.round('#c3cad1')) + path(box(278, 210, 44, 216), ink.round(ink.main)) + rect(276, 198, 48, 20, 4, ink.round('#d9b25a')) +
    path('M278 200V116Q278 96 300 96T322 116V200z', ink.round(dark(ink.main, 0.3))) + rect(316, 108, 13, 110, 6, ink.face('#d9b25a')), 38) +
    line('M106 452q30 -46 52 -6t50 -8t50 2', ink.main, 6),
  'paper-ream': ink => shadow(ink, 300, 450, 220) + path('M100 270L300 330V460L100 394z', ink.face(ink.main)) + path('M500 270L300 330V460L500 394z', dark(ink.main, 0.25)) + path('M100 270L300 212L500 270L300 330z', '#ffffff') +
    path('M100 270L300 330L500 270V292L300 354L100 292z', '#f4f1ea') + path('M100 278L300 338L500 278M100 285L300 346L500 285', 'none', 'stroke="#cfc9bd" stroke-width="2"') + path('M136 330l120 38v36l-120 -39z', '#fffaf0') + path('M210 270L300 244L390 270L300 297z', ink.soft),
  'paper-roll': ink => {
    const paper = ink.coat(['#fdfbf6', '#d8b384', light(ink.main, 0.5)]);
    // The 0.3 given to barrel matches the top ellipse's r * 0.3, so the top fits the wall; change
    // them together. For r = 90 the top's radii are 90 and 27.
    const roll = (x: number, y: number, r: number, height: number) => barrel(x, y, y + height, r, r, ink.round(paper), 0.3) + ellipse(x, y, r, r * 0.3, light(paper, 0.5)) + ellipse(x, y, r * 0.66, r * 0.2, 'none', `stroke="${dark(paper, 0.14)}" stroke-width="2"`) + ellipse(x, y, r * 0.36, r * 0.11, '#8a6646');
    // The front roll reaches down to 280 + 170 = 450, the rear ones to 430, so it has to be
    // painted last.
    return shadow(ink, 300, 462, 210) + roll(200, 210, 90, 220) + roll(400, 210, 90, 220) + path('M214 290L386 290L400 470H200z', 'none') + roll(300, 280, 96, 170);
  },
  envelope: ink => {
    const paper = ink.coat([ink.main, '#d8b384', '#fbf7ee', ink.soft]);
    // The dark flap hangs 8 units lower than the light one painted over it, which leaves a narrow
    // shade under the fold.
    return turned(lying(softBox(100, 170, 400, 270, 12), ink.face(paper)) + path('M106 434L270 296H330L494 434z', light(paper, 0.15)) + path('M104 174L284 326Q300 338 316 326L496 174z', dark(paper, 0.12)) + path('M104 172L284 318Q300 330 316 318L496 172z', light(paper, 0.25)) +
      circle(300, 318, 30, ink.ball(ink.spark)) + path('M300 334C280 318 288 304 300 314C312 304 320 318 300 334z', '#ffffffcc'), ink.between(-6, 6));
  },
  // The land is clipped to the sphere. The clip's arc ends at 295.9 instead of 296, because SVG
  // does not draw an arc whose start and end are the same point.
  globe: ink => shadow(ink, 300, 468, 120) + lid(ink, 300, 440, 18, 96, '#8a5a3a') + line('M300 440V420', '#8a5a3a', 20) + line('M390 104A190 190 0 1 1 170 390', '#b98150', 14) + circle(296, 252, 146, ink.ball(ink.pick(['#5aa2cf', '#6fb5c4', '#4a86b8']))) +
    ink.within('M296 106A146 146 0 1 1 295.9 106z', path('M180 170Q240 130 290 160Q300 200 260 220Q250 260 220 250Q180 230 160 240zM230 290Q280 280 290 320Q270 380 246 400Q220 350 230 290zM330 130Q420 130 450 220Q440 300 390 330Q360 300 370 260Q330 230 340 190z', ink.pick(['#8fbf6a', '#e7cf8d']))) + ellipse(250, 190, 50, 30, '#ffffff', 'opacity=".2"'),
  // Each text bar moves in by 20 and loses 40 of its width, so they stay centred on 300: 170 + 260
  // / 2, 190 + 220 / 2, 210 + 180 / 2.
  certificate: ink => turned(lying(softBox(90, 140, 420, 310, 6), ink.face('#fffaf0')) + rect(108, 158, 384, 274, 4, 'none', `stroke="${ink.main}" stroke-width="7"`) + rect(120, 170, 360, 250, 2, 'none', `stroke="${light(ink.main, 0.4)}" stroke-width="2"`) +
    rect(196, 200, 208, 22, 9, ink.main) + [252, 276, 300].map((y, at) => rect(170 + at * 20, y, 260 - at * 40, 9, 4, '#c9c2b4')).join('') + line('M156 384q20 -26 32 -4t34 -8t30 4', '#46506a', 4) +
    path('M376 382L362 462L398 440L434 462L420 382z', dark(ink.spark, 0.12)) + circle(398, 366, 42, ink.ball(ink.spark)) + circle(398, 366, 27, 'none', 'stroke="#ffffffaa" stroke-width="4"'), -4),
  computer: ink => shadow(ink, 300, 452, 240) + rect(136, 140, 328, 232, 16, ink.face('#3a4150')) + rect(150, 154, 300, 202, 6, ink.face(light(ink.main, 0.25))) + rect(172, 176, 104, 12, 6, '#ffffff') + rect(172, 200, 150, 8, 4, '#ffffffaa') + rect(172, 218, 126, 8, 4, '#ffffffaa') +
    rect(172, 246, 66, 84, 8, ink.soft) + rect(250, 246, 66, 84, 8, ink.spark) + rect(328, 176, 102, 154, 8, '#ffffffcc') + line('M344 300L366 262L388 280L414 220', ink.main, 7) +
    path('M96 378H504L528 424Q532 440 514 440H86Q68 440 72 424z', ink.face('#c6cdd5')) + path('M124 388H476L486 410H114z', '#8f99a5') + path('M252 418H348L352 432H248z', '#a9b2bc'),
  // The middle dotted line ends 14 lower than its neighbours, so the ball with index 1 also sits
  // 14 lower, at 458 instead of 444.
  cloud: ink => shadow(ink, 300, 470, 170) + path('M170 380C90 380 80 280 160 268C160 170 290 140 334 214C400 180 470 230 450 290C520 300 510 380 440 380z', ink.ball(light(ink.main, 0.2))) +
    path('M262 330V262H226L300 186L374 262H338V330Q338 340 328 340H272Q262 340 262 330z', '#ffffff') + line('M220 396V430M300 396V444M380 396V430', light(ink.main, 0.3), 8, 'stroke-dasharray="1 16"') + [220, 300, 380].map((x, at) => circle(x, at === 1 ? 458 : 444, 13, ink.ball(ink.spark))).join(''),
  shield: ink => shadow(ink, 300, 480, 110) + path('M300 96Q380 150 460 150C464 330 410 430 300 482C190 430 136 330 140 150Q220 150 300 96z', ink.face(dark(ink.main, 0.15))) + path('M300 126Q374 172 436 174C436 320 392 408 300 452C208 408 164 320 164 174Q226 172 300 126z', ink.ball(light(ink.main, 0.1))) + line('M226 292L282 350L384 236', '#ffffff', 34),
  // Rows are 80 apart and 64 high, which leaves gaps of 16. The second row takes the main colour,
  // and the right lamp is yellow on odd rows.
  server: ink => shadow(ink, 300, 472, 160) + rect(160, 110, 280, 360, 18, ink.face('#39414f')) + [0, 1, 2, 3].map(row => rect(178, 130 + row * 80, 244, 64, 8, ink.face(row === 1 ? ink.main : '#5a6475')) +
    line(`M200 ${152 + row * 80}h90M200 ${170 + row * 80}h90`, '#1f2430', 7, 'opacity=".6"') + circle(392, 162 + row * 80, 8, row % 2 ? '#ffcf5a' : '#6fdc8c') + circle(364, 162 + row * 80, 8, '#6fdc8c')).join(''),
};
