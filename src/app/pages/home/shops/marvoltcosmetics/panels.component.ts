/*
 * Shows three fixed care categories as cards with a picture, a line and a button. Only the
 * pictures come from the shop's texts; lines and categories are written here. Pressing a button
 * closes the panel 'mySidenav' and then asks HomePage for the listing of that category, while a
 * card marked toCome has a disabled button instead and leads nowhere.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';
import { HomePage } from '../../home-page';

/** Three kinds of care, each with the picture of a model. */
@Component({
  selector: 'app-marvolt-panels',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container section">
      @for (panel of panels; track panel) {
        <section>
          <app-whole-picture [src]="models[$index + 1]" alt="" />
          <div class="words">
            <p>{{ panel.line }}</p>
            <h2>{{ panel.category }}</h2>
            @if (panel.toCome) {
              <button type="button" class="btn btn-outline-secondary" disabled>Launching Soon..</button>
            } @else {
              <button
                type="button"
                class="btn btn-primary"
                [attr.aria-label]="'Shop Now: ' + panel.category"
                (click)="open(panel.category)"
              >
                Shop Now
              </button>
            }
          </div>
        </section>
      }
    </div>
  `,
  styles: `
    .container {
      display: grid;
      gap: clamp(0.75rem, 2vw, 1.5rem);
    }
    section {
      display: flex;
      flex-direction: column;
      overflow: hidden;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
    }
    app-whole-picture {
      height: 15rem;
    }
    .words {
      padding: 1rem;
    }
    p {
      margin: 0;
      font-size: 0.875rem;
    }
    h2 {
      margin-bottom: 1rem;
      font-size: 1.625rem;
    }
    :disabled {
      background: #fff;
      opacity: 0.85;
    }
    @media (600px < width < 1100px) {
      section {
        flex-direction: row-reverse;
        align-items: center;
      }
      .words {
        flex: none;
        width: 15rem;
      }
    }
    @media (min-width: 1100px) {
      .container {
        grid-template-columns: repeat(3, 1fr);
      }
    }
  `,
})
export class MarvoltPanelsComponent {
  private readonly page = inject(HomePage);
  private readonly header = inject(HeaderPanels);
  /**
   * Index 0 belongs to the bestsellers block, so the cards start at 1: Skin Care takes models[1]
   * and Travel Care models[3]. That makes four pictures in all; a shorter list leaves the last
   * cards with undefined as their source.
   */
  protected readonly models = inject(Store).texts('home', { models: [] }).models;
  /**
   * The category serves as heading, as part of the button's spoken label and as the value passed
   * to the listing, so a reworded heading also changes the filter.
   */
  protected readonly panels = [
    { line: 'Skin Care Products', category: 'Skin Care' },
    { line: 'Hair Care Products', category: 'Hair Care', toCome: true },
    { line: 'Travel Products', category: 'Travel Care' },
  ];

  protected open(category: string): void {
    this.header.close('mySidenav');
    this.page.openListing({ category });
  }
}
