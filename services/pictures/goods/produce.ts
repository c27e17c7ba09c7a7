/*
 * Draws fruit and vegetables as strings of SVG markup, with the order of joining deciding what
 * lies in front. Round produce is either shown once or repeated as a pile of three, and long or
 * leafy produce is fanned out by looping over a list of turns. Where a colour is picked matters:
 * outside the loop or callback every copy matches, inside it each copy picks for itself. Lists
 * that build a fan or a row of ribs often run from the outside in, so the middle one ends up on
 * top.
 */
import { dark, light, type Ink } from '../ink.ts';
import { circle, ellipse, leaf, line, path, put, rect, shadow, turned, twin, type Drawing } from '../shapes.ts';

/**
 * Shared leaf green for produce whose foliage needs no shade of its own.
 */
const green = '#5f9f52';
/**
 * Takes path data rather than points, so each fruit can bend its stalk as it likes while width and
 * colour stay the same.
 */
const stalk = (d: string) => line(d, '#6b6a3a', 13);
/** The same fruit three times: two behind, one before. */
const heap = (ink: Ink, one: () => string) => shadow(ink, 300, 462, 210) + put(one(), 22, 96, 0.66) + put(one(), 186, 96, 0.66) + put(one(), 78, 112, 0.76);

export const produce: Record<string, Drawing> = {
  // The colour is picked inside the callback that heap calls three times, so the tomatoes in one
  // pile may differ. Each is drawn full size around 300, 300, since heap scales and shifts that
  // space: the front copy's middle lands at 78 + 0.76 * 300 = 306. The sepals spread to 104
  // degrees either side.
  tomato: ink => heap(ink, () => path('M300 190C210 150 130 220 134 320C138 420 220 466 300 462C380 466 462 420 466 320C470 220 390 150 300 190z', ink.ball(ink.pick(['#df4433', '#e6573a', '#d63a3a']))) +
    [-80, -40, 0, 40, 80].map(turn => leaf(300, 200, 80, turn * 1.3, '#4f8f43')).join('') + stalk('M300 196Q304 160 322 140')),
  carrot: ink => {
    // Picked once, so the three roots match and the short marks can use a darker shade of the same
    // orange.
    const root = ink.pick(['#ee8130', '#e8702a', '#f09a3c']);
    // The upright carrot is last in the list and so lies in front. A turn of -22 places a carrot
    // at x 203.2 and y 331.2 and passes on the opposite turn, 22, so the side carrots sit lower
    // and lean against their shift.
    return [-22, 22, 0].map(turn => put(path('M-40 -150Q0 -176 40 -150Q46 0 0 160Q-46 0 -40 -150z', ink.round(root)) + `<path d="M-36 -110H-8M14 -70H38M-30 -20H-4M4 40H22" stroke="${dark(root)}" stroke-width="5" stroke-linecap="round"/>` +
      leaf(0, -152, 90, -24, '#5b9e48') + leaf(0, -152, 96, 22, '#5b9e48') + leaf(0, -152, 100, 0, '#74b355'), 300 + turn * 4.4, 318 + Math.abs(turn) * 0.6, 1, -turn)).join('');
  },
  potato: ink => {
    // Chosen outside the callback, unlike the tomato's colour, so all three in the pile have the
    // same skin.
    const skin = ink.pick(['#c99a62', '#d9b27a', '#b5625a']);
    // The eyes are part of the callback's drawing, so they shrink and move with each copy; being a
    // darker mix of the skin, they suit any of the three colours.
    return heap(ink, () => path('M180 220C250 150 400 180 450 270C490 350 430 460 320 462C210 470 120 420 130 330Q134 264 180 220z', ink.ball(skin)) + [[230, 270], [330, 250], [380, 340], [270, 380], [200, 340]].map(([x, y]) => ellipse(x, y, 12, 6, dark(skin, 0.22))).join(''));
  },
  onion: ink => {
    const skin = ink.pick(['#b04a6a', '#d9a05c', '#a83f5c']);
    // The neck is part of the body's outline, which runs up to a point at y 120. The pale veins
    // come after the body and curve with its sides, so a change of outline needs the veins moved
    // as well.
    return heap(ink, () => path('M300 120Q290 200 230 226C130 260 120 430 270 456L300 470L330 456C480 430 470 260 370 226Q310 200 300 120z', ink.ball(skin)) + line('M286 210Q190 300 284 450M314 210Q410 300 316 450M300 200V456', light(skin, 0.45), 5, 'opacity=".7"'));
  },
  // All three leaves share the foot 300, 256, and the root is painted after them from y 240 down,
  // covering where they join. The outline given to twin starts and ends at offset 0, so it closes
  // on the middle axis.
  beetroot: ink => shadow(ink, 300, 464, 130) + [-30, 28, 0].map(turn => put(line('M0 0V-70', '#9c2a55', 9) + leaf(0, -56, 120, 0, ink.face('#4f8a4a'), '#9c2a55'), 300, 256, 1, turn)).join('') +
    path(twin([0, 240], [140, 240, 140, 400, 30, 436], [8, 446, 0, 490]), ink.ball('#8a2149')) + line('M222 330q30 14 60 12M320 380q26 0 48 -14', '#c06388', 5),
  // Stem and body sit inside one turned call, so they tilt by 24 degrees together, while the
  // shadow stays outside it and remains level.
  gourd: ink => shadow(ink, 300, 464, 150) + turned(line('M300 130Q300 96 322 84', '#5f7f3a', 13) +
    path(twin([0, 120], [56, 120, 40, 220, 56, 280], [130, 380, 100, 486, 0, 486]), ink.round('#a5c96b')), 24),
  cabbage: ink => {
    // The outer leaves are a darker mix and the front leaf a lighter one, which separates the
    // layers even when the purple is picked.
    const head = ink.pick(['#8fbf5a', '#a5cc70', '#8a5a92']);
    // Built from back to front: ragged outer leaves, round heart, folded front leaf, then the
    // veins. The veins must stay last, as the filled leaves would cover them.
    return shadow(ink, 300, 460, 180) + path('M130 320C90 230 160 150 230 170C260 110 350 110 376 166C450 150 510 240 470 320C480 400 400 470 300 462C200 470 120 400 130 320z', ink.ball(dark(head, 0.14))) + circle(300, 316, 134, ink.ball(head)) + path('M300 190C210 230 190 380 280 446C370 380 390 240 300 190z', ink.face(light(head, 0.2))) +
      line('M296 200Q270 320 282 440M288 290L240 260M284 340L236 330M290 290L340 262M286 350L344 330', '#f4f9dc', 7, 'opacity=".8"') + line('M400 210Q440 300 380 420M200 210Q160 300 216 420', '#f4f9dc', 6, 'opacity=".5"');
  },
  'leafy-greens': ink => {
    // One green for the bunch; leaves at odd places in the list use it as it is and the others a
    // lighter mix, so neighbours stay apart.
    const shade = ink.pick(['#4f9a46', '#5fae50', '#3f8a4a']);
    // Leaves go from the widest turns inwards, leaving the upright one on top, and their feet
    // spread only slightly, from x 281.6 to 318.4. The bundle of stems covers those feet, and the
    // band in ink.main is then laid across the stems.
    return shadow(ink, 300, 480, 80) + [-46, 46, -30, 30, -14, 14, 0].map((turn, at) => put(`<path d="M0 0V-90" stroke="#cfe3a0" stroke-width="13"/>` + leaf(0, -66, 200, 0, ink.face(at % 2 ? shade : light(shade, 0.14)), '#dcecb0'), 300 + turn * 0.4, 410, 1, turn)).join('') + path('M262 380H338L350 478H250z', ink.round('#cfe3a0')) + rect(250, 384, 100, 26, 10, ink.face(ink.main)) + line('M280 414V474M300 414V476M320 414V474', '#a9c878', 4);
  },
  beans: ink => {
    const pod = ink.pick(['#6aa84f', '#5b9e48', '#86b85a']);
    // Each pair is a sideways shift and a turn. The shift is applied inside the turn, so a pod is
    // moved first and then swung round along with that offset. Every pod includes its own shadow,
    // which can therefore fall on the pods painted before it.
    return [[-60, -30], [50, 24], [-12, -8], [20, 40], [-40, 12]].map(([by, turn]) => turned(put(path('M276 90Q340 260 300 480Q290 512 284 480Q250 270 264 92z', '#2b2540', 'opacity=".12" transform="translate(8 14)"') + path('M276 90Q350 260 306 480Q296 512 288 480Q262 270 264 92z', ink.round(pod)) + [170, 230, 290, 350, 410].map(y => ellipse(298, y, 12, 19, light(pod, 0.22))).join('') + line('M270 92Q262 70 274 56', '#4f8a43', 8), by, 0), turn)).join('');
  },
  pumpkin: ink => {
    const skin = ink.pick(['#ea8a2f', '#e07a2a', '#d9a23a']);
    // The ribs are overlapping ellipses listed from the outside in, in pairs equally far from the
    // middle: 160 and 440, then 216 and 384. The one at 300 comes last and overlaps both
    // neighbours. The stalk follows to cover the top where they meet.
    return shadow(ink, 300, 458, 200) + [[160, 72], [440, 72], [216, 82], [384, 82], [300, 80]].map(([x, rx]) => ellipse(x, 332, rx, 126, ink.ball(skin))).join('') + path('M276 220Q284 170 260 140L300 130Q320 170 326 220z', ink.round('#7a8a4a')) + leaf(330, 210, 90, 74, green);
  },
  // The green cap is painted over the fruit and the stalk over the cap, hiding each join. The
  // highlight is an unfilled stroke, as a fill would close the curve into a patch.
  brinjal: ink => shadow(ink, 300, 464, 130) + path('M300 170C400 170 440 280 420 370C400 450 330 472 290 466C210 460 160 390 184 310Q206 180 300 170z', ink.ball(ink.pick(['#6b3d78', '#573064', '#7a4a90']))) + path('M224 226Q300 100 384 222Q346 208 330 256Q306 218 286 262Q264 212 224 226z', green) + line('M302 168Q300 124 328 100', '#4f8a4a', 18) + path('M230 300Q222 360 250 400', 'none', 'stroke="#ffffff" stroke-width="12" stroke-linecap="round" opacity=".35"'),
  chilli: ink => {
    // Picked once for all three pods, so a bunch is either red or green and not a mixture.
    const skin = ink.pick(['#d8323f', '#5f9f43', '#e2483d']);
    // The shadow is a slightly different outline from the pod, moved by 8, 14 and turned with it.
    // The cap covers the flat top of the pod, and the stem starts inside the cap.
    return [-34, 6, 44].map(turn => turned(path('M270 190Q300 170 330 190Q360 340 270 500Q262 506 262 494Q300 340 270 190z', '#2b2540', 'opacity=".12" transform="translate(8 14)"') + path('M268 186Q300 166 332 186Q366 340 270 500Q262 506 262 494Q296 340 268 186z', ink.round(skin)) + path('M262 196Q270 160 300 160T338 196Q320 184 300 200Q280 184 262 196z', '#4f8a43') + line('M300 164Q296 130 316 104', '#4f8a43', 11), turn)).join('');
  },
  // The dark hollow is painted before the stalk so that the stalk appears to rise out of it. The
  // highlight is turned about its own centre, 210, 280, so moving it means changing the rotation's
  // numbers as well.
  apple: ink => shadow(ink, 300, 456, 140) + path('M300 220C236 164 140 206 146 316C152 412 216 474 264 460Q300 448 336 460C384 474 448 412 454 316C460 206 364 164 300 220z', ink.ball(ink.pick(['#d63a3a', '#7fb33f', '#e4574a', '#c92f45']))) + path('M262 218Q300 240 338 218Q300 262 262 218z', '#1d1a2e', 'opacity=".25"') + stalk('M300 230Q296 180 314 146') + leaf(308, 190, 110, 64, green) + ellipse(210, 280, 18, 34, '#ffffff', 'opacity=".3" transform="rotate(20 210 280)"'),
  // Turns of 0, 22 and 44 less 22 give -22, 0 and 22 degrees about 190, 130, close to the stem, so
  // the bananas spread from a common top. The yellow is picked inside the loop, once per banana.
  banana: ink => shadow(ink, 310, 440, 170) + [0, 22, 44].map(turn => `<g transform="rotate(${turn - 22} 190 130)">` + path('M172 120L208 116C210 250 270 350 390 384Q404 392 392 406C260 420 160 290 172 120z', ink.round(ink.pick(['#f6cd3e', '#f3c433']))) + path('M196 130C200 270 270 370 384 396', 'none', 'stroke="#d9a52a" stroke-width="4"') + path('M382 382Q404 390 392 406L376 402z', '#6b4a25') + rect(170, 88, 38, 40, 8, '#8a7a2c') + '</g>').join(''),
  grapes: ink => {
    // Shared by every grape, since a bunch has one colour; the leaves keep their fixed greens.
    const skin = ink.pick(['#7a3f8c', '#9fbf4a', '#4a3a70']);
    // Eleven grapes of radius 39 sit in rows of four, three, two, one and one. Neighbours in a row
    // are about 64 to 70 apart, less than the diameter of 78, so they overlap, and lower rows
    // cover upper ones. Stalk and leaves come first and are tucked behind.
    return stalk('M300 190Q296 140 326 110') + leaf(306, 176, 120, -74, green) + leaf(310, 170, 90, 70, '#74b355') + [[190, 216], [256, 204], [322, 204], [392, 216], [222, 272], [290, 264], [358, 270], [254, 328], [324, 326], [290, 386], [300, 440]].map(([x, y]) => circle(x, y, 39, ink.ball(skin))).join('');
  },
  // The blush is a separate, partly transparent ellipse over the fruit, so the base colour shows
  // through. Its colour is picked independently of the skin's.
  mango: ink => shadow(ink, 300, 462, 150) + path('M330 170C440 184 480 290 436 384C400 466 260 486 190 410C120 320 190 160 330 170z', ink.ball(ink.pick(['#f3a632', '#f6b93b', '#e9ae3a']))) + ellipse(386, 266, 60, 84, ink.glow(ink.pick(['#e8553a', '#8fb34a'])), 'opacity=".75"') + stalk('M326 176Q326 146 342 128') + leaf(332, 158, 130, 84, green) + leaf(332, 158, 100, 30, '#74b355'),
  orange: ink => {
    // Used for the whole fruit, the peel of the cut half and, lightened, its segments, so the two
    // pieces belong together.
    const skin = ink.pick(['#f2912b', '#f59f33', '#f6c93a']);
    // Each h1 stroke is one unit long but 7 wide, which makes a pore rather than a line. The cut
    // half is painted over the whole fruit. Its eight segments are one wedge drawn around 0, 0,
    // rotated in steps of 45 degrees and then moved to 398, 366, because SVG applies the rightmost
    // transform first.
    return shadow(ink, 300, 458, 200) + circle(246, 312, 138, ink.ball(skin)) + leaf(246, 184, 92, 58, green) + leaf(246, 184, 70, -50, '#74b355') + line('M190 300h1M200 360h1M280 400h1M250 330h1M230 260h1M300 250h1', dark(skin, 0.15), 7) +
      circle(398, 366, 96, skin) + circle(398, 366, 86, '#fff2d2') + [0, 45, 90, 135, 180, 225, 270, 315].map(turn => `<path d="M0 -8L-24 -66Q0 -86 24 -66z" fill="${light(skin, 0.15)}" transform="translate(398 366) rotate(${turn})"/>`).join('');
  },
  // The slice is three half discs around 360, 270 with radii 170, 156 and 144, giving rind, pale
  // rim and flesh. Each flat edge is exactly twice its radius, as in 190 to 530 for 170, so a new
  // radius needs both ends moved too.
  watermelon: ink => shadow(ink, 300, 452, 220) + circle(236, 300, 150, ink.ball('#3f8a4a')) + line('M150 190Q110 300 160 416M206 156Q176 300 214 446M268 154Q300 300 262 446', '#2c6638', 15, 'opacity=".7"') + path('M190 270H530A170 170 0 0 1 190 270z', '#3f8a4a') + path('M204 270H516A156 156 0 0 1 204 270z', '#eef5d2') + path('M216 270H504A144 144 0 0 1 216 270z', ink.face('#e84a50')) +
    [[270, 300], [320, 330], [360, 296], [400, 336], [446, 302], [356, 374]].map(([x, y]) => ellipse(x, y, 6, 10, '#2f2430')).join(''),
  berry: ink => {
    // The red is picked on every call, so the strawberries may differ. Seeds and sepals are drawn
    // around 0, 0 with the body and so follow its scale and turn.
    const strawberry = (x: number, y: number, scale: number, turn: number) => put(path('M0 -70C60 -100 120 -60 100 10C84 70 30 110 0 120C-30 110 -84 70 -100 10C-120 -60 -60 -100 0 -70z', ink.ball(ink.pick(['#dd3340', '#e2483d']))) + '<path d="M-50 -20v8M0 -30v8M50 -20v8M-26 20v8M26 20v8M0 64v8M-60 20v6M60 20v6" stroke="#ffe1a0" stroke-width="7" stroke-linecap="round"/>' + [-80, -40, 0, 40, 80].map(by => leaf(0, -68, 50, by, '#4f8f43')).join(''), x, y, scale, turn);
    // The small upper strawberry comes after the two larger ones and rests on them; the dark
    // berries follow, in front at the foot.
    return shadow(ink, 300, 456, 210) + strawberry(206, 320, 1.12, -12) + strawberry(390, 330, 1.12, 14) + strawberry(300, 222, 0.95, 4) + [[300, 430], [236, 446], [364, 446]].map(([x, y]) => circle(x, y, 31, ink.ball('#4a5a9a')) + circle(x, y - 8, 8, '#2f3a6b')).join('');
  },
  pineapple: ink => {
    // Shared by the body and its lattice, whose lines are a darker shade of the same colour.
    const skin = ink.pick(['#e9ae3a', '#dc9a30']);
    // Leaves lengthen along the list, from 130 at index 0 to 178 for the upright one at index 6,
    // and stand on y 232, where the body covers their feet. The lattice lines run far beyond the
    // fruit's outline of x 192 to 408, so they belong inside ink.within with that outline and not
    // after it.
    return shadow(ink, 300, 482, 110) + [-58, 58, -38, 38, -20, 20, 0].map((turn, at) => put(`<path d="M-18 0Q-22 -90 0 ${-130 - at * 8}Q22 -90 18 0z" fill="${ink.face(at % 2 ? '#6aa84f' : '#4f8a4a')}"/>`, 300 + turn * 0.5, 232, 1, turn)).join('') +
      ink.within(twin([0, 210], [90, 210, 112, 290, 108, 350], [104, 470, 50, 486, 0, 486]), rect(180, 200, 240, 300, 0, ink.round(skin)) + line([0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map(at => `M${60 + at * 44} 200l240 300M${540 - at * 44} 200l-240 300`).join(''), dark(skin), 5, 'opacity=".6"'));
  },
};
