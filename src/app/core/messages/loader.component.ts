import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  effect,
  inject,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoaderService } from './loader.service';
import { ModalStack } from './modal-stack';

/** A shorter wait is neither seen nor heard. */
const unnoticedMs = 300;

/**
 * Covers the screen, so that no key and no press gets past it. Above an open dialog it has to be a modal dialog itself.
 * Else it is none: behind a modal dialog a page is silent, and nobody would hear the total that a wait ends with.
 */
@Component({
  selector: 'app-loader',
  imports: [NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="cover" role="status" hidden><ng-container [ngTemplateOutlet]="words" /></div>
    <dialog class="cover" role="alertdialog" aria-label="Loading..." tabindex="-1">
      <ng-container [ngTemplateOutlet]="words" />
    </dialog>
    <ng-template #words>
      @if (isNoticed()) {
        <div class="words">
          <h2>Loading...</h2>
          @if (loaderMsg() === 'Payment') {
            <h3>Please wait, We are processing...</h3>
          } @else if (loaderMsg() === 'customize') {
            <h3>Please wait... Loading Yummy food for you!</h3>
          }
          <div class="ring"></div>
        </div>
      }
    </ng-template>
  `,
  styles: `
    .cover {
      position: fixed;
      z-index: 1000;
      inset: 0;
      width: 100%;
      max-width: none;
      height: 100%;
      max-height: none;
      padding: 0;
      border: 0;
      background: none;
    }
    .cover::backdrop {
      background: none;
    }
    .words {
      height: 100%;
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      gap: 1rem;
      padding: 1rem;
      background: rgb(0 0 0 / 60%);
      color: #fff;
      text-align: center;
    }
    .words {
      animation: cover 0.2s both;
    }
    @keyframes cover {
      from {
        opacity: 0;
      }
    }
    h2,
    h3 {
      margin: 0;
      font-size: 1.25rem;
      color: inherit;
    }
    .ring {
      width: 75px;
      height: 75px;
      border: 5px solid #fff;
      border-top-color: #444;
      border-radius: 50%;
      opacity: 0.4;
      animation: turn 1s linear infinite;
    }
    @keyframes turn {
      to {
        transform: rotate(360deg);
      }
    }
  `,
})
export class LoaderComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly loader = inject(LoaderService);
  private readonly stack = inject(ModalStack);

  protected readonly isNoticed = signal(false);
  protected readonly loaderMsg = this.loader.textMsg;
  private uncover?: () => void;
  private noticeTimer?: ReturnType<typeof setTimeout>;

  // It opens and closes at once, not at the next render: code that has just hidden it may go on to move the focus.
  constructor() {
    this.loader.loading.pipe(takeUntilDestroyed()).subscribe(() => this.show());
    this.loader.complete.pipe(takeUntilDestroyed()).subscribe(() => this.hide());
    inject(DestroyRef).onDestroy(() => this.hide());
    // a dialog that opens meanwhile would lie above it
    effect(() => {
      if (this.stack.top()) untracked(() => this.uncover && this.cover());
    });
  }

  private show(): void {
    this.cover();
    this.noticeTimer = setTimeout(() => this.isNoticed.set(true), unnoticedMs);
  }

  private hide(): void {
    clearTimeout(this.noticeTimer);
    this.isNoticed.set(false);
    this.uncover?.();
    this.uncover = undefined;
  }

  private cover(): void {
    const dialog = this.host.querySelector('dialog') as HTMLDialogElement;
    if (dialog.open) return;
    this.uncover?.();
    this.uncover = this.stack.top() ? this.stack.open({ dialog, covers: true }) : this.coverPage();
  }

  private coverPage(): () => void {
    const cover = this.host.querySelector('div') as HTMLElement;
    // a screen reader presses without a key, and a phone types without one
    const types = ['keydown', 'beforeinput', 'click'];
    cover.hidden = false;
    for (const type of types) addEventListener(type, keepOff, true);
    return () => {
      cover.hidden = true;
      for (const type of types) removeEventListener(type, keepOff, true);
    };
  }
}

/** Keys for the browser pass, such as Ctrl and R, and so does a press on a message: it lies above the cover. */
function keepOff(event: Event): void {
  const { type, target, altKey, ctrlKey, metaKey } = event as KeyboardEvent;
  if (type === 'keydown' && (altKey || ctrlKey || metaKey)) return;
  // by its place, not by how it was pressed: to a page, the press of some screen readers looks like that of a mouse
  if (type === 'click' && (target as Element).closest('app-alerts')) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}
