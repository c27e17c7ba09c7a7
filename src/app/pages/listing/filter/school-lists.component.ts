/*
 * Draws headed groups of check boxes from one constant table and folds them by a signal that holds
 * the headings now open. A press on a heading goes through `toggle`, which writes that signal, and
 * the template reads it back for both `aria-expanded` and `hidden`. The boxes have no binding, so
 * their ticks live in the DOM alone; a folded group is hidden rather than removed, which keeps
 * them.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { IconComponent } from '../../../ui/icon.component';

/** Boxes for schools and their classes; they only tick. One list lies open at a time, but for the two at the start. */
@Component({
  selector: 'app-school-lists',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (list of lists; track list.heading) {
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
      <div [hidden]="!open().includes(list.heading)">
        <label class="form-check"><input class="form-check-input" type="checkbox" checked /> All</label>
        @for (name of list.names; track name) {
          <label class="form-check"><input class="form-check-input" type="checkbox" /> {{ name }}</label>
        }
      </div>
    }
  `,
  styleUrls: ['./group-heading.scss', './tick-rows.scss'],
})
export class SchoolListsComponent {
  /**
   * A heading is both the track key and the entry in `open`, so two lists must not share one.
   * Names need to differ only within their list: Tamil stands in two.
   */
  protected readonly lists = [
    { heading: 'Institution', names: ['School', 'College', 'University', 'Tutorials', 'Academy', 'Entrance Exams'] },
    { heading: 'Affiliation', names: ['TNSB', 'CBSE', 'CISCE'] },
    { heading: 'Medium of Instruction', names: ['Tamil', 'English', 'Hindi', 'Marathi', 'Kannada', 'Telugu'] },
    { heading: 'standard', names: ['XII', 'XI', 'X', 'IX', 'VIII', 'VII'] },
    { heading: 'subject', names: ['English', 'Mathematics', 'Physics', 'Chemistry', 'Tamil', 'Bio-Botany'] },
    { heading: 'Year', names: ['2024', '2023', '2022', '2021', '2020', '2019'] },
  ];
  protected readonly open = signal<readonly string[]>(['Institution', 'standard']);

  protected toggle(heading: string): void {
    // From the start, pressing Year leaves only Year open, while pressing standard leaves
    // Institution.
    this.open.update((open) => (open.includes(heading) ? open.filter((other) => other !== heading) : [heading]));
  }
}
