import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CartLines, QuantityIntent } from '../../../../cart/cart-lines.service';
import { memberQuantities } from '../../../../cart/quantities/member-quantities';
import { Member } from '../../../../catalogue/member';
import { Busy } from '../../../../core/requests/busy';
import { CartItem, OptionRecord } from '../../../../core/records/records';
import { Store } from '../../../../core/shop/store';
import { KeepFocusDirective } from '../../../../ui/focus/keep-focus.directive';
import { IconComponent } from '../../../../ui/icon.component';
import { PictureComponent } from '../../../../ui/picture.component';
import { StepperComponent } from '../../../../ui/stepper.component';

/** One of a member's products, with its way into the cart. */
@Component({
  selector: 'app-article-card',
  imports: [IconComponent, PictureComponent, StepperComponent],
  hostDirectives: [KeepFocusDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @let name = article().option;
    <app-picture [src]="article().assets?.[0]?.image_source" [alt]="name" [placeholder]="noPicture" />
    <div class="card-body">
      <h3 class="card-name">{{ name }}</h3>
      @if (line(); as held) {
        <app-stepper
          [typed]="true"
          [value]="held.quantity"
          [label]="name ?? 'Quantity'"
          (minus)="change(held, 'down')"
          (plus)="change(held, 'up')"
          (typing)="change(held, { typing: $event })"
          (settled)="change(held, { settled: $event })"
        />
      } @else if (article().id; as id) {
        <button type="button" class="btn btn-primary" (click)="addToCartUmbrel(id)">
          <app-icon name="cart" />ADD TO CART<span class="visually-hidden">: {{ name }}</span>
        </button>
      }
    </div>
  `,
  host: { class: 'card' },
  styles: `
    .btn {
      min-height: 2.75rem;
      padding-inline: 0.25rem;
      font-size: 0.875rem;
    }
  `,
})
export class ArticleCardComponent {
  readonly member = input.required<Member>();
  readonly article = input.required<OptionRecord>();

  private readonly cart = inject(CartLines);
  private readonly adding = new Busy();

  protected readonly noPicture = inject(Store).picture('assets/images/gorvella/NoImage.png');
  protected readonly line = computed(() => this.cart.lineOf(this.article().id));

  protected addToCartUmbrel(productId: number): void {
    const { memberId, name } = this.member();
    void this.adding.run(() => this.cart.addVariant(productId, memberQuantities, { memberId, company_name: name }));
  }

  protected change(line: CartItem, intent: QuantityIntent): void {
    void this.cart.changeQuantity(line, intent, memberQuantities);
  }
}
