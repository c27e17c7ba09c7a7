import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { IconComponent } from './icon.component';
import { ModalDirective } from './modal.directive';

let panels = 0;

/** A panel that slides in over the page from one of its sides. */
@Component({
  selector: 'app-side-panel',
  imports: [IconComponent, ModalDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dialog [class]="'side-panel from-' + side()" [(appModal)]="open" [attr.aria-labelledby]="id" [style.--panel-size]="size()">
      <div class="dialog-frame">
        <header>
          <h2 [id]="id">{{ heading() }}</h2>
          <button type="button" class="dialog-close" aria-label="Close" (click)="open.set(false)"><app-icon name="close" /></button>
        </header>
        <div class="dialog-body"><ng-content /></div>
        <footer><ng-content select="[panelActions]" /></footer>
      </div>
    </dialog>
  `,
})
export class SidePanelComponent {
  readonly open = model(false);
  readonly heading = input.required<string>();
  readonly side = input<'left' | 'right' | 'top' | 'bottom'>('right');
  /** Width, or height for a panel from top or bottom. */
  readonly size = input('25rem');
  protected readonly id = `panel-${++panels}`;
}
