/*
 * Draws the outlet part of the food footer from the signals of `FoodFooter`, which
 * `FooterComponent` provides and fills. Until the outlets have arrived, the most that shows is the
 * contact button of a shop with `contactColumn`; the sections then appear as the first and second
 * outlet become known. The shop's row decides on headings, maps, feedback and contact column.
 * Hours and booking button need both a second outlet and a `timings` heading, although the
 * permission to book is read from the first outlet.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { FoodFooter } from './food-footer';
import { OutletBlockComponent } from './outlet-block.component';

/** The first two outlets side by side, with the hours of the second. */
@Component({
  selector: 'app-footer-outlets',
  imports: [IconComponent, OutletBlockComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      @if (footer.footer1(); as first) {
        <section>
          @if (row.heading) {
            <h2>{{ row.heading }}</h2>
          }
          <app-outlet-block
            [outlet]="first"
            [map]="maps?.branch1"
            [feedback]="row.contactColumn ? words.feedbackEmail : undefined"
          />
          @if (footer.showCertificate()) {
            <p class="licence">
              <img loading="lazy" width="44" height="44" alt="FSSAI licence" [src]="badge" />{{ first.license_no }}
            </p>
          }
        </section>
      }
      @if (row.contactColumn) {
        <section>
          <a class="btn btn-primary contact" routerLink="/contact-us">CONTACT US</a>
          @if (footer.footer1(); as first) {
            <p><strong>For Trade Enquiries: </strong></p>
            @if (first.email) {
              <p><app-icon name="mail" />{{ first.email }}</p>
            }
            <p><app-icon name="phone" />{{ words.tradePhone }}</p>
          }
        </section>
      }
      @if (footer.footer2(); as second) {
        <section [class.below-heading]="row.heading">
          <app-outlet-block [outlet]="second" [map]="maps?.branch2" />
        </section>
        @if (row.timings) {
          <section>
            <h2>{{ row.timings }}</h2>
            @for (shift of second.pickup_timings; track $index) {
              <p><app-icon name="clock" />{{ shift.shift_title }} - {{ shift.start_hour }} to {{ shift.end_hour }}</p>
            }
            @if (footer.showBookTableBtn()) {
              <a class="btn btn-primary book" routerLink="/table-booking" (click)="scrollFunction()">BOOK A TABLE</a>
            }
          </section>
        }
      }
    </div>
  `,
  styleUrl: './outlet-rows.scss',
  styles: `
    .container:has(section) {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(17rem, 100%), 1fr));
      gap: 1.5rem 2rem;
      padding-block: 2.5rem 2rem;
    }
    h2 {
      height: 1.25rem;
      margin: 0 0 0.5rem;
      font-size: 0.9375rem;
      font-weight: 700;
      letter-spacing: 0.04em;
    }
    .licence {
      align-items: center;
    }
    .contact {
      margin-bottom: 0.5rem;
    }
    .book {
      margin-top: 0.75rem;
    }
    @media (min-width: 620px) {
      .below-heading {
        padding-top: 1.75rem;
      }
    }
  `,
})
export class FooterOutletsComponent {
  private readonly store = inject(Store);
  /**
   * Has no provider of its own here and is not provided in root: this component has to stand below
   * `FooterComponent`, or the injection fails. Sharing that one instance is also what brings the
   * loaded outlets here.
   */
  protected readonly footer = inject(FoodFooter);

  /**
   * Fixed for the life of the component, as the shop does not change. Gorvella's row, for
   * instance, has neither `heading` nor `timings`, so it gets the contact column but no hours and
   * no booking button.
   */
  protected readonly row = this.footer.row;
  protected readonly words = this.store.texts('footer');
  /**
   * Has to come after `row` and `words`, which it reads while the fields are being set. Moribel
   * has `mapLinks` and gets the maps of its texts; for the other shops this is undefined, and
   * `maps?.branch1` passes no map on.
   */
  protected readonly maps = this.row.mapLinks ? this.words.maps : undefined;
  protected readonly badge = this.store.picture('assets/images/food-licence.png');

  /**
   * Runs beside the `routerLink` of the booking button, which does the navigating; this only moves
   * the window to its top.
   */
  protected scrollFunction(): void {
    window.scrollTo({ top: 0, behavior: 'smooth' });
  }
}
