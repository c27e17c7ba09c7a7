/*
 * Draws a labelled native select and reports the position of the entry picked. The choice belongs
 * to the host, which passes it in as chosen and updates it when picked fires.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';

/** A drop-down of sizes or part numbers. */
@Component({
  selector: 'app-option-menu',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <label>
      <span class="form-label d-block" [class.visually-hidden]="!showsLabel()">{{ label() }}</span>
      <select #menu class="form-select" (change)="picked.emit(+menu.value)">
        @if (chosen() < 0) {
          <option value="" disabled selected>{{ prompt() }}</option>
        }
        @for (entry of entries(); track $index) {
          <option [value]="$index" [selected]="$index === chosen()">{{ entry }}</option>
        }
      </select>
    </label>
  `,
  styles: `
    :host {
      display: block;
      flex: 0 1 auto;
      width: 100%;
    }
    select {
      text-overflow: ellipsis;
    }
    label {
      display: block;
    }
  `,
})
export class OptionMenuComponent {
  readonly label = input.required<string>();
  /** Without it only screen readers hear the label. */
  readonly showsLabel = input(true);
  /**
   * Entries are told apart by position, so equal texts do not clash. The option's value is its
   * index as text, and the plus sign in the template makes it a number again: "2" is emitted as 2.
   */
  readonly entries = input.required<readonly (string | undefined)[]>();
  /** A position; -1 while nothing is chosen. */
  readonly chosen = input.required<number>();
  /**
   * Stands as a disabled first option while chosen is below 0, and goes once there is a choice.
   */
  readonly prompt = input('Select');
  /**
   * Picking the entry that is already selected fires no change event, so nothing is emitted then.
   */
  readonly picked = output<number>();
}
