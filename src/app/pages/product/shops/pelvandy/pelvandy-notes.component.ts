/*
 * Shows a row of network buttons and a list of the shop's notes, each note with an icon. Pressing
 * a button hands the network's name to SocialLinks, which does the opening. The notes come from
 * the shop's texts, while buttons and icons are fixed here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { IconComponent } from '../../../../ui/icon.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { SocialLinks } from '../../state/social-links';

/** The shop's pages on the networks, and what it promises. */
@Component({
  selector: 'app-pelvandy-notes',
  imports: [IconComponent],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2>MATERIALS , FABRIC & ORIGIN</h2>
    <div class="networks">
      @for (network of networks; track network.name) {
        <button
          type="button"
          class="round-button"
          [attr.aria-label]="network.name"
          (click)="links.windowOpen(network.name)"
        >
          <app-icon [name]="network.icon" />
        </button>
      }
    </div>
    <ul class="plain-list">
      @for (note of notes; track $index) {
        <li><app-icon [name]="icons[$index % icons.length]" /> {{ note }}</li>
      }
    </ul>
  `,
  styles: `
    h2 {
      margin: 0;
      padding-block: 0.875rem;
      border-block: 1px dotted var(--shop-muted);
      font-size: 1rem;
      letter-spacing: 0.04em;
    }
    .networks {
      display: flex;
      gap: 0.25rem;
      margin: 0.5rem 0 0.5rem -0.625rem;
      font-size: 1.375rem;
    }
    li {
      display: flex;
      align-items: center;
      gap: 0.75rem;
      padding-block: 0.25rem;
    }
    li app-icon {
      color: var(--shop-accent-text);
      font-size: 1.25rem;
    }
  `,
})
export class PelvandyNotesComponent {
  protected readonly links = inject(SocialLinks);
  /**
   * Read once at creation from the productDetails texts.
   */
  protected readonly notes = inject(Store).texts('productDetails').notes;
  /**
   * Given out in turn by position: with three icons, the fourth note has index 3, and 3 % 3 = 0
   * brings back the clock. The list must not become empty, or the remainder would be NaN.
   */
  protected readonly icons = ['clock', 'star', 'lock'] as const;
  /**
   * The name serves as track key, as spoken label and as the argument of windowOpen(), so it must
   * be unique and match what SocialLinks expects.
   */
  protected readonly networks = [
    { name: 'Facebook', icon: 'facebook' },
    { name: 'Twitter', icon: 'twitter' },
    { name: 'WhatsApp', icon: 'whatsapp' },
    { name: 'Instagram', icon: 'instagram' },
  ] as const;
}
