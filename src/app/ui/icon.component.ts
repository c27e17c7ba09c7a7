/*
 * Draws one of a fixed set of line icons, chosen by name. The name is looked up in a table of SVG
 * path data, and the result goes to the single `path` element of the template, so a new icon needs
 * only a new entry there. Colour, stroke and line ends come from the styles; the table holds
 * nothing but geometry. The box is 1em wide and high, so the 24 units scale with the font: in text
 * of 16px, a stroke of 1.8 units is 1.2px wide.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** Lines on a 24 by 24 field. */
const drawings = {
  search: 'M10.5 4a6.5 6.5 0 1 0 0 13 6.5 6.5 0 0 0 0-13zM15.3 15.3 20.5 20.5',
  cart: 'M2.5 4h2.6l2.2 11h10.9l2.3-8H6M8.8 19.5h.01M17 19.5h.01',
  bag: 'M5 8h14l1 12.5H4zM8.5 10.5V7a3.5 3.5 0 0 1 7 0v3.5',
  basket: 'M2.5 10h19M4.5 10l1.8 10h11.4l1.8-10M7.5 10 11 4M16.5 10 13 4M10 13.5v3M14 13.5v3',
  user: 'M12 4a4 4 0 1 0 0 8 4 4 0 0 0 0-8zM4.5 20.5a7.5 6 0 0 1 15 0',
  menu: 'M4 6.5h16M4 12h16M4 17.5h16',
  close: 'M6 6l12 12M18 6 6 18',
  'chevron-left': 'M14.5 5.5 8 12l6.5 6.5',
  'chevron-right': 'M9.5 5.5 16 12l-6.5 6.5',
  'chevron-down': 'M5.5 9.5 12 16l6.5-6.5',
  'arrow-up': 'M12 20V4.5M5.5 11 12 4.5l6.5 6.5',
  heart: 'M12 20.3 4.6 13a4.8 4.8 0 0 1 0-6.9 4.9 4.9 0 0 1 6.9 0l.5.6.5-.6a4.9 4.9 0 0 1 6.9 0 4.8 4.8 0 0 1 0 6.9z',
  phone:
    'M5 3.5h3.6l1.7 4.6-2.2 1.6a13 13 0 0 0 6.2 6.2l1.6-2.2 4.6 1.7V19a1.8 1.8 0 0 1-2 1.8A16.5 16.5 0 0 1 3.2 5.5 1.8 1.8 0 0 1 5 3.5z',
  mail: 'M3.5 5.5h17v13h-17zM3.5 6.5l8.5 7 8.5-7',
  'mail-open': 'M3.5 10 12 3.5l8.5 6.5V20.5h-17zM3.5 10l8.5 6 8.5-6',
  comments: 'M3.5 4.5h13v9.5H9l-3.5 3v-3h-2zM19 9h1.5v9h-2v2.5L15.5 18H11v-1.5',
  location:
    'M12 21.5c4.5-4.7 7-8.3 7-11.5a7 7 0 0 0-14 0c0 3.2 2.5 6.8 7 11.5zM12 7.5a2.5 2.5 0 1 0 0 5 2.5 2.5 0 0 0 0-5z',
  star: 'M12 3.2l2.7 5.6 6.1.8-4.5 4.2 1.1 6.1-5.4-3-5.4 3 1.1-6.1-4.5-4.2 6.1-.8z',
  plus: 'M12 5v14M5 12h14',
  minus: 'M5 12h14',
  trash: 'M4.5 6.5h15M9 6.5V4h6v2.5M6.5 6.5l.8 14h9.4l.8-14M10 10.5v6M14 10.5v6',
  filter: 'M4 7h9M17 7h3M15 4.8v4.4M4 17h3M11 17h9M9 14.8v4.4',
  tasks: 'M3 6l1.5 1.5L7.5 4.5M3 12l1.5 1.5 3-3M3 18l1.5 1.5 3-3M11 6h10M11 12h10M11 18h10',
  truck: 'M2.5 6h11v10.5h-11zM13.5 9.5h4.3l3.2 3.7v3.3h-7.5M6.5 19.5h.01M17 19.5h.01',
  check: 'M5 12.5l4.8 5L19.5 7',
  home: 'M3.5 11.5 12 4l8.5 7.5M6 9.5v11h12v-11M10 20.5v-6h4v6',
  diamond: 'M7 4.5h10l4 5-9 10.5L3 9.5zM3 9.5h18M9.5 9.5 12 20l2.5-10.5',
  reset: 'M4.5 12a7.5 7.5 0 1 0 2.2-5.3L4.5 9M4.5 4.5V9H9',
  lock: 'M5.5 10.5h13v10h-13zM8 10.5V8a4 4 0 0 1 8 0v2.5',
  play: 'M7 4.5 19 12 7 19.5z',
  clock: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM12 7.5V12l3 2',
  edit: 'M4.5 19.5l1-4.5L16 4.5l3.5 3.5L9 18.5zM13.5 7l3.5 3.5',
  eye: 'M2.5 12c4.5-8.5 14.5-8.5 19 0-4.5 8.5-14.5 8.5-19 0zM12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6z',
  'eye-slash': 'M2.5 12c4.5-8.5 14.5-8.5 19 0-4.5 8.5-14.5 8.5-19 0zM12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6zM4.5 20 19.5 4',
  info: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM12 11v5.5M12 7.7h.01',
  share: 'M12 15V3.5M8 7.5l4-4 4 4M6.5 11.5h-1v9h13v-9h-1',
  facebook: 'M14.5 21v-8.5h3M14.5 12.5h-4M14.5 12.5V8a3 3 0 0 1 3-3',
  instagram: 'M5 4.5h14v15H5zM12 8.5a3.5 3.5 0 1 0 0 7 3.5 3.5 0 0 0 0-7zM16 7.5h.01',
  twitter: 'M7.5 4v11a4 4 0 0 0 4 4h5M7.5 9.5h8',
  youtube: 'M3 6.5h18v11H3zM10.2 9.5v5l4.3-2.5z',
  linkedin: 'M6 10v9M6 5.5h.01M11 19v-9M11 14a3.8 3.8 0 0 1 7.5 0v5',
  pinterest: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM10 18.5l2.2-8.5M8.8 12.2a3.6 3.6 0 1 1 3.4 2.4',
  'google-plus': 'M12.6 8.6a5 5 0 1 0 1.4 3.9H9.3M19 9.5v6M16 12.5h6',
  whatsapp: 'M4 20l1.2-3.8a8.3 8.3 0 1 1 3 2.9zM9 8.5c0 3.6 2.8 6.4 6.4 6.4v-2l-2-.8-1 1',
  globe: 'M12 3.5a8.5 8.5 0 1 0 0 17 8.5 8.5 0 0 0 0-17zM3.5 12h17M12 3.5c5 5 5 12 0 17-5-5-5-12 0-17z',
  mobile: 'M7.5 3h9v18h-9zM11 18h2',
};

