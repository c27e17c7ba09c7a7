/*
 * Draws clothes and leather goods as functions from an ink to SVG markup, in two records that
 * share one palette of hides. Most garments pass a mirrored half outline to `garment`, which
 * paints the cloth, lays a sheen over the same outline and adds faint seams where given. Collars,
 * belts and fastenings are painted afterwards at fixed coordinates, so they have to be moved
 * together with the outline they sit on.
 */
import { dark, light, type Ink } from '../ink.ts';
import { box, circle, ellipse, line, lying, motif, path, rect, shadow, softBox, turned, twin, type Drawing } from '../shapes.ts';

/** A garment on the table: cloth, the folds of light on it, and its seams. */
const garment = (ink: Ink, shape: string, cloth: string, seams = '') =>
  lying(shape, cloth) + path(shape, ink.sheen()) + (seams && line(seams, '#1d1a2e', 4, 'opacity=".2"'));
/**
 * The buttons sit on the middle line, so this suits garments that close down the centre.
 */
const buttons = (colour: string, ...heights: number[]) => heights.map(y => circle(300, y, 7, colour)).join('');
/**
 * `coat` and `pick` both draw from this list, and some goods add palette colours to it.
 */
const leathers = ['#8a5232', '#5b3a2b', '#b5713f', '#2f2a30', '#a3433a'];

const shoe: Drawing = ink => {
  const upper = ink.coat([ink.main, ink.spark, '#f4f4f2']);
  // The sole goes first and the upper covers its top edge. The heel and toe patches trace the
  // upper's outline again in a darker shade, so a change to that outline has to be made in both
  // paths.
  return shadow(ink, 300, 440, 230) + path('M86 396H500Q524 396 520 420Q518 440 490 440H110Q82 440 86 396z', '#fbfaf7') + path('M88 418H520', 'none', `stroke="${ink.spark}" stroke-width="6"`) +
    path('M90 400C84 330 92 270 110 214Q122 196 142 210Q176 240 222 216Q236 208 246 222L316 300Q400 330 470 340Q516 352 514 400z', ink.face(upper)) +
    path('M90 400C86 350 92 300 100 262Q150 300 168 400zM420 336Q516 338 514 400H400Q396 360 420 336z', dark(upper, 0.18)) +
    line('M238 260L278 232M262 286L302 258M288 312L326 284', '#ffffff', 11) + path('M180 396Q220 330 330 360Q260 370 236 398z', ink.pick([ink.soft, '#ffffff']));
};

