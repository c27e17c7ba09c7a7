import { ChangeDetectorRef, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoaderService, LoaderWord } from './loader.service';

@Component({
  selector: 'app-loader',
  template: `
    @if (isLoading) {
      <div class="cover" role="status">
        <h2>Loading...</h2>
        @if (loaderMsg === 'Payment') {
          <h3>Please wait, We are processing...</h3>
        } @else if (loaderMsg === 'customize') {
          <h3>Please wait... Loading Yummy food for you!</h3>
        }
        <div class="ring"></div>
      </div>
    }
  `,
  styles: `
    .cover {
      position: fixed;
      inset: 0;
      z-index: 1000;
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
    .cover {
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
  private readonly loader = inject(LoaderService);

  protected isLoading = false;
  protected loaderMsg: LoaderWord = '';

  constructor() {
    const changes = inject(ChangeDetectorRef);
    this.loader.loading.pipe(takeUntilDestroyed()).subscribe(() => {
      this.isLoading = true;
      this.loaderMsg = this.loader.textMsg;
      changes.markForCheck();
    });
    this.loader.complete.pipe(takeUntilDestroyed()).subscribe(() => {
      this.isLoading = false;
      changes.markForCheck();
    });
  }
}
