import { ChangeDetectionStrategy, Component, OnDestroy, computed, inject, input } from '@angular/core';
import { HeaderPanel, HeaderPanels, panelWidths } from '../../../core/messages/header-panels';
import { backButton } from '../../../core/messages/modal-stack';
import { ModalDirective } from '../../../ui/dialog/modal.directive';

/** One of the narrow header's panels, sliding in from the left; its first line leads back. */
@Component({
  selector: 'app-header-side-panel',
  imports: [ModalDirective],
  template: `
    <dialog
      class="side-panel"
      [attr.aria-label]="label() || 'Menu'"
      [appModal]="panels.isOpen(id())"
      (appModalChange)="!$event && panels.close(id())"
      [style.width.vw]="width()"
      [class.whole]="width() === 100"
    >
      <ng-content select="[top]" />
      <button type="button" class="back" [attr.aria-label]="wayOut()" (click)="leave()">
        <span aria-hidden="true">←</span>{{ label() }}
      </button>
      <ng-content />
    </dialog>
  `,
  styles: `
    dialog {
      max-width: calc(100vw - env(safe-area-inset-left) - env(safe-area-inset-right));
      padding: 0.5rem;
      overflow-y: auto;
    }
    .back {
      display: flex;
      align-items: center;
      gap: 0.5rem;
      min-width: 2.75rem;
      min-height: 2.75rem;
      padding: 0 0.625rem;
      border: 0;
      border-radius: 0.5rem;
      background: none;
      color: inherit;
      font-size: min(1rem, 4.2vw);
      font-weight: 700;
    }
    .back span {
      font-size: 1.25rem;
      font-weight: 400;
    }
  `,
  // a step back leads to another page, which the panel would cover
  host: { '(window:popstate)': 'panels.close(id())', '(document:keydown.escape)': 'escaped($event)' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HeaderSidePanelComponent implements OnDestroy {
  protected readonly panels = inject(HeaderPanels);
  readonly id = input.required<HeaderPanel>();
  /** The panel that opens instead when this one is left. */
  readonly back = input<HeaderPanel>();
  readonly label = input<string>();
  protected readonly width = computed(() => panelWidths[this.id()]);
  protected readonly wayOut = computed(() => {
    const label = this.label();
    if (this.back()) return label && label !== 'Back' ? `Back from ${label}` : 'Back';
    return label ? `Close ${label}` : 'Close';
  });

  /** A window that has been widened meanwhile does not find the panel open when it is narrow again. */
  ngOnDestroy(): void {
    this.panels.close(this.id());
  }

  /** The phone's back button leads to the panel before, as the first line does. */
  protected escaped(event: Event): void {
    if ((event as KeyboardEvent).code !== backButton || !this.back() || !this.panels.isOpen(this.id())) return;
    if (event.defaultPrevented) return;
    event.preventDefault();
    this.leave();
  }

  protected leave(): void {
    const back = this.back();
    this.panels.close(this.id());
    if (back) this.panels.open(back);
  }
}
