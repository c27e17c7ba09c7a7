/*
 * Shows up to three further panels from the shop's contact texts: a second unit, contact persons
 * and branches. The texts are turned into rows once, when the component is created, and the same
 * rows component draws them as in the main contact block. A shop whose texts lack all three gets
 * nothing here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../core/shop/store';
import { mailRow, phoneRow } from './contact-rows';
import { ContactRowsComponent } from './contact-rows.component';

/** What a shop's settings name beyond its main address: a second works, contact persons, branches. */
@Component({
  selector: 'app-more-contacts',
  imports: [ContactRowsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (texts.secondUnit; as lines) {
      <section class="panel">
        <h2>YESTRUM TECH Unit II:</h2>
        @for (line of lines; track $index) {
          <div>{{ line }}</div>
        }
      </section>
    }
    @if (persons) {
      <section class="panel">
        <h2>Contact Persons</h2>
        <ul class="plain-list">
          @for (person of persons; track $index) {
            <li>
              <p class="mb-2">
                <b>{{ person.name }}</b>, {{ person.job }}
              </p>
              <app-contact-rows [rows]="person.rows" />
            </li>
          }
        </ul>
      </section>
    }
    @if (branches) {
      <section class="panel">
        <h2>Outlets Available:</h2>
        <ul class="plain-list">
          @for (rows of branches; track $index) {
            <li><app-contact-rows [rows]="rows" /></li>
          }
        </ul>
      </section>
    }
  `,
  styles: `
    @use 'panel';

    section {
      margin-top: 1.5rem;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(24rem, 100%), 1fr));
      gap: 0.75rem;
    }
    li {
      padding: 0.75rem;
      border-radius: 0.5rem;
      background: var(--shop-surface);
    }
    /* an e-mail address needs the whole width */
    @media (max-width: 480px) {
      li {
        padding: 0.75rem 0 0;
        border-top: 1px solid var(--shop-line);
        border-radius: 0;
        background: none;
        font-size: 0.875rem;
      }
    }
  `,
})
export class MoreContactsComponent {
  /**
   * Must stay above the two fields below, which read it as they are set up.
   */
  protected readonly texts = inject(Store).texts('contact');
  /**
   * Undefined when the shop names no persons, which hides the panel; an empty list would still
   * show the heading. The first person's phone label is "Mobile No:-", the later ones get "Mobile
   * No.:-". A missing number or address leaves its label with a blank value.
   */
  protected readonly persons = this.texts.persons?.map(({ name, job, mobile, email }, index) => ({
    name,
    job,
    rows: [phoneRow(index ? 'Mobile No.:-' : 'Mobile No:-', mobile), mailRow('Email:-', email)],
  }));
  /**
   * One list of two rows for each branch. The city is plain text, the e-mail address goes through
   * mailRow to become a link.
   */
  protected readonly branches = this.texts.branches?.map(({ city, email }) => [
    { label: 'Location:', value: city },
    mailRow('Email:', email),
  ]);
}
