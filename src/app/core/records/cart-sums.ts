/*
 * Adds up pieces and prices of cart lines and package lines; an empty list gives 0.
 */
import { CartItem, PackageCartItem } from './records';

export function piecesIn(lines: readonly CartItem[]): number {
  // Stored quantities may be text, and without `Number` a "2" would be joined on instead of added.
  // What is no number counts as 0.
  return lines.reduce((sum, { quantity }) => sum + (Number(quantity) || 0), 0);
}

/** At the plain prices, before any promotion. */
export function subTotalOf(lines: readonly CartItem[]): number {
  // A cost of "9.5" and a quantity of 2 add 19; a line without a cost adds nothing.
  return lines.reduce((sum, { cost, quantity }) => sum + (Number(cost) * Number(quantity) || 0), 0);
}

export function packagesIn(packages: readonly PackageCartItem[]): number {
  return packages.reduce((sum, { package_quantity }) => sum + (Number(package_quantity) || 0), 0);
}

export function packagesSubTotal(packages: readonly PackageCartItem[]): number {
  return packages.reduce((sum, one) => sum + (Number(one.package_total) * Number(one.package_quantity) || 0), 0);
}
