import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MenuEntry } from './menu-items';

/** The word that follows a row which is to catch the eye, as it is stored. */
@Component({
  selector: 'app-menu-tag',
  template: `
    @if (entry().badge) {
      &ngsp;<span>{{ entry().badgeText ?? entry().name }}</span>
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    span {
      padding: 0 0.5rem;
      border-radius: 1rem;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-size: 0.75rem;
      font-weight: 700;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuTagComponent {
  readonly entry = input.required<MenuEntry>();
}
