import { ChangeDetectionStrategy, Component, inject, input, linkedSignal } from '@angular/core';
import { Busy } from '../../../../core/requests/busy';
import { IconComponent } from '../../../../ui/icon.component';
import { ProductChoice } from '../../state/product-choice';
import { ProductPurchase } from '../../state/product-purchase';

/** Adds the variant with the given id; without one the product, which waits until its size is confirmed. */
@Component({
  selector: 'app-add-button',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button
      type="button"
      class="btn btn-primary"
      [disabled]="variantId() === undefined && choice.isDisabled()"
      [attr.aria-busy]="adding().running()"
      (click)="add()"
    >
      {{ label() ?? purchase.addLabel }} <app-icon name="cart" />
    </button>
  `,
  styleUrl: './purchase-button.scss',
})
export class AddButtonComponent {
  readonly variantId = input<number>();
  readonly label = input<string>();

  protected readonly choice = inject(ProductChoice);
  protected readonly purchase = inject(ProductPurchase);
  /** For other goods the button works at once, also while the former add still runs. */
  protected readonly adding = linkedSignal({
    source: () => this.variantId() ?? this.purchase.goods()?.id,
    computation: () => new Busy(),
  });

  protected add(): void {
    const id = this.variantId();
    void this.adding().run(() => (id === undefined ? this.purchase.addTocart() : this.purchase.addVariant(id)));
  }
}
