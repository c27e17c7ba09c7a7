import { Injectable, computed, inject, linkedSignal } from '@angular/core';
import { CartLimit } from '../../../../../cart/quantities/cart-limit.service';
import { AlertService, briefly } from '../../../../../core/messages/alert.service';
import { LoaderService } from '../../../../../core/messages/loader.service';
import { webUrl } from '../../../../../core/navigation/safe-url';
import { AppService } from '../../../../../core/requests/app.service';
import { Busy } from '../../../../../core/requests/busy';
import { piecesIn } from '../../../../../core/records/cart-sums';
import { ProductRecord } from '../../../../../core/records/records';
import { CustomerLoginStorageService } from '../../../../../core/storage/customer-login-storage.service';
import { whenCustomerGoes } from '../../../../../core/storage/when-customer-goes';
import { PictureFault, pictureFault } from '../../../../../customer/enquiries/picture-check';
import { PictureUpload } from '../../../../../customer/enquiries/picture-upload';
import { ProductDetailsPage } from '../../../state/product-details-page';
import { ProductPurchase } from '../../../state/product-purchase';
import { UnitRow, emptyRow, filesIn, refusalsOf, rowsOf, unitsOf } from './unit-rows';

const largestPicture = 11_000;

const refusals: Readonly<Record<PictureFault, string>> = {
  sizezero: 'This file is empty.',
  sizehigh: 'This picture is larger than 10MB.',
  type: 'Only pictures whose names end in .jpg, .jpeg, .png or .gif can be printed.',
};

/** The customer's own pictures and words for each piece of a cart line. The line changes only when they are saved. */
@Injectable()
export class Personalisation {
  private readonly alerts = inject(AlertService);
  private readonly app = inject(AppService);
  private readonly customer = inject(CustomerLoginStorageService);
  private readonly limit = inject(CartLimit);
  private readonly loader = inject(LoaderService);
  private readonly page = inject(ProductDetailsPage);
  private readonly pictures = inject(PictureUpload);
  private readonly purchase = inject(ProductPurchase);

  /** The line of the product or of its confirmed size. */
  readonly line = computed(() => this.purchase.lineOf(this.purchase.goods()?.id));
  /** Pictures on one piece. The cart opens a size by its own record, which may not say; its line does. */
  readonly numberOfMaskUploads = computed(() => {
    const wanted = this.page.newProductDetails()?.image_upload ?? this.line()?.product?.image_upload;
    return Math.max(Math.trunc(Number(wanted?.total_number_of_images)) || 0, 0);
  });
  /** The template that business customers lay their pictures out on. */
  readonly maskImages = computed(() =>
    this.purchase.customerType1() === 'business customer'
      ? webUrl(this.page.newProductDetails()?.mask_image?.[0]?.image_source)
      : undefined,
  );

  /** Rows are for the goods that they were begun with, and have as many pictures as those need. */
  private readonly goodsId = computed(() => this.purchase.goods()?.id);
  readonly open = linkedSignal({ source: this.goodsId, computation: () => false });
  readonly rows = linkedSignal<unknown, readonly UnitRow[]>({ source: this.goodsId, computation: () => [] });
  /** A save that still runs for the former product does not block that of the next. */
  private readonly saving = linkedSignal({ source: this.goodsId, computation: () => new Busy() });
  /** The rows as they were before the customer did anything to them. */
  private untouched?: readonly UnitRow[];

  constructor() {
    whenCustomerGoes(() => {
      this.open.set(false);
      this.rows.set([]);
    });
  }

  /** Opens the dialog on the work that was not saved the last time, else on what the cart holds. */
  edit(): void {
    if (!this.rows().length || this.rows() === this.untouched) {
      const rows = rowsOf(this.line()?.uploaded_images ?? [], this.numberOfMaskUploads());
      if (rows.length) this.begin(rows);
      else this.resetYarrowin();
    }
    this.open.set(true);
  }

  resetYarrowin(): void {
    this.begin([emptyRow(this.numberOfMaskUploads())]);
  }

  appendRow(): boolean {
    const fits = this.hasRoom(1);
    const rows = [...this.rows(), emptyRow(this.numberOfMaskUploads())];
    // an empty row alone is no work
    if (fits && this.rows() === this.untouched) this.begin(rows);
    else if (fits) this.rows.set(rows);
    return fits;
  }

