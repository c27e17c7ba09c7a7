/*
 * Lists courses as cards with a fee, an application button and links to the course page. It builds
 * its own grid and shows loading failures itself, with a retry that goes back to the listing page
 * service. The description comes from the shop's texts and is the same on each card, as are the
 * badge, duration, hours and pay figures, which are fixed in the template. Applying passes the
 * whole course to the enquiry service, while the name and two of the facts open the details by id.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { GoodsPriceComponent } from '../../../../showcase/cards/goods-price.component';
import { IconComponent } from '../../../../ui/icon.component';
import { LoadFailureComponent } from '../../../../ui/load-failure.component';
import { CardPictureComponent } from '../../cards/card-picture.component';
import { ListEnquiry } from '../../enquiry/list-enquiry';
import { ListingPage } from '../../listing-page';

/** Courses in place of goods. */
@Component({
  selector: 'app-course-grid',
  imports: [CardPictureComponent, GoodsPriceComponent, IconComponent, LoadFailureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h1 class="section-heading">{{ page.category() || 'Courses' }}</h1>
    <app-load-failure [failed]="page.failed()" (retry)="page.retry()" />
    @for (course of page.filterItemsOfType(); track course.id) {
      <article class="card">
        <app-card-picture [product]="course" alt="Avatar" />
        <div class="card-body">
          @if (course.name) {
            <h2>
              <button type="button" class="plain-button" (click)="page.productDetails(course.id)">
                {{ course.name }}
              </button>
            </h2>
          }
          <p>
            {{ about }}
          </p>
          <p class="fee">
            <b class="price"><app-goods-price range [goods]="course" /></b> <span class="badge">High on Demand</span>
          </p>
          <button type="button" class="btn btn-primary" (click)="enquiry.submitEnquiry(course)">
            APPLY NOW<span class="visually-hidden">: {{ course.name }}</span>
          </button>
          <p class="facts">
            <button type="button" class="plain-button" (click)="page.productDetails(course.id)">
              <app-icon name="eye" /> 6 Months
            </button>
            <button type="button" class="plain-button" (click)="page.productDetails(course.id)">
              <app-icon name="clock" /> 420 Hours
            </button>
            <span><app-icon name="star" /> CTC-2LPA</span>
          </p>
        </div>
      </article>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 1.5rem;
    }
    h1 {
      grid-column: 1 / -1;
      margin: 0;
    }
    h2 {
      margin: 0;
      font-size: 1.125rem;
    }
    p {
      margin: 0;
    }
    .fee,
    .facts {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0.25rem 0.75rem;
    }
    .badge {
      background: var(--shop-accent-soft);
      color: var(--shop-accent-text);
    }
    .facts {
      justify-content: space-between;
      color: var(--shop-muted);
      font-size: 0.875rem;
    }
    .facts button {
      min-height: 2.75rem;
    }
    @media (max-width: 991.98px) {
      :host {
        grid-template-columns: repeat(2, 1fr);
      }
    }
    @media (max-width: 767.98px) {
      :host {
        grid-template-columns: 1fr;
      }
    }
  `,
})
export class CourseGridComponent {
  /**
   * Read once when the component is created, so it stays the same for the component's lifetime.
   * The call to inject has to remain in a field initializer or constructor, where Angular provides
   * the injection context.
   */
  protected readonly about = inject(Store).texts('listing').aboutCourses;
  /**
   * Supplies the courses, the failure state and the category; without a category the heading reads
   * "Courses". A course without a name gets no heading button, but the duration and hours buttons
   * still open its details. Cards are tracked by id, so a refreshed list reuses the elements of
   * courses that remain.
   */
  protected readonly page = inject(ListingPage);
  /**
   * Gets the course record itself rather than its id, unlike the details calls beside it.
   */
  protected readonly enquiry = inject(ListEnquiry);
}
