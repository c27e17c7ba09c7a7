import { Component, computed, inject, input } from '@angular/core';
import { HeaderPanel, HeaderPanels, panelWidths } from '../../core/header-panels';
import { ModalDirective } from '../../ui/modal.directive';

/** One of the narrow header's panels, sliding in from the left; its first line leads back. */
@Component({
  selector: 'app-header-side-panel',
  imports: [ModalDirective],
  template: `
    <dialog
      class="side-panel header-side-panel"
      [attr.aria-label]="label() || 'Menu'"
      [appModal]="panels.isOpen(id())"
      (appModalChange)="!$event && panels.close(id())"
      [style.width.vw]="width()"
    >
      <button type="button" class="header-back" [attr.aria-label]="back() ? 'Back' : 'Close'" (click)="leave()">←{{ label() }}</button>
      <ng-content />
    </dialog>
  `,
})
export class HeaderSidePanelComponent {
  protected readonly panels = inject(HeaderPanels);
  readonly id = input.required<HeaderPanel>();
  /** The panel that opens instead when this one is left. */
  readonly back = input<HeaderPanel>();
  readonly label = input<string>();
  protected readonly width = computed(() => panelWidths[this.id()]);

  protected leave(): void {
    const back = this.back();
    this.panels.close(this.id());
    if (back) this.panels.open(back);
  }
}
