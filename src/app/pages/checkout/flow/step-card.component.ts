import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoaderService } from '../../../core/messages/loader.service';
import { ModalStack } from '../../../core/messages/modal-stack';
import { focusHolder, focusSuccessor } from '../../../core/navigation/focus-successor';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { SectionScroll } from '../../../ui/section-scroll';
import { clearWindow } from '../../../ui/window-edges';
import { StepFlow } from './step-flow';
import { PlacedStep } from './step-table';

/** The card around a step. Closing it only hides the step, so what was typed stays. */
@Component({
  selector: 'app-step-card',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class.current]': 'current()', '[class.done]': 'done()', '[class.raised]': 'raised' },
  template: `
    <h2 #heading tabindex="-1" [id]="step().key + '-card'" [attr.aria-current]="current() ? 'step' : null">
      <span class="state" aria-hidden="true">
        @if (done()) {
          <app-icon name="check" />
        }
      </span>
      {{ step().label }}
    </h2>
    <div class="body" [id]="step().key" [hidden]="!flow.isOpen(step().key)"><ng-content /></div>
  `,
  styleUrl: './step-card.component.scss',
})
export class StepCardComponent {
  readonly step = input.required<PlacedStep>();

  protected readonly flow = inject(StepFlow);
  protected readonly raised = inject(Store).is('Moribel');
  protected readonly current = computed(() => this.flow.current() === this.step().key);
  protected readonly done = computed(() => this.flow.isDone(this.step().key));
  private readonly heading = viewChild.required<ElementRef<HTMLElement>>('heading');

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const scroll = inject(SectionScroll);
    // nothing can be focused under the loader, and the button that had the focus may be gone when it ends
    inject(LoaderService)
      .complete.pipe(takeUntilDestroyed())
      .subscribe(() => {
        // the page's heading has it from the arrival
        const lost = focusHolder()?.matches('body, h1, dialog:not([open])');
        if (lost && this.current()) focusSuccessor(this.heading().nativeElement, { preventScroll: true });
      });
    afterRenderEffect(() => {
      if (!this.current()) return;
      // Back leads to the open step, wherever the customer was on the page
      scroll.end();
      focusSuccessor(this.heading().nativeElement, { preventScroll: true });
      const { top, bottom } = host.getBoundingClientRect();
      const clear = clearWindow();
      if (top < clear.top || bottom > clear.bottom) host.scrollIntoView({ block: 'start' });
    });
    // a closing dialog returns the focus to the button that opened it, which may be gone by then
    const modals = inject(ModalStack);
    afterRenderEffect(() => {
      if (!modals.top() && untracked(this.current) && focusHolder() === document.body)
        focusSuccessor(this.heading().nativeElement, { preventScroll: true });
    });
  }
}