export const clothing: Record<string, Drawing> = {
  't-shirt': ink => {
    const colour = ink.coat([ink.main, ink.soft, ink.spark]);
    // One half of the outline, with x counted from the middle line at 300: the neck point 58, 110
    // becomes 242 and 358, exactly where the collar path below begins and ends.
    const shape = twin([0, 142], [34, 142, 52, 126, 58, 110], [90, 116, 122, 130], [150, 142, 206, 236], [148, 274], [126, 244], [126, 300, 124, 480], [124, 492, 0, 490]);
    // The two motif colours step aside for the cloth: a main shirt gets soft and spark, a soft one
    // main and spark, a spark one main and soft. Without this the motif could disappear into the
    // shirt.
    return garment(ink, shape, colour, 'M174 244Q182 200 178 160M426 244Q418 200 422 160') + path('M242 110Q258 158 300 158T358 110L342 108Q330 140 300 140T258 108z', dark(colour, 0.25)) + motif(ink, 300, 286, 1.3, colour === ink.main ? ink.soft : ink.main, ink.spark === colour ? ink.soft : ink.spark);
  },
  shirt: ink => {
    const colour = ink.coat([ink.soft, light(ink.main, 0.45), ink.main, '#f4f7fa']);
    const shape = twin([0, 130], [54, 104], [90, 112, 124, 126], [150, 140, 214, 380], [164, 396], [128, 256], [126, 330, 128, 482], [120, 500, 0, 494]);
    // The array is built before the pick, so the patterned cloth is made even when the plain
    // colour wins. The pattern's second colour is soft on a main shirt and main on the others,
    // then lightened. The buttons follow the front seam in steps of 56, from 200 to 424.
    return garment(ink, shape, ink.pick([colour, ink.cloth(colour, light(ink.main === colour ? ink.soft : ink.main, 0.3), ink.pick(['checks', 'stripes']))]), 'M300 150V492M176 256Q184 190 178 150M424 256Q416 190 422 150') +
      path('M300 156L246 104L262 90Q300 116 338 90L354 104z', dark(colour, 0.3)) + path('M300 156L250 186L240 108L262 90zM300 156L350 186L360 108L338 90z', ink.face(light(colour, 0.3))) + buttons(dark(ink.main, 0.3), 200, 256, 312, 368, 424) + path('M340 226h56v46l-28 14l-28 -14z', dark(colour, 0.1));
  },
  dress: ink => {
    // The main colour is listed twice and so takes two of the three places offered.
    const colour = ink.coat([ink.main, ink.main, ink.soft]);
    // The pattern is a paler main on a main dress and plain main on the others, so it stays
    // visible either way.
    const cloth = ink.cloth(colour, colour === ink.main ? light(colour, 0.45) : ink.main, ink.pick(['plain', 'dots', 'stripes', 'leaves', 'checks']));
    // Two cuts: one without sleeves and with a skirt 160 wide to each side, the other with short
    // sleeves and a skirt of 128. Their waists are 62 and 70 from the middle, close enough for the
    // same seams and belt to serve both.
    const shape = ink.pick([
      twin([0, 146], [30, 140, 44, 80], [64, 80], [66, 130, 88, 160], [64, 200, 62, 250], [110, 330, 160, 478], [80, 508, 0, 506]),
      twin([0, 130], [36, 126, 50, 96], [90, 104, 130, 150], [146, 180, 140, 210], [90, 206], [74, 230, 70, 260], [100, 370, 128, 492], [60, 512, 0, 510]),
    ]);
    return garment(ink, shape, cloth, 'M270 270Q250 380 214 486M330 270Q350 380 386 486M300 272V500') + path('M236 246Q300 262 364 246L366 268Q300 284 234 268z', ink.spark);
  },
  trousers: ink => {
    const colour = ink.coat(['#4a6a94', '#3b4252', '#b79b74', ink.main, '#6b7a5a']);
    // The half outline runs down the outside of the leg and back up the inside to 236, so its
    // mirror image leaves the gap between the legs. The waistband from 208 to 392 matches the 92
    // at the top of the outline.
    return garment(ink, twin([0, 100], [92, 100], [112, 250, 122, 496], [66, 504, 38, 500], [30, 350, 8, 236], [0, 236]), colour, 'M300 126V232M262 126Q256 170 208 176M338 126Q344 170 392 176M246 250Q232 380 226 494M354 250Q368 380 374 494') +
      path(box(208, 100, 184, 26), dark(colour, 0.25)) + circle(300, 113, 8, '#d9b25a') + line('M186 476H258M342 476H414', light(colour, 0.4), 3, 'stroke-dasharray="8 7"');
  },
  jacket: ink => {
    const hide = ink.coat([...leathers, ink.main]);
    // The collar halves leave a gap that the soft coloured piece fills as a lining. The zip is one
    // thick line with dashes of 5 and gaps of 7, so it reads as teeth; it starts at 232, just
    // below the point where the collar meets.
    return garment(ink, twin([0, 120], [50, 96], [100, 108, 130, 128], [160, 150, 206, 400], [150, 416], [128, 270], [128, 340, 126, 470], [60, 482, 0, 480]), hide, 'M174 270Q182 200 176 150M426 270Q418 200 424 150M200 400H270M400 400H330') +
      path('M300 230L232 180L244 92L268 100zM300 230L368 180L356 92L332 100z', ink.face(light(hide, 0.12))) + path('M268 100L300 230L332 100Q300 116 268 100z', ink.soft) + line('M300 232V474', '#d9dde2', 7, 'stroke-dasharray="5 7"') + line('M208 330L256 316M392 330L344 316', '#d9dde2', 7);
  },
  romper: ink => {
    const colour = ink.coat([ink.soft]);
    // The pattern uses main, or soft if the cloth itself came back as main, so the two do not
    // start from the same colour.
    const cloth = ink.cloth(colour, light(colour === ink.main ? ink.soft : ink.main, 0.2));
    // The seams curve around the leg openings, and the three dots at 468 are snaps on the strip
    // between them.
    return garment(ink, twin([0, 150], [40, 146, 50, 116], [84, 116, 106, 136], [140, 160, 168, 214], [126, 246], [104, 226], [112, 300, 122, 360], [124, 384, 60, 470], [40, 486, 0, 484]), cloth, 'M206 376Q256 400 262 470M394 376Q344 400 338 470') +
      path('M250 116Q262 166 300 166T350 116L336 116Q326 148 300 148T264 116z', ink.main) + motif(ink, 300, 276, 1, ink.main, ink.spark) + [270, 300, 330].map(x => circle(x, 468, 6, ink.main)).join('');
  },
  saree: ink => {
    const [silk, zari] = [ink.coat(['#a8323e', '#2f7a6c', '#6a3f8c', '#c8772f', ink.main]), '#e2b74e'];
    // The folded layers are 70 high but only 56 apart, so each upper one covers 14 of the one
    // below. The gold line lies 20 above a layer's lower edge and stays uncovered. The hanging
    // length is painted over the pile, and its fringe starts just inside the hem.
    return shadow(ink, 300, 462, 210) + [0, 1, 2].map(at => rect(116, 390 - at * 56, 368, 70, 30, ink.face(at === 1 ? light(silk, 0.2) : silk)) + rect(116, 440 - at * 56, 368, 9, 4, zari)).join('') +
      path('M330 150Q420 140 440 190V470Q380 484 320 466V190Q316 152 330 150z', ink.face(silk)) + path('M320 400Q380 418 440 404V424Q380 438 320 420zM320 432Q380 450 440 436V446Q380 460 320 442z', zari) + line('M350 170V386M380 172V392M410 182V388', '#1d1a2e', 3, 'opacity=".18"') +
      [210, 270, 330].map(y => circle(380, y, 11, zari)).join('') + line('M322 470v20M342 474v20M362 476v20M382 477v20M402 476v20M422 474v20M438 470v20', zari, 5);
  },
  lingerie: ink => {
    const cloth = ink.cloth(light(ink.main, 0.3), light(ink.main, 0.6), ink.pick(['dots', 'waves']));
    // Both pieces use the same cloth and pass no seams, in which case `garment` adds an empty
    // string. The straps come first so that the cups hide their lower ends. The bows are two
    // triangles meeting at x 300, placed from the one height given.
    return line('M186 190Q190 110 226 80M414 190Q410 110 374 80', ink.main, 9) + garment(ink, twin([0, 232], [20, 196, 110, 150], [130, 210, 170, 236], [172, 268], [120, 300, 60, 300], [20, 296, 0, 262]), cloth) +
      garment(ink, twin([0, 366], [134, 354], [138, 384], [80, 396, 40, 474], [26, 484, 0, 484]), cloth) + line('M168 356Q300 372 432 356M192 178Q250 220 300 232Q350 220 408 178', ink.main, 8) + [240, 374].map(y => path(`M300 ${y}L282 ${y - 10}V${y + 10}zM300 ${y}L318 ${y - 10}V${y + 10}z`, ink.spark)).join('');
  },
  // The brim is painted after the crown and covers its lower edge. The crown has the main colour,
  // so the motif uses soft and a paler main to stand out on it.
  cap: ink => shadow(ink, 300, 426, 210) + path('M150 350C140 210 210 140 300 140S460 210 450 350z', ink.ball(ink.main)) + path('M300 140C270 190 260 270 262 350M300 140C350 190 366 270 364 350', 'none', `stroke="${dark(ink.main, 0.3)}" stroke-width="4" opacity=".6"`) + circle(300, 140, 13, dark(ink.main, 0.2)) +
    path('M150 344Q300 312 450 344C500 370 520 410 496 420Q300 372 104 420C80 410 100 370 150 344z', ink.face(ink.spark)) + motif(ink, 312, 256, 0.8, ink.soft, light(ink.main, 0.5)),
  shoe,
  boot: ink => {
    const hide = ink.coat(leathers);
    // Kept as a string because it serves twice, as the painted shape and as the limit for the
    // patches laid on it.
    const upper = 'M176 112Q246 96 318 112L314 252C318 296 356 312 408 326C470 342 488 380 486 428H164C150 340 180 240 176 112z';
    // The patches are larger than the boot, the toe one reaching x 500 where the upper ends at
    // 486, and they rely on `within` to hold them to the outline. The laces and the welt are
    // outside that call because they lie on top.
    return shadow(ink, 310, 462, 190) + path('M158 422H490V446Q490 462 472 462H316Q300 462 292 446H250V462H174Q158 462 158 446z', '#2d2a30') + path(upper, ink.face(hide)) + ink.within(upper, path('M140 380Q220 350 250 430H140zM400 320Q384 370 400 440H500V320z', dark(hide, 0.18)) +
      path('M176 100H330V146Q250 132 170 146z', light(hide, 0.22)) + path('M330 160L262 170Q262 280 320 330L400 330z', dark(hide, 0.12))) + line('M270 186L312 178M270 216L311 208M274 246L312 240M284 276L322 266M302 302L342 288', ink.pick(['#e6c88f', '#f4efe6']), 9) + line('M170 410H480', '#e6c88f', 4, 'stroke-dasharray="9 8"');
  },
  glove: ink => {
    const hide = ink.coat([...leathers, ink.main, '#d9a441']);
    // A single outline goes round the thumb and the four fingers, so the hide is shaded as one
    // piece. The lines at their roots, added below, carry the gaps between the fingers down into
    // the hand.
    const hand = 'M236 500V380C190 330 150 300 140 262Q136 236 160 238Q190 246 232 300V150Q232 126 254 126T276 150V250L280 112Q282 90 303 92T324 116L322 250L338 128Q344 108 362 112T378 138L364 260L392 176Q402 160 418 168T428 194L394 370L388 500z';
    // The cuff is a little wider than the wrist and covers its edge. The final 6 turns the
    // finished glove, stitching included.
    return turned(lying(hand, ink.face(hide)) + path('M232 430H392V504H232z', ink.face(dark(hide, 0.25))) + line('M240 446H386M240 490H386', light(hide, 0.5), 4, 'stroke-dasharray="9 8"') + line('M278 250V330M322 250L320 332M362 262L352 336', '#1d1a2e', 4, 'opacity=".25"'), 6);
  },
  'fur-coat': ink => {
    const fur = ink.coat(['#b98a62', '#6d5346', '#d9cdbd', '#8d8a8c', '#4b3a38']);
    // The cuffs are made by position alone: the numbers in the small array are not used, only the
    // index. Side 0 is a block at x 88 turned by 9 degrees, side 1 its mirror image at 440 turned
    // by -9, to follow the slant of the sleeves. The dark wedge at the neck is the opening inside
    // the fur collar.
    return garment(ink, twin([0, 116], [60, 92], [110, 104, 136, 132], [176, 190, 208, 392], [144, 410], [128, 280], [140, 390, 150, 490], [70, 510, 0, 504]), ink.cloth(fur, light(fur, 0.16), 'leaves'), 'M300 250V500') +
      path('M300 260C240 230 206 160 240 92Q270 76 300 116Q330 76 360 92C394 160 360 230 300 260z', ink.ball(light(fur, 0.18))) + path('M270 110Q300 140 330 110L300 220z', dark(fur, 0.5)) + [390, 412].map((_, side) => `<g transform="rotate(${side ? -9 : 9} ${side ? 478 : 122} 396)">${rect(side ? 440 : 88, 376, 72, 44, 20, ink.ball(light(fur, 0.18)))}</g>`).join('') + buttons('#d9b25a', 320, 390);
  },
};

