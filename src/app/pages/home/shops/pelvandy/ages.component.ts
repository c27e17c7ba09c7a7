/*
 * Offers three age groups as round pictures, each opening the product listing of its category. The
 * wording of the groups is fixed here, while their pictures, the arrow and the line in the heading
 * come from the shop's home texts.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';
import { HomePage } from '../../home-page';
import { PelvandyHeadingComponent } from './heading.component';

/**
 * The ngsp entity keeps a space that Angular would otherwise drop between the two elements, so the
 * button's text reads INFANT 0 TO 24 MONTHS and not INFANT0 TO 24 MONTHS.
 */
@Component({
  selector: 'app-pelvandy-ages',
  imports: [PelvandyHeadingComponent, PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <section class="container section">
      <app-pelvandy-heading text="SHOP BY AGE" [picture]="texts.arrow">{{ texts.agesLine }}</app-pelvandy-heading>
      <ul class="plain-list">
        @for (age of ages; track age) {
          <li>
            <button type="button" class="plain-button" (click)="page.openListing({ category: age.category })">
              <app-picture [src]="age.image" alt="" />
              <strong>{{ age.who }}</strong>&ngsp;<span>{{ age.years }}</span>
            </button>
          </li>
        }
      </ul>
    </section>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(3, minmax(0, 1fr));
      gap: clamp(1.25rem, 5vw, 4rem);
      max-width: 50rem;
      margin-inline: auto;
    }
    button {
      display: grid;
      width: 100%;
      border-radius: 0.75rem;
      text-align: center;
    }
    app-picture {
      margin-bottom: 0.75rem;
      border-radius: 50%;
      outline: 2px dashed var(--shop-accent);
      outline-offset: 3px;
      transition: rotate 0.3s;
    }
    button:hover app-picture {
      rotate: -6deg;
    }
    strong {
      color: var(--shop-accent-text);
      font-size: clamp(1rem, 2vw, 1.25rem);
    }
    span {
      font-size: clamp(0.75rem, 1.8vw, 1rem);
    }
  `,
})
export class PelvandyAgesComponent {
  protected readonly page = inject(HomePage);
  /**
   * Has to stay above ages, whose entries read this.texts as the fields are set.
   */
  protected readonly texts = inject(Store).texts('home');
  /**
   * The word shown and the category can differ: INFANT opens the category INFANTS. Without ages in
   * the texts each image is undefined, and the button still opens its listing.
   */
  protected readonly ages = [
    { who: 'INFANT', years: '0 TO 24 MONTHS', category: 'INFANTS', image: this.texts.ages?.infants },
    { who: 'GIRLS', years: '1 TO 6 YEARS', category: 'GIRLS', image: this.texts.ages?.girls },
    { who: 'BOYS', years: '1 TO 6 YEARS', category: 'BOYS', image: this.texts.ages?.boys },
  ];
}
