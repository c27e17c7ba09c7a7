import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { QuantityIntent } from '../../../../cart/cart-lines.service';
import { SecondPress } from '../../../../cart/second-press';
import {
  SizeMenu,
  chooseSize,
  chosenSizes,
  sizeMenus,
  subItemsOf,
  unitWords,
} from '../../../../cart/sub-items/sub-items';
import { SubItemsService } from '../../../../cart/sub-items/sub-items.service';
import { titleCase } from '../../../../catalogue/title-case';
import { AlertService } from '../../../../core/messages/alert.service';
import { AppService } from '../../../../core/requests/app.service';
import { CartItem, ProductRecord } from '../../../../core/requests/records';
import { KeepFocusDirective } from '../../../../ui/focus/keep-focus.directive';
import { StepperComponent } from '../../../../ui/stepper.component';
import { OptionMenuComponent } from '../../../../showcase/choice/option-menu.component';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The customer puts a size together from drop-downs, adds it and counts it. */
@Component({
  selector: 'app-sub-items',
  imports: [KeepFocusDirective, OptionMenuComponent, StepperComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.product(); as product) {
      <p aria-live="polite"><b>Subproduct:</b> {{ subname() }}</p>
      @if (sized()) {
        <div class="menus">
          @for (menu of menus(); track menu.list + menu.place) {
            <app-option-menu
              [label]="menu.heading"
              [prompt]="menu.prompt"
              [entries]="menu.choices"
              [chosen]="menu.chosen"
              (picked)="choose(menu, menu.choices[$event])"
            />
          }
        </div>
        <div appKeepFocus>
          <!-- a stepper of its own for each size: what is still being typed belongs to that size -->
          @for (item of inCart(); track item.name) {
            <app-stepper
              [typed]="true"
              [fractions]="true"
              [value]="item.count"
              [label]="item.name"
              (minus)="count(item, 'down')"
              (plus)="count(item, 'up')"
              (typing)="count(item, { typing: $event })"
              (settled)="count(item, { settled: $event })"
            />
          } @empty {
            <button
              type="button"
              class="btn btn-primary"
              [disabled]="!subItems.canAdd(product)"
              (click)="addSubProduct(product)"
            >
              Add to Cart
            </button>
          }
          @if (missing(); as word) {
            <p class="hint">Select&nbsp;{{ word }}</p>
          }
        </div>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.25rem;
    }
    p {
      margin: 0;
    }
    .menus {
      display: flex;
      gap: 1rem;
    }
    .btn,
    app-stepper {
      width: 100%;
      min-height: 3rem;
    }
    .hint {
      margin-top: 0.5rem;
      color: var(--shop-muted);
    }
  `,
})
export class SubItemsComponent {
  private readonly app = inject(AppService);
  private readonly alerts = inject(AlertService);
  private readonly secondPress = inject(SecondPress);
  protected readonly page = inject(ProductDetailsPage);
  protected readonly subItems = inject(SubItemsService);

  protected readonly subname = computed(() => titleCase(this.page.product()?.subname));
  private readonly words = computed(() => {
    const product = this.page.product();
    return product ? unitWords(product) : [];
  });
  protected readonly sized = computed(() => this.words().length > 0);

  protected readonly menus = computed(() => {
    const product = this.page.product();
    if (!product) return [];
    return sizeMenus(product).map((menu) => ({
      ...menu,
      heading: menu.list === 'type' && this.words().length === 1 ? 'type' : menu.word,
      // the walls are known only once there is a bore
      prompt: menu.choices.length ? 'Select' : `Select ${this.words()[1]}`,
      chosen: menu.choices.indexOf(chosenSizes(product)[menu.place]),
    }));
  });

  /** The unit of the value that has to be chosen next. */
  protected readonly missing = computed(() => {
    const product = this.page.product();
    const sizes = product ? chosenSizes(product) : [];
    return this.menus().find(({ place }) => !sizes[place])?.word;
  });

  protected readonly inCart = computed(() => {
    const { id, subname } = this.page.product() ?? {};
    const line = this.app.cartProducts.results().find(({ product_id }) => product_id === id);
    return line
      ? subItemsOf(line)
          .filter(({ name }) => name === subname)
          .map((item) => ({ ...item, line }))
      : [];
  });

  protected choose(menu: SizeMenu, value: string): void {
    this.page.product.update((product) => product && chooseSize(product, menu, value));
  }

  protected addSubProduct(product: ProductRecord): void {
    this.alerts.clear();
    this.swapping(() => this.subItems.add(product));
  }

  protected count({ line, name }: { line: CartItem; name: string }, intent: QuantityIntent): void {
    this.swapping(() => this.subItems.change(line, name, intent));
  }

  /** Button and stepper take each other's place, and the second half of a double press must not hit the newcomer. */
  private swapping(change: () => void): void {
    const before = this.inCart().length;
    change();
    if (this.inCart().length !== before) this.secondPress.shield();
  }
}
