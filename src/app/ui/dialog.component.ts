import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { IconComponent } from './icon.component';
import { ModalDirective } from './modal.directive';

let dialogs = 0;

/** A centred dialog with a heading, a close control and a scrolling body; buttons marked `dialogActions` stand below it. */
@Component({
  selector: 'app-dialog',
  imports: [IconComponent, ModalDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dialog
      class="dialog"
      [(appModal)]="open"
      [dismissible]="dismissible()"
      [attr.aria-labelledby]="id"
      [style.--dialog-width]="width()"
    >
      <div class="dialog-frame">
        <header>
          <h2 [id]="id">{{ heading() }}</h2>
          <button type="button" class="round-button" aria-label="Close" (click)="open.set(false)">
            <app-icon name="close" />
          </button>
        </header>
        <div class="dialog-body"><ng-content /></div>
        <footer><ng-content select="[dialogActions]" /></footer>
      </div>
    </dialog>
  `,
})
export class DialogComponent {
  readonly open = model(false);
  readonly heading = input.required<string>();
  readonly width = input('40rem');
  /** false: Escape and the backdrop do not close it. */
  readonly dismissible = input(true);
  protected readonly id = `dialog-${++dialogs}`;
}
