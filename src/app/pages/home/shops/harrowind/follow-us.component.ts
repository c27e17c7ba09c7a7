/*
 * Draws a row of round icon buttons in a tinted band, with a short accent line below. The address
 * is worked out once from the shop's contact settings and shared by the buttons; the networks
 * supply only icon and name.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { webUrl } from '../../../../core/navigation/safe-url';
import { IconComponent } from '../../../../ui/icon.component';
import { BandComponent } from '../../blocks/band.component';

/** Five networks, which all lead to the shop's own web site. */
@Component({
  selector: 'app-harrowind-follow-us',
  imports: [BandComponent, IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-band heading="FOLLOW US!" tinted>
      <ul class="plain-list">
        @for (network of networks; track network) {
          <li>
            <a class="round-button" [attr.href]="website" [attr.aria-label]="website && network.name"
              ><app-icon [name]="network.icon"
            /></a>
          </li>
        }
      </ul>
      <hr />
    </app-band>
  `,
  styles: `
    app-band {
      padding-block: 2rem;
    }
    ul {
      display: flex;
      justify-content: center;
      gap: 0.75rem;
    }
    a {
      background: var(--shop-accent);
      color: var(--shop-on-accent);
      font-size: 1.25rem;
    }
    a:hover {
      background: var(--shop-accent-active);
    }
    hr {
      width: 5rem;
      margin: 1.25rem auto 0;
      border-top: 2px solid var(--shop-accent);
      opacity: 1;
    }
  `,
})
export class HarrowindFollowUsComponent {
  /**
   * If webUrl gives undefined, Angular leaves out the href and the aria-label, so the icons still
   * show but lead nowhere.
   */
  protected readonly website = webUrl(inject(Store).texts('contact').website);
  /**
   * The const assertion keeps the icon names as literal types instead of widening them to string.
   */
  protected readonly networks = [
    { icon: 'facebook', name: 'Facebook' },
    { icon: 'twitter', name: 'Twitter' },
    { icon: 'pinterest', name: 'Pinterest' },
    { icon: 'instagram', name: 'Instagram' },
    { icon: 'linkedin', name: 'LinkedIn' },
  ] as const;
}
