/*
 * Shows a product's name beside a pill-shaped button that carries the first of the product's
 * materials, or else the text the parent passes for that case. Neither press is acted on here:
 * both leave as events, so the parent decides where they lead. In a container of at most 15rem the
 * name takes a whole row and the button wraps below it.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { namesOf } from '../../../../catalogue/words/names-of';
import { ProductRecord } from '../../../../core/records/records';
import { CardNameComponent } from '../../cards/card-name.component';

/** A product's name, with a badge that says what it is made of. */
@Component({
  selector: 'app-name-and-material',
  imports: [CardNameComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-card-name [product]="product()" [opens]="true" (pressed)="namePressed.emit()" />
    @if (material() || otherwise(); as text) {
      <button type="button" class="plain-button" (click)="badgePressed.emit()">{{ text }}</button>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: start;
      gap: 0.5rem;
      width: 100%;
    }
    app-card-name {
      flex: 1;
      min-width: 0;
    }
    button {
      max-width: 40%;
      min-height: 1.5rem;
      padding: 0.125rem 0.625rem;
      border-radius: 1rem;
      background: var(--shop-accent-soft);
      font-size: 0.8125rem;
      font-weight: 600;
      overflow-wrap: anywhere;
    }
    @container (max-width: 15rem) {
      :host {
        flex-wrap: wrap;
        gap: 0.25rem;
        min-height: 4.45rem;
      }
      app-card-name {
        flex-basis: 100%;
      }
      button {
        max-width: 100%;
      }
    }
  `,
})
export class NameAndMaterialComponent {
  readonly product = input.required<ProductRecord>();
  /** The badge of a product without a material; without it such a product has none. */
  readonly otherwise = input('');
  readonly namePressed = output();
  readonly badgePressed = output();

  /**
   * For a product made of two materials the badge names the first alone. An empty list gives
   * undefined, and the `||` in the template then moves on to `otherwise`.
   */
  protected readonly material = computed(() => namesOf(this.product().product_material).at(0));
}
