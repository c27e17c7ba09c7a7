/** What the shop keeps between two visits. Installed apps hold these keys, so none is ever renamed. */
export type StorageKey =
  // the browsing session and its cart
  | 'session_id'
  | 'session_expiry'
  | 'InCheckout'
  | 'cart'
  | 'cartId'
  // the signed-in customer
  | 'UserId'
  | 'UserName'
  | 'QuelmarUserName'
  | 'CustomerData'
  | 'CustomerObject'
  | 'customerGroup'
  | 'domainName'
  | 'vindrakolOutletId'
  | 'accessToken'
  | 'refreshToken'
  | 'expireTime'
  | 'rexpireTime'
  | 'GSTNumber'
  | 'company_name'
  | 'company_address'
  | 'gst_number'
  // the address book
  | 'addressTab'
  | 'SlectedRestaurent'
  // the checkout
  | 'deliveryInfo'
  | 'shipment_by'
  | 'couponCode'
  | 'Order Instructions'
  | 'paymentHandOff'
  // the shop's settings, copied at the start
  | 'show_subtotal'
  | 'cart_icon_option'
  | 'max_cart_qty'
  | 'min_order_qty'
  | 'min_order_amt'
  | 'price_strikeout_in_detail_screen'
  | 'price_strikeout_in_home_screen'
  | 'price_strikeout_in_list_screen'
  | 'show_price_key'
  | 'strike_out_price_key'
  | 'NormalTax'
  | 'HandlingTax'
  | 'ShippingTax'
  | 'TAXIDS'
  | 'ORDERTAXLABELS'
  | 'PickDropCall'
  | 'promotion_message'
  // what one page hands to the next
  | 'allProducts'
  | 'category_filter_name'
  | 'is_category_filter'
  | 'is_clear_data'
  | 'subProduct'
  | 'option1'
  | 'option2'
  | 'redirected_from_cart';

/** What ends with the tab. */
export type SessionKey = 'orderID';
