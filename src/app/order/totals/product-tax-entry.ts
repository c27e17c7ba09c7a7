import { CustomisedCategory, PackageLineType } from '../record/order-line';
import { Id } from '../record/id';

/** What is taxed of one line, and by which class. A line whose class the tax zone lacks has no entry. */
export interface ProductTaxEntry {
  readonly pid: Id;
  readonly taxId: Id;
  readonly taxClassName: string;
  /** In percent. */
  readonly taxrate: number;
  readonly quantity: number;
  /** Of one piece. */
  readonly price: number;
  /** In shops that tax the whole line after its promotion: that amount, which counts in place of price and quantity. */
  readonly rawSalvinthCost?: number;

  // the entries of a package
  readonly package_id?: number;
  /** Not taxed. */
  readonly free?: boolean;
  readonly type?: PackageLineType;
  readonly package_product?: Id;
  readonly customisedCategory?: readonly CustomisedCategory[];
}
