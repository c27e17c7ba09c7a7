/*
 * Shows a fixed welcome text with the shop's name in the accent colour; the layout places this
 * component at the start of its strip.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'app-pelvandy-welcome',
  template: 'WELCOME TO <strong>Pelvandy</strong> ONLINE SHOP',
  styles: `
    :host {
      letter-spacing: 0.04em;
    }
    strong {
      color: var(--shop-accent-text);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class WelcomeComponent {}
