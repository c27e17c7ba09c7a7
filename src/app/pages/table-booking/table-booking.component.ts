/*
 * Lays out the booking page and owns the lifetime of its services: OneTimeCodes, TableBooking and
 * TableChoice are provided here, so each visit gets new instances that end with the page, and the
 * form inside injects the same ones. The shop's words come from the settings signal, which is
 * undefined until the reply is in. Until then the paragraphs are empty and the picture keeps its
 * place; once loaded settings name no image, the picture goes.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { openPage } from '../../core/navigation/open-page';
import { OneTimeCodes } from '../../customer/codes/one-time-codes';
import { DialogComponent } from '../../ui/dialog/dialog.component';
import { PictureComponent } from '../../ui/picture.component';
import { BookingFormComponent } from './booking-form.component';
import { TableBooking } from './table-booking';
import { TableChoice } from './table-choice';

/** The booking form beside the shop's rules. The shop's own words are text, never markup. */
@Component({
  selector: 'app-table-booking',
  imports: [AlertsComponent, BookingFormComponent, DialogComponent, PictureComponent],
  providers: [OneTimeCodes, TableBooking, TableChoice],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-alerts />
    <header>
      <h1 class="section-heading">Table Booking</h1>
      <p>{{ settings()?.description }}</p>
    </header>
    <div>
      @if (!settings() || settings()?.image) {
        <app-picture ratio="20 / 7" fit="cover" [src]="settings()?.image" [eager]="true" />
      }
      <app-booking-form />
    </div>
    <aside>
      <h2>Reservation Procedure</h2>
      <button type="button" class="btn btn-outline-primary" (click)="termsOpen.set(true)">Terms And Condition</button>
      <h2>Rules For Booking Table</h2>
      <p>{{ settings()?.rules }}</p>
    </aside>
    <app-dialog heading="Terms And Conditions" [(open)]="termsOpen">
      <ng-template>
        <p>{{ settings()?.terms_and_condition }}</p>
      </ng-template>
    </app-dialog>
  `,
  host: { class: 'container' },
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-items: start;
      gap: 0 2.5rem;
      max-width: 70rem;
      padding-block: clamp(1.25rem, 3vw, 2.5rem) 3rem;
    }
    header {
      grid-column: 1 / -1;
      margin-bottom: 1.25rem;
    }
    h1 {
      margin-bottom: 0.25rem;
    }
    p {
      margin: 0;
      white-space: pre-line;
    }
    /* room for the words, which come later */
    header p {
      min-height: 1.55em;
      color: var(--shop-muted);
      @media (max-width: 600px) {
        min-height: 3.1em;
      }
    }
    app-picture {
      margin-bottom: 1.5rem;
      border-radius: 0.75rem;
    }
    aside {
      margin-top: 2rem;
      padding: 1.25rem;
      border-radius: 0.75rem;
      background: var(--shop-accent-soft);
    }
    h2 {
      margin-bottom: 0.75rem;
      font-size: 1.125rem;
    }
    .btn {
      margin-bottom: 1.5rem;
    }
    @media (min-width: 900px) {
      :host {
        grid-template-columns: minmax(0, 1fr) 20rem;
      }
      aside {
        margin-top: 0;
      }
    }
  `,
})
export class TableBookingComponent {
  /**
   * Injecting TableChoice here also creates it, and its constructor starts loading outlets,
   * settings and slots. If the settings cannot be loaded the signal becomes an empty object, not
   * undefined, so the place for the picture is given up.
   */
  protected readonly settings = inject(TableChoice).settings;
  /**
   * Bound both ways to the dialog, which can therefore set it back to false itself.
   */
  protected readonly termsOpen = signal(false);

  constructor() {
    // Runs once for each time the page is created, before its template is first rendered.
    openPage({ clearSearchTerm: true });
  }
}
