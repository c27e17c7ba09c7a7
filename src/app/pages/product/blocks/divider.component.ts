/*
 * Draws a thin line in the shop's line colour, without any content of its own.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'app-divider',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '',
  host: { class: 'divider' },
  styles: ':host { display: block; border-top: 1px solid var(--shop-line); }',
})
export class DividerComponent {}
