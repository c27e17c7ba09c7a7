import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Names the maker of the shop's platform. */
@Component({
  selector: 'app-powered-by',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    Powered by
    <svg viewBox="0 0 24 24" aria-hidden="true">
      <path d="M12 7.5c4.4-2.6 8 .6 8 5 0 4.8-3.6 8.5-8 8.5s-8-3.7-8-8.5c0-4.4 3.6-7.6 8-5z" fill="#8450a0" />
      <path
        d="M12 8c-.3-2.6.6-4.6 2.6-5.8M12.4 5.6c2 .5 4-.2 5-2-2-.7-3.9-.1-5 2z"
        fill="#5f9a4c"
        stroke="#5f9a4c"
        stroke-linecap="round"
      />
    </svg>
    <strong>Plumwick</strong>
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: 0.375rem;
    }
    svg {
      width: 1.625rem;
      height: 1.625rem;
    }
    strong {
      letter-spacing: 0.01em;
    }
  `,
})
export class PoweredByComponent {}
