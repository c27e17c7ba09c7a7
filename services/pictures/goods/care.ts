/*
 * Draws jars, bottles, soap and medical goods, each as a function from an ink to SVG markup. The
 * container's colour is chosen first, because the label or shading added later is often derived
 * from it. The pieces are then painted from back to front, mostly around the middle line at x 300.
 * `label` and `caps` are shared by several of the containers.
 */
import { dark, light, type Ink } from '../ink.ts';
import { barrel, box, circle, ellipse, leaf, lid, line, lying, path, put, rect, shadow, softBox, turned, twin, type Drawing } from '../shapes.ts';

/** A printed label: a leaf, a name and a line below. */
const label = (ink: Ink, x: number, y: number, colour: string, scale = 1) => put(
  leaf(0, -6, 44, -28, colour) + leaf(0, -6, 44, 28, light(colour, 0.3)) + rect(-44, 8, 88, 11, 5, colour) + rect(-28, 28, 56, 7, 3, light(colour, 0.35)), x, y, scale);
const caps = ['#d9b25a', '#ffffff', '#3c3a45', '#c99a6b'];

export const care: Record<string, Drawing> = {
  'cream-jar': ink => {
    const glass = ink.coat([ink.main, ink.soft, '#fbfaf7']);
    const cap = ink.pick(caps);
    // The label is white on a container in the main colour and takes the main colour on others, so
    // it does not vanish into the glass. The tube below follows the same rule.
    return shadow(ink, 300, 456, 165) + barrel(300, 300, 440, 150, 142, ink.round(glass), 0.16) + lid(ink, 300, 226, 74, 156, cap, 0.16) + ellipse(300, 226, 120, 18, light(cap, 0.55)) +
      label(ink, 296, 382, glass === ink.main ? '#ffffff' : ink.main, 1.05);
  },
  'cream-tube': ink => {
    const tube = ink.coat([ink.main, ink.soft, '#fbfaf7']);
    // The tube stands on its cap. The short white strokes, 18 apart from x 206 to 386, are the
    // crimped seam, and they must follow the dark strip they are drawn on.
    return shadow(ink, 300, 468, 85) + path('M196 96H404V120C396 240 386 320 378 400H222C214 320 204 240 196 120z', ink.round(tube)) + path(box(196, 90, 208, 26), dark(tube, 0.12)) + line('M206 98V110M224 98V110M242 98V110M260 98V110M278 98V110M296 98V110M314 98V110M332 98V110M350 98V110M368 98V110M386 98V110', '#ffffff', 3, 'opacity=".6"') +
      barrel(300, 404, 462, 74, 70, ink.round(ink.pick(caps)), 0.1) + label(ink, 298, 250, tube === ink.main ? '#ffffff' : ink.main, 1.3);
  },
  'pump-bottle': ink => {
    const bottle = ink.coat([ink.main, '#b9773f', ink.soft]);
    const cap = ink.pick(['#3c3a45', '#f4f2ee']);
    // The stem runs from 130 down to 190 and is painted first, so the head hides its top and the
    // collar, from 166 to 206, its lower end. The label sits on its own cream panel and therefore
    // needs no check against the bottle's colour.
    return shadow(ink, 300, 466, 110) + line('M300 190V130', dark(cap, 0.1), 14) + path('M318 92H268Q224 92 222 130H242Q246 116 268 116H318z', ink.face(cap)) + rect(278, 86, 62, 36, 10, ink.face(cap)) + barrel(300, 166, 206, 34, 40, ink.round(cap), 0.14) +
      path(twin([0, 206], [50, 206], [98, 214, 98, 256], [98, 440], [98, 470, 66, 470], [0, 470]), ink.round(bottle)) + rect(226, 280, 148, 140, 8, '#fffaf2') + label(ink, 300, 354, ink.pick([ink.main, ink.spark]), 1.15);
  },
  'dropper-bottle': ink => {
    const glass = ink.coat(['#a8622e', ink.main, '#3f6a86', '#7a9a5c']);
    // The label repeats the colour of the glass, which works because it lies on pale paper. The
    // half transparent streak comes last, as a reflection on the shoulder.
    return shadow(ink, 300, 466, 98) + path('M276 168V110Q276 76 300 76T324 110V168z', ink.round(ink.pick(['#2f2d38', '#f4f2ee', ink.spark]))) + lid(ink, 300, 164, 52, 44, ink.pick(['#d9b25a', '#2f2d38']), 0.14) +
      path(twin([0, 218], [38, 218], [40, 250, 88, 240, 88, 280], [88, 440], [88, 470, 60, 470], [0, 470]), ink.round(glass)) + path('M212 304H388V430H212z', ink.round('#fffaf2')) + label(ink, 296, 370, glass, 1.1) + rect(224, 262, 9, 34, 4, '#ffffff', 'opacity=".5"');
  },
  soap: ink => {
    const bar = ink.coat([light(ink.main, 0.3), ink.soft, '#e9c27d', '#a9c48a']);
    // A darker slab shows below the lighter top and gives the bar its thickness. The bubbles'
    // highlights are derived from their radius: a bubble of 34 at 150, 170 gets a dot of 6.8 at
    // about 140, 158.
    return shadow(ink, 300, 430, 205) + path('M112 300V376Q112 420 170 424H430Q488 420 488 376V300z', ink.face(dark(bar, 0.14))) + rect(112, 224, 376, 150, 70, ink.face(bar)) + rect(142, 244, 316, 108, 50, 'none', `stroke="${light(bar, 0.55)}" stroke-width="6"`) +
      leaf(300, 330, 66, -40, dark(bar, 0.25)) + leaf(300, 330, 66, 40, dark(bar, 0.25)) + leaf(300, 330, 74, 0, dark(bar, 0.18)) +
      [[150, 170, 34], [210, 130, 22], [430, 156, 40], [480, 214, 18], [380, 110, 16]].map(([x, y, r]) => circle(x, y, r, ink.ball('#dff0f8'), 'opacity=".75"') + circle(x - r * 0.3, y - r * 0.35, r * 0.2, '#ffffff')).join('');
  },
  'medicine-bottle': ink => {
    const glass = ink.coat(['#c06a2b', '#8a4a24', '#e9edf0']);
    // The outline is built around 300 and moved left by 40, so the lid, the paper and the cross
    // are centred on 260 and must move with it. That leaves room for the two capsules on the
    // right, which are full pills with a white half painted over their left side.
    return shadow(ink, 270, 466, 110) + path(twin([0, 200], [46, 200], [48, 230, 96, 226, 96, 264], [96, 446], [96, 470, 70, 470], [0, 470]), ink.round(glass), 'transform="translate(-40)"') + lid(ink, 260, 140, 60, 56, '#ffffff', 0.14) + line('M214 156V190M232 160V196M250 161V197M268 161V197M286 160V196M304 156V190', '#cbd3d9', 4) +
      path('M164 290H356V420H164z', ink.round('#ffffff')) + path('M248 306h24v22h22v24h-22v22h-24v-22h-22v-24h22z', ink.main) + rect(210, 390, 100, 10, 5, '#b9c2cb') +
      [[410, 440, -16], [452, 408, 30]].map(([x, y, turn]) => put(`<rect x="-36" y="-16" width="72" height="32" rx="16" fill="${ink.spark}"/><path d="M0 -16H-20A16 16 0 0 0 -20 16H0z" fill="#fff"/>`, x, y, 1, turn)).join('');
  },
  // Drawn upright around x 300 with the needle pointing down, then turned by 42 degrees as a
  // whole, so the coordinates here are those before the turn. The liquid lies inside the barrel
  // and the marks are painted over it.
  syringe: ink => turned(line('M300 520V420', '#aab4bd', 5) + path('M286 396H314L308 432H292z', ink.main) + path(softBox(262, 180, 76, 220, 12), ink.round('#eaf3f8')) + path(box(270, 264, 60, 128), ink.round(light(ink.main, 0.25))) + rect(266, 246, 68, 20, 5, '#3b4252') +
    rect(292, 104, 16, 144, 0, ink.round('#c3cad1')) + rect(256, 88, 88, 20, 8, ink.face(ink.main)) + rect(232, 172, 136, 16, 8, ink.face(ink.main)) + line('M314 284h20M322 304h12M314 324h20M322 344h12M314 364h20', '#46506a', 4), 42),
  'face-mask': ink => {
    const cloth = ink.pick([light(ink.main, 0.4), '#a9d3e6', '#f4f7f9']);
    // The ear loops come before the cloth, which hides the ends where they join. The three curves
    // are the pleats, and the white stroke marks the stiffened edge over the nose.
    return line('M150 230C40 170 40 430 152 384M450 230C560 170 560 430 448 384', '#e4e9ed', 12) + lying('M146 210Q300 150 454 210L456 372Q400 462 300 466T144 372z', ink.face(cloth)) + line('M150 262Q300 232 450 262M148 312Q300 292 452 312M150 362Q300 352 450 362', dark(cloth, 0.22), 5) + line('M240 198Q300 182 360 198', '#ffffff', 10, 'opacity=".8"');
  },
};