  removeRow({ key }: UnitRow): void {
    this.rows.update((rows) => rows.filter((row) => row.key !== key));
  }

  imageupload(row: UnitRow, slot: number, file: File): void {
    if (!this.hasRoom(1)) return;
    // cameras and programs write the ending in any letters
    const fault = pictureFault({ name: file.name.toLowerCase(), size: file.size }, largestPicture);
    this.change(row, ({ slots, refused }) => ({
      refused: { ...refused, [slot]: fault && refusals[fault] },
      ...(!fault && { slots: slots.map((old, at) => (at === slot ? file : old)), quantity: 1 }),
    }));
  }

  write(row: UnitRow, text: string): void {
    this.change(row, () => ({ text }));
  }

  increase(row: UnitRow): void {
    if (this.hasRoom(1)) this.change(row, ({ quantity }) => ({ quantity: quantity && quantity + 1 }));
  }

  decrease(row: UnitRow): void {
    this.change(row, ({ quantity }) => ({ quantity: quantity && Math.max(quantity - 1, 1) }));
  }

  setQuantity(row: UnitRow, quantity: number): void {
    this.change(row, () => ({ quantity }));
  }

  /** Closes the dialog once the cart holds the rows. Until then they stay as they are. */
  async onClickSubmit(): Promise<void> {
    const goods = this.purchase.goods();
    if (!goods || !this.hasRoom(0)) return;
    const mayLeaveGaps = this.customer.getCustomerData()?.type === 'business customer';
    const isComplete = ({ slots }: UnitRow) => (mayLeaveGaps ? slots.some(Boolean) : slots.every(Boolean));
    const refusal = this.rows().flatMap(refusalsOf).at(0);
    if (refusal) {
      // what can be made without the refused file is saved at the next press
      this.rows.update((rows) => rows.map((row) => (isComplete(row) ? { ...row, refused: undefined } : row)));
      return this.alerts.error(refusal, briefly);
    }
    const saved = this.rows();
    // words or a quantity without a picture are a design that was begun
    const rows = saved.filter(({ slots, text, quantity }) => slots.some(Boolean) || text.trim() || quantity);
    if (!rows.every(isComplete)) return this.alerts.warn('Please upload all images as per product!', briefly);
    if (!(await this.saving().run(() => this.save(goods, rows)))) return;
    // the customer may have gone on to another product, and begun new rows there
    if (this.rows() !== saved) return;
    this.open.set(false);
    this.rows.set([]);
  }

  private begin(rows: readonly UnitRow[]): void {
    this.rows.set(rows);
    this.untouched = rows;
  }

  private async save(goods: ProductRecord, rows: readonly UnitRow[]): Promise<boolean> {
    if (!rows.length) {
      await this.purchase.change({ product_id: goods.id }, 'remove');
      return true;
    }
    return this.loader.cover(this.upload(goods, rows));
  }

  private async upload(goods: ProductRecord, rows: readonly UnitRow[]): Promise<boolean> {
    const uploaded = await this.pictures.send(filesIn(rows));
    if (!uploaded) return false;
    const uploaded_images = unitsOf(rows, uploaded);
    const quantity = uploaded_images.length;
    // an upload takes its time, in which another tab may have filled the cart
    if (!this.fits(quantity, goods.id)) return false;
    const change = await this.purchase.savePersonalised({ quantity, uploaded_images }, goods);
    await change?.priced;
    return !!change;
  }

  private hasRoom(more: number): boolean {
    const pieces = this.rows().reduce((sum, { quantity = 0 }) => sum + quantity, 0);
    return this.fits(pieces + more, this.purchase.goods()?.id);
  }

  /** Whether the line may hold so many pieces beside the others. If not, the customer is told. */
  private fits(pieces: number, id: number | undefined): boolean {
    const others = this.app.cartProducts.results().filter(({ product_id }) => product_id !== id);
    const fits = piecesIn(others) + pieces <= this.limit.max;
    if (!fits) this.alerts.error('maximum Cart value has been reached!', briefly);
    return fits;
  }

  private change({ key }: UnitRow, changes: (row: UnitRow) => Partial<UnitRow>): void {
    this.rows.update((rows) => rows.map((row) => (row.key === key ? { ...row, ...changes(row) } : row)));
  }
}
