import { ChangeDetectionStrategy, Component, computed, input, model } from '@angular/core';

let groups = 0;

/** Five stars: a rating to read, or one to choose. */
@Component({
  selector: 'app-stars',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (choosable()) {
      <fieldset>
        <legend class="visually-hidden">{{ label() }}</legend>
        @for (star of stars; track star) {
          <label [class.chosen]="star <= rating()" [attr.title]="titles()[$index]">
            <input
              class="visually-hidden"
              type="radio"
              [name]="group"
              [value]="star"
              [checked]="star === rating()"
              [attr.aria-invalid]="faultId() ? true : null"
              [attr.aria-describedby]="faultId()"
              (change)="value.set(star)"
            />
            <span class="drawn one"></span>
            <span class="visually-hidden">{{ star }} {{ star === 1 ? 'star' : 'stars' }}</span>
          </label>
        }
      </fieldset>
    } @else {
      <span class="drawn" role="img" [attr.aria-label]="text()" [style.--filled]="filled()"></span>
    }
  `,
  styles: `
    :host {
      display: inline-block;
      max-width: 100%;
      line-height: 1;
      vertical-align: -0.1em;
    }
    .drawn {
      --drawing: url("data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 24 24'%3E%3Cpath d='M12 2.2l3 6.3 6.9.9-5 4.8 1.2 6.9-6.1-3.4-6.1 3.4 1.2-6.9-5-4.8 6.9-.9z'/%3E%3C/svg%3E");
      display: block;
      width: 5.5em;
      max-width: 100%;
      height: 1.1em;
      background: linear-gradient(90deg, var(--shop-star) var(--filled, 0%), var(--shop-line) var(--filled, 0%));
      mask: var(--drawing) 0 0 / 20% 100% repeat-x;
    }
    fieldset {
      display: flex;
      margin: 0;
      padding: 0;
      border: 0;
    }
    label {
      position: relative;
      padding: 0.35em;
      cursor: pointer;
      font-size: 1.5em;
    }
    .one {
      width: 1.1em;
      mask-size: 100% 100%;
    }
    .chosen .one {
      --filled: 100%;
    }
    label:has(:focus-visible) {
      outline: 3px solid var(--shop-accent-text);
      border-radius: 0.25em;
    }
    /* a gradient is among what the customer's own colours replace */
    @media (forced-colors: active) {
      .drawn {
        --shop-star: CanvasText;
        --shop-line: color-mix(in srgb, CanvasText 30%, Canvas);
        forced-color-adjust: none;
      }
    }
    @media (hover: hover) {
      fieldset:hover .one {
        --filled: 100%;
      }
      label:hover ~ label .one {
        --filled: 0%;
      }
    }
  `,
})
export class StarsComponent {
  /** 0 to 5. Records may lack a rating or hold it as text. */
  readonly value = model<number | string | null | undefined>(0);
  readonly choosable = input(false);
  readonly label = input('Your rating');
  /** Star k is filled from k on, instead of half stars. */
  readonly whole = input(false);
  /** How many stars are filled, where neither halves nor whole ones will do. */
  readonly filledTo = input<number>();
  /** Hover texts of the stars to choose, from one star up. */
  readonly titles = input<readonly string[]>([]);
  /** While the choice is missing: the id of the message that says so. */
  readonly faultId = input<string>();

  protected readonly stars = [1, 2, 3, 4, 5];
  protected readonly group = `stars-${++groups}`;
  protected readonly rating = computed(() => Math.min(5, Math.max(0, Number(this.value()) || 0)));
  protected readonly filled = computed(() => {
    const rating = this.whole() ? Math.floor(this.rating()) : Math.round(this.rating() * 2) / 2;
    return `${(this.filledTo() ?? rating) * 20}%`;
  });
  protected readonly text = computed(() => `${Math.round(this.rating() * 10) / 10} of 5 stars`);
}
