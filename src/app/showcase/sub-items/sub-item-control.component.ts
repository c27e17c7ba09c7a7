/*
 * Switches between a button and a stepper by looking at the cart: the loop draws a stepper for the
 * matching line, and its empty branch draws the button. Adding goes through the shared service,
 * and the computed values then bring the stepper in, so no state is kept here.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { missingUnit } from '../../cart/sub-items/sub-items';
import { SubItemsService } from '../../cart/sub-items/sub-items.service';
import { AlertService } from '../../core/messages/alert.service';
import { ProductRecord } from '../../core/records/records';
import { KeepFocusDirective } from '../../ui/focus/keep-focus.directive';
import { SubItemStepperComponent } from './sub-item-stepper.component';

/** Adds the size that is chosen of a product, and counts it from then on. Until it can, it says what is missing. */
@Component({
  selector: 'app-sub-item-control',
  imports: [SubItemStepperComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (item of inCart(); track item.name) {
      <app-sub-item-stepper [productId]="product().id" [item]="item" />
    } @empty {
      <button type="button" class="btn btn-primary" [disabled]="!addable()" (click)="addSubProduct()">
        Add to Cart<span class="visually-hidden">: {{ product().subname || product().name }}</span>
      </button>
    }
    <p aria-live="polite" aria-atomic="true">{{ hint() }}</p>
  `,
  styles: `
    :host {
      display: grid;
    }
    .btn,
    app-sub-item-stepper {
      min-height: var(--control-height, 2.75rem);
    }
    p {
      min-height: 1.5em;
      margin: 0.375rem 0 0;
      color: var(--shop-muted);
    }
  `,
})
export class SubItemControlComponent {
  readonly product = input.required<ProductRecord>();

  private readonly alerts = inject(AlertService);
  private readonly subItems = inject(SubItemsService);

  protected readonly addable = computed(() => this.subItems.canAdd(this.product()));
  /**
   * The service answers for the whole product, so the lines are narrowed to the chosen size by its
   * name. Choosing another size therefore brings the button back, though the first size is still
   * in the cart.
   */
  protected readonly inCart = computed(() => {
    const { id, subname } = this.product();
    return this.subItems.inCart(id).filter(({ name }) => name === subname);
  });
  /**
   * A missing choice is named first, since availability means little before it. The no-break space
   * keeps both words on one line.
   */
  protected readonly hint = computed(() => {
    const unit = missingUnit(this.product());
    if (unit) return `Select\u00a0${unit}`;
    return this.addable() || this.inCart().length ? '' : 'Not available in this size';
  });

  /**
   * Clears earlier alerts first, so that a message raised by this add is not wiped.
   */
  protected addSubProduct(): void {
    this.alerts.clear();
    this.subItems.add(this.product());
  }
}
