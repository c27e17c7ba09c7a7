/*
 * Draws the dialog in which the customer edits the designs of one cart line, one unit row for each
 * entry of the shared Personalisation. That service holds the rows and the open state, and the
 * buttons call it directly. Adding and removing pass through this component instead, because the
 * focus has to follow the change once the new rows are drawn.
 */
import { ChangeDetectionStrategy, Component, Injector, afterNextRender, inject, viewChildren } from '@angular/core';
import { DialogComponent } from '../../../../../ui/dialog/dialog.component';
import { MovingRowsDirective } from '../../../../../ui/moving-rows.directive';
import { Personalisation } from './personalisation';
import { UnitRowComponent } from './unit-row.component';
import { UnitRow } from './unit-rows';

/** Choosing pictures is work, so a slip of the finger beside the dialog does not close it. */
@Component({
  selector: 'app-personalisation-dialog',
  imports: [DialogComponent, MovingRowsDirective, UnitRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog
      heading="Confirm Order details"
      width="52rem"
      closeOnBack
      [closeButton]="false"
      [dismissible]="false"
      [(open)]="work.open"
    >
      <ng-template>
        @if (work.maskImages(); as url) {
          <!-- a browser shows a file of another host instead of saving it: not in place of the unsaved rows -->
          <a class="mask" download target="_blank" rel="noopener" [href]="url">Download Mask</a>
        }
        <div class="rows" appMovingRows>
          @for (row of work.rows(); track row.key) {
            <app-unit-row data-row [row]="row" [position]="$index" (append)="append()" (remove)="remove(row, $index)" />
          }
        </div>
        <div class="dialog-actions">
          <button type="button" class="btn btn-outline-primary" (click)="work.open.set(false)">Close</button>
          <button type="button" class="btn btn-outline-primary" (click)="work.resetYarrowin()">Reset</button>
          <button type="button" class="btn btn-primary" (click)="work.onClickSubmit()">Save</button>
        </div>
      </ng-template>
    </app-dialog>
  `,
  styles: `
    .mask {
      display: inline-block;
      margin: -0.75rem 0 0.5rem;
      padding-block: 0.625rem;
      font-weight: 600;
    }
    .rows {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      gap: 1rem;
    }
  `,
})
export class PersonalisationDialogComponent {
  /**
   * Kept because turnTo runs from clicks, outside an injection context, where afterNextRender
   * needs an injector handed to it.
   */
  private readonly injector = inject(Injector);
  protected readonly work = inject(Personalisation);

  /**
   * In the order of the rows on the screen, so an index here is the position of a row.
   */
  private readonly drawn = viewChildren(UnitRowComponent);

  /** Adds an empty row and leads the customer to it. */
  append(): void {
    // appendRow answers false when the cart has no room, and the focus then stays where it is. A
    // new row goes to the end: with two rows before, the third is at position 2.
    if (this.work.appendRow()) this.turnTo(this.work.rows().length - 1);
  }

  protected remove(row: UnitRow, position: number): void {
    this.work.removeRow(row);
    // The pressed button vanishes with its row, so the focus moves to the row before: from
    // position 2 to 1. From position 0 it stays at 0, which is now the row that followed.
    this.turnTo(Math.max(position - 1, 0));
  }

  private turnTo(position: number): void {
    // A row that was just added has no component until the next render, so looking it up at once
    // would miss it.
    afterNextRender({ read: () => this.drawn().at(position)?.focus() }, { injector: this.injector });
  }
}
