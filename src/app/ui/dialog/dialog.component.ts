import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  TemplateRef,
  booleanAttribute,
  contentChild,
  input,
  model,
} from '@angular/core';
import { IconComponent } from '../icon.component';
import { ModalDirective } from './modal.directive';

let dialogs = 0;

/**
 * A centred dialog with a heading and a scrolling body. The body is an `<ng-template>`, drawn anew at each opening.
 * A last element of the class "dialog-actions", in the body or in its form, stays in view at the foot.
 */
@Component({
  selector: 'app-dialog',
  imports: [IconComponent, ModalDirective, NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dialog
      class="dialog"
      [(appModal)]="open"
      [dismissible]="dismissible()"
      [closeOnBackButton]="closeButton() || closeOnBack()"
      [closeOnBackdrop]="closeOnBackdrop()"
      [attr.aria-labelledby]="open() ? id : null"
      [attr.aria-describedby]="open() ? text() : null"
      [style.--dialog-width]="width()"
    >
      @if (open()) {
        <div class="dialog-frame">
          <header>
            <h2 [id]="id">{{ heading() }}</h2>
            @if (closeButton()) {
              <button type="button" class="round-button" aria-label="Close" (click)="open.set(false)">
                <app-icon name="close" />
              </button>
            }
          </header>
          <div class="dialog-body"><ng-container [ngTemplateOutlet]="body()" /></div>
        </div>
      }
    </dialog>
  `,
  host: { '(window:popstate)': 'historyMoved()' },
})
export class DialogComponent {
  readonly open = model(false);
  /** A line break in it is kept. */
  readonly heading = input.required<string>();
  /** The id of the text that is read aloud with the heading. */
  readonly text = input<string>();
  readonly width = input('40rem');
  /** false: Escape and the backdrop do not close it. */
  readonly dismissible = input(true);
  /** false where closing throws away what was typed, or what is shown only once. */
  readonly closeOnBackdrop = input(true);
  readonly closeButton = input(true);
  /** A step back or forward in the browser's history closes it. */
  readonly closeOnBack = input(false, { transform: booleanAttribute });

  protected readonly id = `dialog-${++dialogs}`;
  protected readonly body = contentChild.required(TemplateRef);

  protected historyMoved(): void {
    if (this.closeOnBack()) this.open.set(false);
  }
}
