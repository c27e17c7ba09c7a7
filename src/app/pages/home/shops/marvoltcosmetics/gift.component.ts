/*
 * Draws a coloured band with a fixed sentence and one picture, then a grid of logos. Pictures and
 * logo names come from the shop's home texts; the sentence is part of the template.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';

/** The gift band, and the logos below it. */
@Component({
  selector: 'app-marvolt-gift',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section>
      <div class="container">
        <h2>You deserve a little gift that says <em>"love"</em></h2>
        <app-picture [src]="texts.gift" alt="" />
      </div>
    </section>
    <ul class="container section">
      @for (logo of texts.logos; track logo) {
        <li><app-picture ratio="2" [src]="logo.image" [alt]="logo.name" /></li>
      }
    </ul>
  `,
  styles: `
    section {
      padding-block: clamp(2rem, 4vw, 3rem);
      background: var(--shop-accent-soft);
    }
    div {
      display: grid;
      grid-template-columns: 3fr 2fr;
      align-items: center;
      gap: clamp(1rem, 6vw, 6rem);
      max-width: 60rem;
    }
    h2 {
      margin: 0;
      font-size: clamp(1.375rem, 4vw, 2.75rem);
      font-weight: 400;
    }
    em {
      color: var(--shop-accent-text);
      font-weight: 700;
    }
    div app-picture {
      border-radius: 50%;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: clamp(0.75rem, 7vw, 6rem);
      max-width: 54rem;
      list-style: none;
    }
  `,
})
export class MarvoltGiftComponent {
  /**
   * The logos stand in three columns at every width, so five of them fill one row and leave two
   * for the next. Each has its name as alt text because nothing else names it, while the gift
   * picture is decoration and has an empty one.
   */
  protected readonly texts = inject(Store).texts('home');
}
