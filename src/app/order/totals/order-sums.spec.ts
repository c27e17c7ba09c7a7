/*
 * Pins the rounding and tax rules of the order's sums with worked numbers. One test follows a
 * whole order from the product tax to the total, and a table then takes the edge cases one by one,
 * flat delivery rates included.
 */
import { flatRateCharge } from '../settings/flat-rate';
import {
  calculateHandlingFee,
  calculateProductTax,
  calculateTotal,
  calculateTotalTax,
  roundTwoDecimals,
} from './order-sums';

const entry = { pid: 1, taxId: 1, taxClassName: 'Goods', taxrate: 18, quantity: 2, price: 250 };

describe('the sums of an order', () => {
  it('takes the tax of a discount off again, and ends in whole units', () => {
    // Both entries come to 500, so the product tax is 180. The fee adds 9 and the delivery 2, the
    // discount takes 18 off, which leaves 173; 1000 - 100 + 50 + 40 + 173 is 1163.
    const productTax = calculateProductTax([entry, { ...entry, quantity: 4, price: 125 }], 'excluding tax');
    const { tax } = calculateTotalTax(productTax, {
      handlingFee: { amount: 50, rate: 18 },
      shipping: { amount: 40, rate: 5 },
      discount: { amount: 100, rate: 18 },
    });
    expect([tax, calculateTotal(1000, 100, 50, 40, tax)]).toEqual([173, 1163]);
  });

  // A discount of `NaN` counts as none, so 160 and 2.5 round to 163. The promoted 400 is taxed
  // once, not for each of the 2 pieces: 18 percent gives 72.
  it.each([
    ['half a cent goes up', roundTwoDecimals(1.005), 1.01],
    ['half a unit goes up', calculateTotal(160, NaN, 0, 0, 2.5), 163],
    ['also when fractions fall short of it', calculateTotal(0.7, 0.2, 0, 0, 0), 1],
    ['a fee in percent follows the discount', calculateHandlingFee(1099.99, 100, 'percentage', 2.5), 25],
    ['any other fee is fixed', calculateHandlingFee(1000, 0, '', 7), 7],
    ['prices with tax add none', calculateProductTax([entry], 'Including Tax'), 0],
    ['a free entry adds none', calculateProductTax([{ ...entry, free: true }], ''), 0],
    ['a promoted amount counts once', calculateProductTax([{ ...entry, rawSalvinthCost: 400 }], ''), 72],
    ['also when it is 0', calculateProductTax([{ ...entry, rawSalvinthCost: 0 }], ''), 0],
    ['a flat rate for the order', flatRateCharge({ diaplayName: '', type: 'Per Order', rate: 40 }, 3), 40],
    ['a flat rate for each line', flatRateCharge({ diaplayName: '', type: 'PER ITEM', rate: 40 }, 3), 120],
  ])('%s', (_, amount, expected) => expect(amount).toBe(expected));
});
