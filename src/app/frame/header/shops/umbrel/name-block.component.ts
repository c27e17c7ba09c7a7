/*
 * Draws the association's name in Latin and Hindi script, with the sponsor beneath. Its own styles
 * cover two cases: a column with a dividing line at its left, and in windows up to 37.5em a
 * centred row that takes the full width and, through `order`, comes after its neighbours.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';

/** The association's name in two scripts, and who sponsors it. */
@Component({
  selector: 'app-name-block',
  template: `
    <strong>Umbrel (UMBREL)</strong>
    <strong lang="hi">{{ texts.hindiName }}</strong>
    @if (texts.sponsor) {
      <small>(Sponsored by {{ texts.sponsor }})</small>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      flex: 0 1 13rem;
      min-width: 10rem;
      padding-left: 0.75rem;
      border-left: 1px solid var(--shop-line);
      font-size: 0.8125rem;
      line-height: 1.3;
    }
    small {
      color: var(--shop-muted);
      font-size: 0.6875rem;
    }
    /* no room beside the logo: it stands under the bar's controls */
    @media (max-width: 37.5em) and (max-width: 1099.98px) {
      :host {
        flex: 1 0 100%;
        flex-flow: row wrap;
        justify-content: center;
        order: 1;
        column-gap: 0.5rem;
        padding: 0;
        border: 0;
        text-align: center;
      }
      small {
        flex-basis: 100%;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NameBlockComponent {
  /**
   * Without a sponsor in these texts the whole bracketed line is left out, not just the name.
   */
  protected readonly texts = inject(Store).texts('header');
}
