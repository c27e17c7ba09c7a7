/*
 * Draws a row of round icons for social networks. Each entry handed in gets a readable name and an
 * address that has gone through `webUrl`. The template makes a link where an address came out, and
 * a labelled image where none did, so the icon keeps its place in the row either way.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { webUrl } from '../../../core/navigation/safe-url';
import { IconComponent } from '../../../ui/icon.component';
import { Network, SocialIcon } from './footer-section';

/**
 * The `Record` type makes the compiler ask for a name for each network. The name labels the icon
 * for screen readers and is the tooltip of a link.
 */
const names: Record<Network, string> = {
  facebook: 'Facebook',
  twitter: 'Twitter',
  linkedin: 'LinkedIn',
  'google-plus': 'Google Plus',
  pinterest: 'Pinterest',
  instagram: 'Instagram',
  youtube: 'YouTube',
  whatsapp: 'WhatsApp',
};

@Component({
  selector: 'app-social-icons',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul [attr.aria-label]="label()">
      @for (icon of shown(); track $index) {
        <li>
          @if (icon.url) {
            <a
              [href]="icon.url"
              [target]="icon.newTab ? '_blank' : '_self'"
              rel="noopener"
              [attr.aria-label]="icon.name"
              [title]="icon.name"
            >
              <app-icon [name]="icon.network" />
            </a>
          } @else {
            <span role="img" [attr.aria-label]="icon.name"><app-icon [name]="icon.network" /></span>
          }
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      display: flex;
      flex-wrap: wrap;
      gap: 0.375rem;
      margin: 0;
      padding: 0;
      list-style: none;
    }
    a,
    span {
      display: grid;
      place-items: center;
      width: 2.75rem;
      height: 2.75rem;
      border: 1px solid color-mix(in srgb, currentColor 25%, transparent);
      border-radius: 50%;
      color: inherit;
      font-size: 1.25rem;
    }
    a:hover {
      background: var(--shop-accent);
      border-color: var(--shop-accent);
      color: var(--shop-on-accent);
    }
  `,
})
export class SocialIconsComponent {
  readonly icons = input.required<SocialIcon[]>();
  readonly label = input('Social networks');

  /**
   * The raw `link` is left out of the result, so the template can bind only what `webUrl`
   * returned. A falsy url selects the image in place of the link.
   */
  protected readonly shown = computed(() =>
    this.icons().map(({ network, link, newTab }) => ({ network, newTab, name: names[network], url: webUrl(link) })),
  );
}
