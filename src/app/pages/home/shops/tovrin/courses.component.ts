/*
 * Presents a fixed catalogue of courses, grouped into two terms. For each term the template draws
 * a heading with the list of its courses, then cards for the leading ones. A course's id ties
 * everything together: it feeds the product links and also picks the card's picture out of the
 * shop's home texts. The paragraph on the cards is one shared text from the same place.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { ProductLinkDirective } from '../../../../showcase/cards/product-link.directive';
import { PictureComponent } from '../../../../ui/picture.component';

/**
 * The ids must match the shop's product ids, as links and pictures are both looked up by them. The
 * order within a term matters too, because the template cuts the cards with slice(0, 3): among the
 * short courses 18, 19 and 21 get a card, while 20 stands in the list alone, which is marked
 * desktop-only. Moving an entry therefore changes which courses have cards.
 */
const terms = [
  {
    heading: 'Long Term Courses',
    courses: [
      { id: 13, title: 'Post Graduate Diploma in IT Infrastructure Management Services' },
      { id: 14, title: 'Post Graduate Diploma in Cloud Engineering' },
      { id: 15, title: 'Post Graduate Diploma in Cyber Security' },
      { id: 16, title: 'Diploma In Computer Hardware And Networking' },
    ],
  },
  {
    heading: 'Short Term Courses',
    courses: [
      { id: 18, title: 'Certificate Program in AWS' },
      { id: 19, title: 'Certificate Program in Linux Server Administration' },
      { id: 21, title: 'Certificate Program in Soft Skills' },
      { id: 20, title: 'Certificate Program in Windows Server Administration' },
    ],
  },
];

/** Long and short courses: a list of four each, and cards for the first three. */
@Component({
  selector: 'app-tovrin-courses',
  imports: [PictureComponent, ProductLinkDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (term of terms; track term) {
      <section class="container section">
        <div class="side">
          <h2 class="section-heading">{{ term.heading }}</h2>
          <ul class="plain-list desktop-only">
            @for (course of term.courses; track course) {
              <li>
                <a class="list-row" [appProductLink]="course.id">{{ course.title }}</a>
              </li>
            }
          </ul>
        </div>
        @for (course of term.courses.slice(0, 3); track course) {
          <article class="card">
            <a [appProductLink]="course.id" tabindex="-1" aria-hidden="true"
              ><app-picture ratio="4 / 3" [src]="pictureOf(course.id)" alt=""
            /></a>
            <div class="card-body">
              <h3>
                <a class="desktop-only" [appProductLink]="course.id">{{ course.title }}</a>
                <span class="mobile-only">{{ course.title }}</span>
              </h3>
              <p>{{ texts.text }}</p>
              <a
                class="btn btn-primary"
                [appProductLink]="course.id"
                [attr.aria-label]="'View Details: ' + course.title"
                >View Details</a
              >
            </div>
          </article>
        }
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      gap: clamp(0.75rem, 2vw, 1.5rem);
    }
    h2 {
      margin: 0;
    }
    h3 {
      margin: 0;
      font-size: 1rem;
      font-weight: 700;
      line-height: 1.35;
    }
    h3 a:not(:hover) {
      color: inherit;
      text-decoration: none;
    }
    p {
      margin-bottom: 0.5rem;
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
    .btn {
      align-self: center;
    }
    @media (min-width: 600.02px) {
      section {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }
      .side {
        grid-column: 1 / -1;
        padding: 1.25rem 0.5rem 0.75rem;
        border-radius: 0.75rem;
        background: var(--shop-accent-soft);
      }
      h2 {
        margin: 0 0.75rem 0.75rem;
        font-size: 1.5rem;
      }
      li {
        border-top: 1px solid var(--shop-line);
      }
      .list-row {
        padding-block: 0.75rem;
      }
      .list-row:hover {
        background: #fff;
      }
    }
    /* Only here is there room for the list beside the cards. */
    @media (min-width: 900px) {
      section {
        grid-template-columns: repeat(4, minmax(0, 1fr));
      }
      .side {
        grid-column: auto;
      }
    }
  `,
})
export class TovrinCoursesComponent {
  /**
   * A template reaches members of its class but not constants of the module, hence this field.
   */
  protected readonly terms = terms;
  /**
   * The fallback gives courses an empty text and an empty picture list, so that the template and
   * pictureOf have something to read in a shop without these texts.
   */
  protected readonly texts = inject(Store).texts('home', { courses: { text: '', pictures: [] } }).courses;

  /**
   * Searches the picture entries for the one whose product equals the course id and returns its
   * image. With entries for 14 and 13, pictureOf(13) passes over the first and returns the second
   * one's image. If a product is entered twice the first entry wins; if it is missing the result
   * is undefined, and the card is still drawn.
   */
  protected pictureOf(id: number): string | undefined {
    return this.texts.pictures.find(({ product }) => product === id)?.image;
  }
}
