/*
 * Draws dishes, drinks and kitchen tools as SVG strings, with a function per name that takes the
 * picture's Ink. A drawing first settles its colours, then stacks its pieces from back to front,
 * so that handles, spouts and straws disappear behind the body and openings, lids and prints lie
 * on top. Many pieces share numbers, such as a rim's width and the radius of its opening, and have
 * to be moved together. Symmetrical outlines are written as one half, measured from the middle,
 * and completed by twin.
 */
import { dark, light } from '../ink.ts';
import { barrel, circle, ellipse, lid, line, motif, mouth, path, plate, put, rect, shadow, steam, turned, twin, type Drawing } from '../shapes.ts';

export const tableware: Record<string, Drawing> = {
  mug: ink => {
    const colour = ink.coat([ink.main, ink.soft, '#ffffff']);
    // A mug in the main colour, which includes one whose colour was named in the seed, gets its
    // print in soft; main on main would not show.
    const print = colour === ink.main ? ink.soft : ink.main;
    // The handle is a dark stroke of 30 under a light one of 20, which leaves a dark edge. It
    // comes before the body so that its ends are hidden. The opening's radius of 115 is half the
    // body's width from 170 to 400.
    return shadow(ink, 300, 462, 150) +
      line('M385 250C480 232 482 400 378 388', dark(colour, 0.22), 30) + line('M385 247C474 232 476 394 378 383', light(colour, 0.1), 20) +
      path('M170 180V420Q172 468 285 470Q398 468 400 420V180z', ink.round(colour)) +
      mouth(ink, 285, 180, 115, colour, ink.pick([dark(colour, 0.3), '#6b4230'])) + motif(ink, 272, 330, 1.45, print, ink.spark);
  },
  cup: ink => {
    const sleeve = ink.coat([ink.main, '#b98a5e', ink.spark]);
    // The sleeve follows the cup's taper about one unit outside it: the cup narrows from 108 to 80
    // over 292 units, so its radius is about 100.3 at 250, where the sleeve has 101, and 86.3 at
    // 396, where it has 87.
    return shadow(ink, 300, 466, 110) +
      barrel(300, 170, 462, 108, 80, ink.round('#f6f1ea'), 0.14) + barrel(300, 250, 396, 101, 87, ink.round(sleeve), 0.14) +
      motif(ink, 296, 338, 0.75, light(sleeve, 0.75), light(sleeve, 0.5)) +
      lid(ink, 300, 150, 24, 116, '#ffffff', 0.14) + ellipse(300, 146, 92, 12, '#e4dfd8') + ellipse(330, 146, 16, 3, '#8d8580');
  },
  spoon: ink => {
    const colour = ink.coat(['#c9a06d', '#b9c2cb', '#d8b04c', '#b07a4a']);
    const spoon = twin([0, 90], [52, 90, 62, 150, 52, 190], [44, 224, 14, 232, 12, 262], [10, 330, 10, 400, 19, 490], [19, 514, 0, 514]);
    // The colour is settled outside this helper, so both spoons match and share their gradients.
    const one = (x: number, angle: number) => put(path(spoon, '#2b2540', 'opacity=".13" transform="translate(8 14)"') + path(spoon, ink.round(colour)) +
      ellipse(300, 156, 37, 50, ink.ball(dark(colour, 0.14))) + ellipse(290, 140, 12, 24, '#ffffff', 'opacity=".3"'), x, 0, 1, angle);
    return turned(one(-62, -4) + one(62, 4), 28);
  },
  fork: ink => {
    const colour = ink.coat(['#b9c2cb', '#d8b04c', '#c9a06d']);
    // Outwards from the middle, the half outline rises at 8, falls again by 22, rises from 32 and
    // falls after 46. That makes prongs at 8 to 20 and 34 to 46, so four once mirrored, with a gap
    // of 16 in the middle.
    const fork = twin([0, 205], [8, 205], [8, 90], [20, 90], [22, 205], [32, 205], [34, 90], [46, 90], [52, 240, 14, 240, 12, 290], [10, 350, 10, 420, 18, 490], [18, 512, 0, 512]);
    return turned(path(fork, '#2b2540', 'opacity=".13" transform="translate(8 14)"') + path(fork, ink.round(colour)), 32);
  },
  plate: ink => {
    const colour = ink.coat([ink.main, '#f7f4ee', ink.soft, ink.spark]);
    // With round caps, '2 22' gives dots and '26 14' short dashes, while '900 0' has no gap and
    // gives an unbroken ring.
    return plate(ink, 205, colour) +
      `<circle cx="300" cy="300" r="179" fill="none" stroke="${ink.pick([light(ink.main, 0.55), ink.spark, ink.main])}" stroke-width="9" stroke-dasharray="${ink.pick(['2 22', '26 14', '900 0'])}" stroke-linecap="round"/>`;
  },
  bottle: ink => {
    // Main is listed twice, so it comes up in two of three draws.
    const colour = ink.coat([ink.main, ink.spark, ink.main]);
    const body = twin([0, 168], [34, 168], [36, 205, 76, 200, 78, 250], [78, 440], [78, 470, 40, 470], [0, 470]);
    // The label runs from 222 to 378, which is the body's widest part, 78 to each side of 300.
    return shadow(ink, 300, 464, 92) + path(body, ink.round(colour)) +
      path('M222 290H378V392H222z', ink.round(ink.soft)) + motif(ink, 294, 341, 0.72, colour, light(colour, 0.5)) +
      lid(ink, 300, 122, 46, 40, dark(colour, 0.45), 0.14) + rect(240, 235, 10, 44, 5, '#ffffff', 'opacity=".5"');
  },
  bowl: ink => {
    const colour = ink.coat([ink.main, ink.spark]);
    // The foot starts at 440, above the bowl's lowest point at 452, so the bowl must be painted
    // after it to cover the joint.
    return shadow(ink, 300, 462, 120) + path('M240 440H360L350 470H250z', ink.round(dark(colour))) +
      path('M130 270C138 390 220 452 300 452S462 390 470 270z', ink.round(colour)) + mouth(ink, 300, 270, 170, colour, light(colour, 0.45), 0.26) +
      line('M146 345Q300 420 454 345', light(colour, 0.6), 8, 'stroke-dasharray="1 20"');
  },
  coffee: ink => {
    const colour = ink.coat([ink.main, '#ffffff', ink.spark]);
    // The cup's rim spans 180 to 420, hence the opening's radius of 120. The foam heart has to
    // follow the opening, or the drink would cover it.
    return shadow(ink, 300, 440, 205) + ellipse(300, 428, 200, 38, ink.round(colour)) + ellipse(300, 422, 150, 24, dark(colour, 0.16)) +
      line('M400 290C480 270 470 372 376 362', dark(colour, 0.18), 22) +
      path('M180 250C182 380 230 424 300 424S418 380 420 250z', ink.round(colour)) + mouth(ink, 300, 250, 120, colour, '#6f4328', 0.24) +
      path('M300 270C262 262 250 240 276 238Q292 238 300 248Q308 238 324 238C350 240 338 262 300 270z', '#f0d6b4') + steam(300, 212);
  },
  tea: ink => {
    const glaze = ink.coat([ink.main, ink.spark]);
    return shadow(ink, 290, 462, 150) + line('M410 250C510 240 500 410 400 400', dark(glaze, 0.2), 24) +
      path('M176 330C120 330 130 240 84 226L110 204C170 214 160 290 200 292z', ink.face(glaze)) +
      path(twin([0, 214], [70, 214], [136, 240, 150, 420, 80, 466], [0, 470]), ink.ball(glaze)) +
      lid(ink, 300, 196, 20, 74, light(glaze, 0.25), 0.2) + ellipse(300, 176, 20, 18, ink.ball(dark(glaze, 0.2))) + motif(ink, 296, 345, 1, ink.soft, light(glaze, 0.5));
  },
  juice: ink => {
    // One draw picks a pair, so the drink and its fruit slice stay matched.
    const [drink, fruit] = ink.pick([['#f59b23', '#f7b23c'], ['#e2483d', '#f27a6a'], ['#8bbf3f', '#b8d967'], ['#f3c22f', '#f8dc6a'], ['#c2426f', '#e27a9c']]);
    // The straw comes first and shines through the half-clear glass above the drink. The drink's
    // radius of 98 at 214 stays inside the glass, which is about 101.8 wide there from its middle.
    // The slice is drawn around 0 0 because put moves it into place.
    return shadow(ink, 300, 464, 100) + line('M330 400L372 92L410 80', ink.spark, 13) +
      barrel(300, 170, 460, 106, 78, '#ffffffb0', 0.16) + barrel(300, 214, 446, 98, 74, ink.round(drink), 0.16) + ellipse(300, 214, 98, 16, light(drink, 0.35)) +
      put(`<circle r="56" fill="${fruit}"/><circle r="47" fill="#fff6dd"/><circle r="41" fill="${drink}"/><path d="M-41 0H41M-20 -35L20 35M20 -35L-20 35" stroke="#fff6dd" stroke-width="5"/>`, 206, 176, 1, 12) +
      rect(226, 260, 10, 130, 5, '#ffffff', 'opacity=".55"');
  },
  pan: ink => {
    const coat = ink.coat(['#3b3f4b', ink.main, '#5a5f6b']);
    // The hole in the handle is a disc in the ground colour, so it looks open on a background of
    // that colour. The pan's discs shrink from 156 to 140 to 124 and each sits 2 lower, which
    // gives depth.
    return turned(path('M330 276H540Q560 300 540 324H330z', '#2b2540', 'opacity=".14" transform="translate(4 14)"') + path('M330 280L520 270Q552 270 552 300T520 330L330 320z', ink.face(ink.pick(['#2c2d36', '#a9703f']))) + circle(526, 300, 9, ink.ground) + ellipse(236, 316, 168, 168, ink.glow('#2b2540'), 'opacity=".5"') + circle(230, 300, 156, ink.face(light(coat, 0.25))) + circle(230, 302, 140, dark(coat, 0.3)) + circle(230, 304, 124, ink.ball(coat)), -28);
  },
  kettle: ink => {
    const body = ink.coat([ink.main, '#aab4bd', ink.spark]);
    // The spout starts at 410, inside the body's edge, so the body is painted after it to hide the
    // joint.
    return shadow(ink, 300, 462, 170) + path('M176 240C180 80 420 80 424 240', 'none', 'stroke="#33343d" stroke-width="24" stroke-linecap="round"') + path('M410 350L500 230L536 236L470 400z', ink.face(dark(body, 0.12))) + path(twin([0, 220], [70, 220], [146, 240, 154, 400], [156, 462, 110, 462], [0, 462]), ink.ball(body)) + lid(ink, 300, 206, 18, 76, light(body, 0.25), 0.2) + ellipse(300, 186, 20, 17, '#33343d') + path('M190 310Q200 260 240 250', 'none', 'stroke="#ffffff" stroke-width="11" stroke-linecap="round" opacity=".5"');
  },
  // Blade, collar and handle overlap: the collar covers 322 to 342, the blade ends at 326 and the
  // handle begins at 340, so no gap opens between them.
  knife: ink => turned(path('M270 90Q350 160 340 330H270z', '#2b2540', 'opacity=".14" transform="translate(8 14)"') + path('M270 80Q350 150 340 326H270z', ink.face('#c6cfd7')) + path('M322 170Q342 240 340 326H318z', '#ffffff', 'opacity=".6"') + rect(264, 322, 82, 20, 5, '#8793a0') + path('M268 340H340V470Q340 506 304 506T268 470z', ink.round(ink.pick(['#33343d', '#a9703f', ink.main]))) + [372, 414, 456].map(y => circle(304, y, 7, '#dfe5ea')).join(''), 34),
};
