/*
 * Draws groups of checkboxes that fold on narrow windows and all stand open on wide ones. The
 * window width decides between a plain heading and a button, and a signal holding the open
 * headings decides which groups show while narrow. Ticks live in the page's inputs alone: no code
 * here reads them, and "All" is not tied to its neighbours. Folding hides a group without removing
 * it, so its ticks survive.
 */
import { ChangeDetectionStrategy, Component, computed, signal } from '@angular/core';
import { IconComponent } from '../../../../ui/icon.component';
import { windowUpTo } from '../../../../ui/window-width';
import { PriceHandlesComponent } from '../../filter/price-handles.component';

/**
 * Boxes for schools and their classes; they only tick. On a phone one list lies open at a time, but for the two at the
 * start. A wide screen shows them all, and the prices below them.
 */
@Component({
  selector: 'app-school-lists',
  imports: [IconComponent, PriceHandlesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (list of lists; track list.heading) {
      <section [class.boxed]="wide()">
        @if (wide()) {
          <h2>{{ list.wideHeading ?? list.heading }}</h2>
        } @else {
          <h3>
            <button
              type="button"
              class="plain-button"
              [attr.aria-expanded]="open().includes(list.heading)"
              (click)="toggle(list.heading)"
            >
              {{ list.heading }} <app-icon name="chevron-down" />
            </button>
          </h3>
        }
        <div role="group" [attr.aria-label]="list.heading" [hidden]="!wide() && !open().includes(list.heading)">
          <label class="form-check"><input class="form-check-input" type="checkbox" checked /> All</label>
          @for (name of list.names; track name) {
            <label class="form-check"><input class="form-check-input" type="checkbox" /> {{ name }}</label>
          }
        </div>
      </section>
    }
    @if (wide()) {
      <section class="boxed">
        <h2>Prices</h2>
        <app-price-handles />
      </section>
    }
  `,
  styleUrls: ['../../filter/group-heading.scss', '../../filter/tick-rows.scss'],
  styles: `
    .boxed {
      margin-bottom: 1rem;
      padding: 0.875rem 0.75rem 0.375rem;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
    }
    h2 {
      padding-inline: 0.25rem;
      font-size: 1rem;
    }
  `,
})
export class SchoolListsComponent {
  private readonly narrow = windowUpTo(600);
  /**
   * The reverse of the width check, so exactly one of the two layouts applies. Resizing leaves the
   * open headings as they were, and they count again once the window is narrow.
   */
  protected readonly wide = computed(() => !this.narrow());

  /**
   * Each heading serves as the tracking key, the group's label and the entry in the open list, so
   * headings must be unique. A wide heading changes the visible text of the wide layout only.
   */
  protected readonly lists = [
    { heading: 'Institution', names: ['School', 'College', 'University', 'Tutorials', 'Academy', 'Entrance Exams'] },
    { heading: 'Affiliation', names: ['TNSB', 'CBSE', 'CISCE'] },
    { heading: 'Medium of Instruction', names: ['Tamil', 'English', 'Hindi', 'Marathi', 'Kannada', 'Telugu'] },
    { heading: 'standard', wideHeading: 'Standard', names: ['XII', 'XI', 'X', 'IX', 'VIII', 'VII'] },
    {
      heading: 'subject',
      wideHeading: 'Subject',
      names: ['English', 'Mathematics', 'Physics', 'Chemistry', 'Tamil', 'Bio-Botany'],
    },
    { heading: 'Year', names: ['2024', '2023', '2022', '2021', '2020', '2019'] },
  ];
  /**
   * These strings must match headings in the lists exactly, lower-case "standard" included, or the
   * group would start closed.
   */
  protected readonly open = signal<readonly string[]>(['Institution', 'standard']);

  protected toggle(heading: string): void {
    // Closing removes just that heading, while opening replaces the whole list. From the start,
    // pressing "Year" leaves only "Year" open, and pressing it again leaves none; pressing
    // "Institution" at the start leaves "standard" open.
    this.open.update((open) => (open.includes(heading) ? open.filter((other) => other !== heading) : [heading]));
  }
}