/**
 * Taken from the keys of the table, so the two cannot drift apart. Code that asks for a name
 * without a drawing, or still uses a key that was renamed, fails the type check.
 */
export type IconName = keyof typeof drawings;

/** A line drawing in the colour and size of the text around it. It says nothing to screen readers: name the control. */
@Component({
  selector: 'app-icon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<svg viewBox="0 0 24 24" aria-hidden="true"><path [attr.d]="path()" /></svg>',
  host: { '[class.filled]': 'filled()' },
  styles: `
    :host {
      display: inline-block;
      flex: none;
      width: 1em;
      height: 1em;
      vertical-align: -0.125em;
    }
    svg {
      display: block;
      width: 100%;
      height: 100%;
      fill: none;
      stroke: currentColor;
      stroke-width: 1.8;
      stroke-linecap: round;
      stroke-linejoin: round;
    }
    :host(.filled) svg {
      fill: currentColor;
    }
  `,
})
export class IconComponent {
  /**
   * Required, since there is no drawing to fall back on. It may change later: the same `path`
   * element then gets other data.
   */
  readonly name = input.required<IconName>();
  /**
   * Fills what the lines enclose with the text colour and keeps the stroke. SVG closes an open
   * line for filling, so this suits outlines such as `heart` or `star`; `check` would become a
   * solid triangle, while `minus` encloses nothing and looks the same.
   */
  readonly filled = input(false);
  /**
   * For `minus` this gives `M5 12h14`, a line from x = 5 to x = 19 at half height. Steps such as
   * `h.01` in other entries are dots: the round line ends make so short a line visible.
   */
  protected readonly path = computed(() => drawings[this.name()]);
}
