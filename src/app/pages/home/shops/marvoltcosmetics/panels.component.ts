import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { WholePictureComponent } from '../../../../ui/whole-picture.component';
import { HomePage } from '../../home-page';

/** Three kinds of care, each on the picture of a model. */
@Component({
  selector: 'app-marvolt-panels',
  imports: [WholePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container section">
      @for (panel of panels; track panel) {
        <section>
          <app-whole-picture [src]="models[$index + 1]" alt="" />
          <div class="on-picture">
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
      position: relative;
      display: flex;
      flex-direction: column;
      align-items: start;
      justify-content: end;
      min-height: 24rem;
      padding: 0.75rem;
      overflow: hidden;
      border-radius: 0.75rem;
      isolation: isolate;
    }
    /* Its blurred edges fill the panel; the picture itself leaves room for the words. */
    app-whole-picture {
      position: absolute;
      inset: 0;
      z-index: -1;
      height: 100%;
      max-height: none;
      padding-bottom: 9.5rem;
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
        justify-content: center;
        min-height: 15rem;
      }
      app-whole-picture {
        padding: 0 0 0 15.5rem;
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
  protected readonly models = inject(Store).texts('home', { models: [] }).models;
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
