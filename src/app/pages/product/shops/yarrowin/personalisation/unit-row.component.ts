/*
 * Draws one design with its picture slots, its text and its quantity. Each entry goes straight to
 * the shared Personalisation, which puts a changed copy of the row in place of the old one, and
 * that copy comes back through the row input. Adding and removing rows are only announced to the
 * dialog, which also moves the focus. While a quantity is typed, an empty or zero value is passed
 * over; once it settles, such a value becomes 1.
 */
import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, input, output } from '@angular/core';
import { IconComponent } from '../../../../../ui/icon.component';
import { StepperComponent } from '../../../../../ui/stepper.component';
import { Personalisation } from './personalisation';
import { PictureSlotComponent } from './picture-slot.component';
import { UnitRow } from './unit-rows';

/** The pictures, the words and the number of pieces that are made alike. */
@Component({
  selector: 'app-unit-row',
  imports: [IconComponent, PictureSlotComponent, StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { role: 'group', '[attr.aria-label]': 'name()' },
  template: `
    <header>
      <h3>{{ name() }}</h3>
      @if (work.rows().length > 1) {
        <button type="button" class="round-button" [attr.aria-label]="'Remove ' + name()" (click)="remove.emit()">
          <app-icon name="close" />
        </button>
      }
    </header>
    <div class="slots">
      @for (picture of row().slots; track $index) {
        <app-picture-slot
          [picture]="picture"
          [label]="'picture ' + ($index + 1)"
          [refusal]="row().refused?.[$index]"
          (picked)="work.imageupload(row(), $index, $event)"
        />
      }
    </div>
    <p class="form-text">( Maximum file size of 10MB, Supports JPEG, PNG, GIF )</p>
    <div class="entries">
      <label>
        <span class="form-label d-block">Text to be displayed in product:</span>
        <input
          #words
          class="form-control"
          type="text"
          maxlength="40"
          autocomplete="off"
          [value]="row().text"
          (input)="work.write(row(), words.value)"
        />
      </label>
      <app-stepper
        [typed]="true"
        [value]="row().quantity ?? ''"
        (minus)="work.decrease(row())"
        (plus)="work.increase(row())"
        (typing)="$event && work.setQuantity(row(), $event)"
        (settled)="work.setQuantity(row(), $event || 1)"
      />
      <button type="button" class="btn btn-outline-primary" (click)="append.emit()">
        <app-icon name="plus" /> Add a design
      </button>
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 0.25rem 1rem 1rem;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
    }
    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
      min-height: 3rem;
      margin-right: -0.75rem;
    }
    h3 {
      margin: 0;
      font-size: 1rem;
    }
    .slots {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(8.25rem, 45%), 1fr));
      align-items: start;
      gap: 0.75rem;
    }
    .form-text {
      margin: 0.5rem 0 0.75rem;
    }
    .entries {
      display: flex;
      flex-wrap: wrap;
      align-items: flex-end;
      justify-content: space-between;
      gap: 0.75rem 0.5rem;
    }
    label {
      flex: 1 1 15rem;
    }
    .btn {
      --bs-btn-padding-x: 0.625rem;
    }
  `,
})
export class UnitRowComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  /**
   * The instance that YarrowinRowComponent provides, shared with the dialog and the other rows.
   * The number of its rows decides whether this one can be removed, so the last row has no remove
   * button.
   */
  protected readonly work = inject(Personalisation);

  /**
   * Replaced by a new object at every change, with the same key. Handlers therefore read row() at
   * the moment of the event.
   */
  readonly row = input.required<UnitRow>();
  /**
   * Counted from 0, and lowered when an earlier row is removed.
   */
  readonly position = input.required<number>();
  readonly append = output();
  readonly remove = output();

  /**
   * Position 0 gives "Design 1". The name is the heading, the label of the group and part of the
   * label of the remove button, and it follows the position, not the key.
   */
  protected readonly name = computed(() => `Design ${this.position() + 1}`);

  /**
   * Called by the dialog after a row was added or removed.
   */
  focus(): void {
    // The first input is the file picker of the first picture, as the slots stand before the text.
    // Its own scrolling is held back, because it would aim at the input and not at the whole row.
    this.host.querySelector('input')?.focus({ preventScroll: true });
    // Scrolls no further than is needed to show the row, and not at all if it is already in view.
    this.host.scrollIntoView({ block: 'nearest' });
  }
}