export const leatherware: Record<string, Drawing> = {
  bag: ink => {
    const hide = ink.coat([...leathers, ink.main, ink.spark]);
    // The handle is two strokes along nearly the same curve, a dark one of 20 and a light one of
    // 7, which makes it look round. It comes before the body so that the flap hides its ends, and
    // the rings are set on those ends at the very last.
    return shadow(ink, 300, 464, 190) + `<path d="M216 250C210 90 390 90 384 250" fill="none" stroke="${dark(hide, 0.25)}" stroke-width="20"/><path d="M216 250C210 96 390 96 384 250" fill="none" stroke="${light(hide, 0.15)}" stroke-width="7"/>` +
      path('M136 240H464L488 440Q490 464 466 464H134Q110 464 112 440z', ink.face(hide)) + path('M134 232H466Q470 340 300 350Q130 340 134 232z', ink.face(light(hide, 0.12))) + line('M146 246Q152 326 300 336T454 246', light(hide, 0.55), 3, 'stroke-dasharray="10 8"') +
      rect(276, 322, 48, 54, 8, ink.face('#dcb65c')) + circle(300, 346, 7, '#7a5a24') + circle(216, 250, 10, '#dcb65c') + circle(384, 250, 10, '#dcb65c');
  },
  wallet: ink => {
    const hide = ink.coat([...leathers, ink.main]);
    // The two cards lie behind the wallet and show only above its edge at 190. The stitching is
    // the wallet's box drawn in by 14 on each side, 332 by 222 inside 360 by 250.
    return turned(rect(180, 130, 230, 130, 10, ink.face(ink.spark)) + rect(196, 152, 230, 130, 10, ink.face(ink.soft)) + lying(softBox(120, 190, 360, 250, 22), ink.face(hide)) + rect(134, 204, 332, 222, 14, 'none', `stroke="${light(hide, 0.5)}" stroke-width="3" stroke-dasharray="10 8"`) +
      path('M480 280H400Q370 280 370 315T400 350H480z', ink.face(dark(hide, 0.2))) + circle(408, 315, 14, ink.ball('#dcb65c')), -6);
  },
  belt: ink => {
    const hide = ink.pick(leathers);
    // The loop is an unfilled ellipse with a stroke 62 wide. The darker one 30 lower gives it
    // depth. The band reaches 31 to either side of radius 168, so the stitch lines at 190 and 146
    // fall inside it. The strap end, its holes and the buckle come last, across the front of the
    // loop.
    return shadow(ink, 300, 440, 200) + ellipse(300, 300, 168, 104, 'none', `stroke="${dark(hide, 0.35)}" stroke-width="64"`) + ellipse(300, 270, 168, 104, 'none', `stroke="${hide}" stroke-width="62"`) + ellipse(300, 270, 190, 122, 'none', `stroke="${light(hide, 0.4)}" stroke-width="3" stroke-dasharray="9 8"`) + ellipse(300, 270, 146, 84, 'none', `stroke="${light(hide, 0.4)}" stroke-width="3" stroke-dasharray="9 8"`) +
      path('M270 338H520Q536 372 520 406H270z', ink.face(light(hide, 0.08))) + [410, 446, 482].map(x => circle(x, 372, 6, '#2a2024')).join('') + rect(222, 322, 92, 100, 14, 'none', 'stroke="#b4bcc4" stroke-width="15"') + rect(222, 319, 92, 100, 14, 'none', 'stroke="#e3e8ec" stroke-width="4"') + line('M232 372H316', '#cdd4da', 12);
  },
  'leather-hide': ink => {
    const hide = ink.coat([...leathers, ink.main, '#d2a06a']);
    // The half outline wanders in and out to give the uneven edge of a skin; as it is mirrored,
    // both sides match.
    const shape = twin([0, 110], [40, 100, 60, 120], [110, 90, 170, 110], [186, 140, 150, 180], [130, 230, 140, 300], [150, 350, 196, 400], [190, 440, 150, 436], [110, 420, 70, 440], [40, 500, 0, 504]);
    // The last argument is a turn between -14 and 14 degrees, applied to hide, sheen and creases
    // together so that they stay aligned.
    return turned(lying(shape, ink.face(hide)) + path(shape, ink.sheen()) + line('M300 130Q292 300 300 480', '#1d1a2e', 5, 'opacity=".14"') + line('M210 200q30 10 44 40M390 200q-30 10 -44 40M220 380q30 -10 50 -40M380 380q-30 -10 -50 -40', '#ffffff', 5, 'opacity=".2"'), ink.between(-14, 14));
  },
  saddle: ink => {
    const hide = ink.pick(leathers);
    // Built from the far parts to the near ones: straps, stirrups, side flap, then the seat, which
    // hides the flap's upper edge. The stirrups are open outlines, drawn as strokes without a
    // fill.
    return shadow(ink, 300, 480, 130) + line('M250 330V420M360 330V420', dark(hide, 0.4), 13) + path('M228 416H272L276 452H224zM338 416H382L386 452H334z', 'none', 'stroke="#aeb7bf" stroke-width="11" stroke-linejoin="round"') + path('M190 230Q300 290 420 220L440 350Q420 400 370 396H240Q180 400 180 340z', ink.face(dark(hide, 0.2))) +
      path('M120 200C130 150 176 150 200 190Q290 260 400 180Q430 120 470 130Q500 140 484 200C460 270 400 296 300 296S130 280 120 200z', ink.ball(hide)) + line('M146 214Q180 276 300 280T466 206', light(hide, 0.5), 4, 'stroke-dasharray="10 8"') + circle(240, 320, 9, '#dcb65c') + circle(370, 320, 9, '#dcb65c');
  },
};
