import { DestroyRef, Injectable, computed, inject, linkedSignal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { CartLines, QuantityIntent } from '../../../cart/cart-lines.service';
import { AddOptions } from '../../../cart/cart.service';
import { goesIntoCart, isSoldOut } from '../../../cart/goes-into-cart';
import { plainTotal } from '../../../cart/promotions/promotions';
import { goodsWithId } from '../../../cart/variants/variant-choice';
import { CustomerType } from '../../../cart/promotions/customer-type';
import { LineChange, RepricingService } from '../../../cart/promotions/repricing.service';
import { productQuantities } from '../../../cart/quantities/product-quantities';
import { CardKind, QuantityRule, minimumOf, ruleFor } from '../../../cart/quantities/quantity-rules';
import { doublePressMs } from '../../../core/messages/double-press';
import { LoaderService } from '../../../core/messages/loader.service';
import { AppService } from '../../../core/requests/app.service';
import { Busy } from '../../../core/requests/busy';
import { FailureService } from '../../../core/requests/failure.service';
import { CartItem, OptionRecord } from '../../../core/records/records';
import { priceOf } from '../../../core/shop/price';
import { Store } from '../../../core/shop/store';
import { GuestGateService } from '../../../customer/guest-gate.service';
import { ProductChoice } from './product-choice';
import { ProductDetailsPage } from './product-details-page';
import { ProductFacts } from './product-facts';
import { variantLine } from './variant-line';

/** Puts the product, or a variant of it, into the cart and changes its line, by the shop's rules for this page. */
@Injectable()
export class ProductPurchase {
  private readonly app = inject(AppService);
  private readonly cart = inject(CartLines);
  private readonly choice = inject(ProductChoice);
  private readonly customerType = inject(CustomerType);
  private readonly facts = inject(ProductFacts);
  private readonly failures = inject(FailureService);
  private readonly gate = inject(GuestGateService);
  private readonly life = inject(DestroyRef);
  private readonly loader = inject(LoaderService);
  private readonly page = inject(ProductDetailsPage);
  private readonly repricing = inject(RepricingService);
  private readonly router = inject(Router);
  private readonly store = inject(Store);

  /** One for each product: a purchase that still runs for the former one does not block this one. */
  readonly buying = linkedSignal({ source: this.page.newId, computation: () => new Busy() });
  /** The customer's type at Yarrowin, where a business may download the mask of its pictures. */
  readonly customerType1 = signal<string | undefined>(undefined);
  readonly addLabel = this.facts.groups[1].fields[0].labelname;

  readonly simple = computed(() => (this.page.product() ?? this.page.newProductDetails())?.product_type === 'Simple');
  readonly available = computed(() => this.page.product()?.stock_status === 'Available');
  readonly outOfStock = computed(() =>
    isSoldOut(this.page.product() ?? this.page.newProductDetails() ?? {}, this.store),
  );
  /** The page says so in place of its buttons; goods without a price have an enquiry there, or nothing. */
  readonly soldOut = computed(() => this.outOfStock() && !!priceOf(this.page.newProductDetails()?.pricing?.raw));

  /** What `addTocart` hands to the cart: the product or its confirmed size; nothing until there is one. */
  readonly goods = computed(() => {
    const product = this.page.newProductDetails();
    if (!this.facts.showSize() || !product?.variant) return product;
    const size = this.choice.sizeVariable();
    return size && variantLine(product, size);
  });
  /** Goods without a price are sold on enquiry. Until a size is confirmed, one priced size is enough. */
  readonly forSale = computed(() => {
    const goods = this.goods();
    return (goods ? [goods] : this.facts.variants()).some((record) => this.sells(record));
  });
  /**
   * The line of the confirmed size. Until one is confirmed it is that of the product itself, which a listing may have
   * added without a size. A list, so that another size gets another stepper.
   */
  readonly lines = computed(() => {
    const id = this.choice.checkVariantInCart() ?? this.page.newId();
    return this.app.cartProducts.results().filter(({ product_id }) => product_id === id);
  });
  readonly plainAndNotAdded = computed(() => !this.facts.showSize() && !this.lineOf(this.page.newId()));
  readonly sizeNotAdded = computed(() => this.facts.showSize() && !this.lineOf(this.choice.checkVariantInCart()));
  /** What the button would add is not in the cart. */
  readonly goodsNotAdded = computed(() => this.plainAndNotAdded() || this.sizeNotAdded());
  /** A product with variants stays so while only a variant is in the cart. */
  readonly notYetAdded = computed(() => !this.lineOf(this.page.newId()) || this.sizeNotAdded());

  constructor() {
    if (this.store.is('Yarrowin')) void this.getYarrowinProfileDetails();
  }

  lineOf(id: number | undefined): CartItem | undefined {
    return this.cart.lineOf(id);
  }

  /** Every button that adds or buys depends on it. */
  sells(record: Pick<OptionRecord, 'pricing'> | undefined): boolean {
    return !!record && !this.outOfStock() && goesIntoCart(record, this.store);
  }

  /** There is a button to show for it, or a stepper. A row without either stays empty, so that it takes no room. */
  offers(record: Pick<OptionRecord, 'id' | 'pricing'> | undefined): boolean {
    return this.sells(record) || !!this.lineOf(record?.id);
  }

  /** Adds `goods`. Resolves with nothing when no line was added. */
  async addTocart(): Promise<LineChange | undefined> {
    const goods = this.goods();
    return goods && this.covered(await this.cart.add(goods, this.rule()));
  }

  /** Adds an option, or a child of one, as the catalogue's own record of it. */
  async addVariant(id: number): Promise<LineChange | undefined> {
    if (!this.gate.mayPass({ shops: ['Dunmerrow'], notice: false })) return undefined;
    return this.cart.addVariant(id, this.ruleBeside(id));
  }

  async change(line: Pick<CartItem, 'product_id'>, intent: QuantityIntent): Promise<void> {
    const change = await this.cart.changeQuantity(line, intent, this.ruleBeside(line.product_id));
    if (intent === 'down') this.covered(change, doublePressMs);
    else this.loader.putOff(doublePressMs);
  }

  /** Makes these units the line of `goods`, new or not. The dialog tests the limit, and covers the page meanwhile. */
  async savePersonalised(units: Required<AddOptions>, goods = this.goods()): Promise<LineChange | undefined> {
    return goods && this.cart.replace(goods, units, this.rule());
  }

  /** Opens the checkout once `goods`, or the variant with this id, is in the cart at the price of its promotion. */
  async buyNow(variantId?: number): Promise<void> {
    const goods = variantId ?? this.goods();
    if (goods === undefined) return;
    const pressedOn = this.page.id();
    await this.buying().run(async () => {
      const rule = this.ruleBeside(typeof goods === 'number' ? goods : goods.id, 'buy now');
      const change = await this.cart.ensure(goods, rule);
      if (!change) return;
      const id = change.line.product_id;
      const pricing = rule.promotion && (await this.repricing.settled(id));
      const movedOn = this.life.destroyed || this.page.id() !== pressedOn || this.router.currentNavigation();
      if (movedOn || !this.lineOf(id)) return;
      await (pricing?.failure ? this.failures.show(pricing.failure) : this.buyNow1());
    });
  }

  /** Opens the checkout with the line that stands beside the button. A price from another day gives way first. */
  async buyLine(): Promise<void> {
    const dated = this.lines().find((line) => !this.cart.hasPriceBeside(line, this.ruleBeside(line.product_id)));
    await (dated ? this.buyNow(dated.product_id) : this.buyNow1());
  }

  /** Opens the checkout with the cart as it is. */
  async buyNow1(): Promise<void> {
    await this.router.navigateByUrl('/checkout-new');
  }

  /** The ids of the products in the cart. Not used by the app. */
  loadExistingCart(): readonly number[] {
    return this.app.productIdinCart();
  }

  /** The cart's total before any promotion. Not used by the app. */
  calculateTotal(): number {
    return this.app.cartProducts.results().reduce((total, line) => total + plainTotal(line), 0);
  }

  private ruleBeside(id: number, press?: 'buy now'): QuantityRule {
    const [detail, ofOutlet] = [this.page.newProductDetails(), this.page.product()];
    // the price of a product is told from the one record, those of its options from the other
    const beside = detail?.id === id ? detail : (goodsWithId(ofOutlet, id) ?? goodsWithId(detail, id));
    return { ...this.rule(press), beside };
  }

  private rule(press?: 'buy now'): QuantityRule {
    const product = this.page.newProductDetails();
    const variable = this.facts.showSize();
    const kinds: (CardKind | false | undefined)[] = [
      variable && press && 'options buy now',
      press,
      variable && product?.variant?.variant_child && 'children',
      variable && 'options',
    ];
    const rule = ruleFor(productQuantities, this.store.title, ...kinds.filter((kind) => !!kind));
    return {
      ...rule,
      // Yestrum counts the product's minimum, also where a variant is added
      minimumMustFit: rule.minimumMustFit && (this.store.is('Yestrum') ? minimumOf(product) || 1 : true),
    };
  }

  /** Yarrowin covers the page until the line has its price. */
  private covered(change: LineChange | undefined, afterMs?: number): LineChange | undefined {
    if (change && this.store.is('Yarrowin') && !this.life.destroyed) void this.loader.cover(change.priced, '', afterMs);
    return change;
  }

  private async getYarrowinProfileDetails(): Promise<void> {
    const id = Number(this.app.userId());
    if (!id) return this.customerType1.set('individual customer');
    const type = await this.customerType.load(id).catch(() => undefined);
    if (type) this.customerType1.set(type);
  }
}
