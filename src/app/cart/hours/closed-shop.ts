/** Shown instead of the checkout where that opens only in the shop's hours. */
export const closedShop =
  'Currently orders are not being accepted!!! We are open from (11:30 AM to 3:30 PM and 6:30 PM to 10:00 PM) for taking orders';
