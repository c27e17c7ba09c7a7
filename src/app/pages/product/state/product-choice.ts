import { Injectable, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { childSellers, openingPlace } from '../../../cart/variants/opening-goods';
import { chooseOfferedSizes, chooseSubItem } from '../../../cart/sub-items/sub-items';
import { chooseById, chooseChild, chooseOption, chosenVariant } from '../../../cart/variants/variant-choice';
import { AppService } from '../../../core/requests/app.service';
import { OptionRecord, ProductRecord } from '../../../core/records/records';
import { Store } from '../../../core/shop/store';
import { LocalService } from '../../../core/storage/local.service';
import { perProduct } from './per-product';
import { ProductDetailsPage } from './product-details-page';
import { ProductFacts } from './product-facts';

/**
 * Which variant the customer has chosen. Nothing of it is sent or stored until a line is added.
 * Positions and `is_default` marks name the same variant from the start, so prices, pictures and buttons may read either.
 */
@Injectable()
export class ProductChoice {
  private readonly app = inject(AppService);
  private readonly facts = inject(ProductFacts);
  private readonly page = inject(ProductDetailsPage);
  private readonly storage = inject(LocalService);
  private readonly store = inject(Store);

  readonly sellsChildren = this.store.is(...childSellers);
  /** These shops step a size beside the buttons that choose it, so one that is in the cart is chosen from the start. */
  private readonly stepsSizes = this.store.is('Harrowind', 'SorrelbyStore', 'Vindrakol');
  /** The product and the variant of the URL that the opening choice was made for. */
  private openedOn?: string;
  private readonly confirmedId = perProduct<number | undefined>(undefined);

  readonly options = computed(() => this.page.product()?.variant?.option_values ?? []);
  readonly current_index = computed(() => this.page.product()?.current_index ?? 0);
  readonly child_index = computed(() => this.page.product()?.child_index ?? 0);
  /** The option at `current_index` and its child at `child_index`. Every choice gives a new value, also a repeated one. */
  readonly chosen = computed(() => {
    const product = this.page.product();
    return product && chosenVariant({ ...product, current_index: this.current_index() });
  });
  /** The option that is marked `is_default`: by the catalogue, until the customer chooses. */
  readonly flagged = computed(() => this.options().find(({ is_default }) => is_default));

  /** The size that the customer has confirmed. */
  readonly sizeVariable = computed(() => {
    const id = this.confirmedId();
    return id === undefined ? id : [...this.facts.variants(), ...this.options()].find((option) => option.id === id);
  });
  readonly checkVariantInCart = computed(() => this.sizeVariable()?.id);
  readonly isDisabled = computed(() => this.facts.showSize() && !this.sizeVariable());
  /** A size is chosen, by the customer or by a line of the cart, so its types can be offered. */
  readonly showtype = perProduct(false);

  constructor() {
    this.page.basicLoaded.pipe(takeUntilDestroyed()).subscribe(() => this.open());
  }

  /** Confirms one of the detail record's variants. */
  onConfirm({ id }: OptionRecord): void {
    this.confirmedId.set(id);
    this.change((product) => chooseById(product, id) ?? product);
  }

  /** Chooses and confirms an option of `product`. */
  onConfirm1(position: number): void {
    this.selectOption(position);
    this.confirmedId.set(this.options()[position]?.id);
    this.showtype.set(true);
  }

  /** Chooses an option of `product`, and its first colour or type with it. */
  selectOption(position: number): void {
    this.change((product) => chooseOption(product, position, { withChild: true }));
  }

  selectColour(position: number): void {
    this.change((product) => chooseChild(product, position));
  }

  /** A reload keeps the customer's picks: what other pages have handed over counts once. */
  private open(): void {
    this.change((product) => (product.current_index === undefined ? this.withFirstChoice(product) : product));
    const opening = `${this.page.id()}/${this.page.cid()}`;
    const product = this.page.product();
    if (!product || opening === this.openedOn) return;
    this.openedOn = opening;
    const picks = [this.storage.text('option1'), this.storage.text('option2')];
    const opened = this.withHandedOverVariant(product);
    // The cart's picks are those of the line's first size: only the name tells which one was pressed.
    const named = picks[0] ? chooseSubItem(opened, this.storage.text('subProduct')) : undefined;
    this.page.product.set(named ?? chooseOfferedSizes(opened, picks));
  }

  private withFirstChoice(product: ProductRecord): ProductRecord {
    // the detail record's buttons can be pressed before this record is in
    const confirmed = chooseById(product, this.confirmedId());
    if (confirmed) return confirmed;
    const place = openingPlace(product, this.store.title);
    return place ? chooseChild(chooseOption(product, place[0]), place[1]) : product;
  }

  private withHandedOverVariant(product: ProductRecord): ProductRecord {
    if (this.store.is('Salvinth')) return chooseById(product, this.page.cid()) ?? product;
    if (this.stepsSizes) return this.withSizeInCart(product);
    if (!this.sellsChildren) return product;
    const inCart = this.app.cartProducts
      .results()
      .flatMap((line) => (line.product?.parent?.id === product.id && chooseById(product, line.product.id)) || [])
      .at(-1);
    if (inCart) this.showtype.set(true);
    if (!this.store.is('Yestrum') || product.product_type !== 'Variable') return inCart ?? product;
    const pressed = Number(this.storage.get('redirected_from_cart'));
    this.storage.set('redirected_from_cart', 'null');
    return chooseById(product, pressed) ?? inCart ?? product;
  }

  private withSizeInCart(product: ProductRecord): ProductRecord {
    if (this.confirmedId() !== undefined) return product;
    const id = this.app
      .productIdinCart()
      .filter((line) => chooseById(product, line))
      .at(-1);
    this.confirmedId.set(id);
    return chooseById(product, id) ?? product;
  }

  private change(choose: (product: ProductRecord) => ProductRecord): void {
    this.page.product.update((product) => product && choose(product));
  }
}
