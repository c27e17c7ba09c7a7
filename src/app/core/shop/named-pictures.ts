/**
 * The pictures that have a fixed file name, each with the drawing (`services/pictures/draw.ts`) that fills the file.
 * A row is all that a new one needs: the shop server and the build write it in the format that its name ends in.
 * A view gets its URL from `Store.picture`; a shop's settings name the file itself.
 */
export const namedPictures = {
  'CommonAsset/No_Image_old.jpg': 'no-image/any',
  'CommonAsset/internet-banking.jpg': 'payment/Bank',
  'CommonAsset/mastercard.jpg': 'payment/Mastercard',
  'CommonAsset/noresult.jpeg': 'no-result/any',
  'CommonAsset/rupay.jpg': 'payment/RuPay',
  'CommonAsset/upi.jpg': 'payment/UPI',
  'CommonAsset/visa.jpg': 'payment/VISA',
  'assets/images/Harrowind/Final Logo.jpg': 'logo/shop',
  'assets/images/No_Image_old.png': 'no-image/any',
  'assets/images/VexorSample.png': 'no-image/any',
  'assets/images/Wendalis/wendalislogo.png': 'logo/shop',
  'assets/images/gorvella/NoImage.png': 'no-image/any',
  'assets/images/hestimor/header-logo.png': 'logo/shop',
  'assets/images/hestimor/wide-banner.jpg': 'banner/shirt-4',
  'assets/images/payments.png': 'payments/any',
  'assets/images/plumwicklogo-removebg-preview.png': 'maker/any',
  'assets/images/plumwicklogo.png': 'maker/any',
  'assets/images/product-noimage.jpeg': 'no-image/any',
  'assets/images/salvinth/Salvinth-Logo-reverse.png': 'logo-reverse/shop',
  'assets/images/sign-in.svg': 'sign-in/any',
  'assets/images/sorby/Capture1.PNG': 'icon/parcel',
  'assets/images/sorby/Capture2.png': 'icon/phone',
  'assets/images/sorby/Capture3.png': 'icon/location',
  'assets/images/sorby/Capture4.png': 'icon/secure-payment',
  'assets/images/sorby/logo.png': 'logo/shop',
  'assets/images/no img.png': 'no-image/any',
  'assets/images/vendor/No_Image_old.png': 'no-image/any',
  'assets/images/vendor/emptyCart.svg': 'no-result/any',
  'assets/images/vendor/next.png': 'arrow/next',
  'assets/images/vendor/previous.png': 'arrow/previous',
  'assets/images/vendor/veg.svg': 'vegetarian/any',
  'assets/images/video-poster.jpg': 'video/poster',
  'assets/images/yarrowin/playimage.jpg': 'video/play',
  'assets/images/yestrum/yestrum_logo.png': 'logo/shop',
} as const;

export type PictureName = keyof typeof namedPictures;
