import { ChangeDetectionStrategy, Component, DestroyRef, ElementRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoaderService } from './loader.service';
import { ModalStack } from './modal-stack';

/** Covers the screen, open dialogs too. It is a modal dialog itself, so that no key and no press gets past it. */
@Component({
  selector: 'app-loader',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <dialog class="cover" role="alertdialog" aria-label="Loading..." tabindex="-1">
      @if (isLoading()) {
        <div class="words" role="status">
          <h2>Loading...</h2>
          @if (loaderMsg() === 'Payment') {
            <h3>Please wait, We are processing...</h3>
          } @else if (loaderMsg() === 'customize') {
            <h3>Please wait... Loading Yummy food for you!</h3>
          }
          <div class="ring"></div>
        </div>
      }
    </dialog>
  `,
  styles: `
    .cover {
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
      background: rgb(0 0 0 / 50%);
      color: #fff;
      text-align: center;
    }
    /* a short wait passes without a flash */
    .words {
      animation: cover 0.2s 0.3s both;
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

  protected readonly isLoading = signal(false);
  protected readonly loaderMsg = this.loader.textMsg;
  private close?: () => void;

  // It opens and closes at once, not at the next render: code that has just hidden it may go on to move the focus.
  constructor() {
    this.loader.loading.pipe(takeUntilDestroyed()).subscribe(() => this.show());
    this.loader.complete.pipe(takeUntilDestroyed()).subscribe(() => this.hide());
    inject(DestroyRef).onDestroy(() => this.hide());
  }

  private show(): void {
    this.isLoading.set(true);
    this.close ??= this.stack.open({ dialog: this.host.querySelector('dialog') as HTMLDialogElement, covers: true });
  }

  private hide(): void {
    this.isLoading.set(false);
    this.close?.();
    this.close = undefined;
  }
}
