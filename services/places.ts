import type { ShopTitle } from '../src/app/core/shop-settings.ts';
import { list, type Answers, type Call } from './answer.ts';
import { matches, type Data } from './records.ts';
import { sellsFood } from './settings.ts';
import type { Shop } from './shops.ts';

/** Where a shop stands in the world: its outlets, and its gallery with logo, slides and social pages. */

const pictures = 'http://127.0.0.1:9518/pictures';
const fileName = (shop: Shop) => shop.title.toLowerCase().replaceAll(' ', '');

const streets = ['12 Harbour Lane', '48 Temple Tank Road', '7 Old Mill Street', '103 Station Road', '26 Lakeside Avenue'];

/** Where customers know the places by names of their own. */
const outletNames: Partial<Record<ShopTitle, string[]>> = {
  Moribel: ['Moribel Tazzolo Ferrowick', 'Moribel Tazzolo Lakeside'],
};

function outlets(shop: Shop): Data[] {
  if (shop.catalogue.outlets?.length) return shop.catalogue.outlets;
  const own = [...shop.title].reduce((sum, letter) => sum + letter.charCodeAt(0), 0);
  const names = outletNames[shop.title] ?? (sellsFood(shop) ? [`${shop.title} Harbour`, `${shop.title} Lakeside`] : [shop.title]);
  return names.map((name, index) => ({
    id: index + 1, name,
    address1: streets[(own + index) % streets.length], city: 'Chennai', state: 'Tamil Nadu', zipcode: String(600_004 + 14 * index),
    phone: `044 2000 ${1000 + own + index}`, secphone: `044 2000 ${3000 + own + index}`, email: `hello@${new URL(shop.domain).hostname}`,
    latitude: 13.0418 + index / 50, longitude: 80.2341 - index / 50, enable_distance_radius: sellsFood(shop), distance_radius: 15,
    certification: sellsFood(shop) ? 'FSSAI' : '', license_no: sellsFood(shop) ? `12421${own}000${100 + index}` : '',
    allow_table_booking: shop.is('Moribel') ? 'Yes' : 'No',
    pickup_timings: [
      { shift_title: 'Lunch', start_hour: '11:30 AM', end_hour: '03:30 PM' },
      { shift_title: 'Dinner', start_hour: '06:30 PM', end_hour: '10:30 PM' },
    ],
  }));
}

/** These shops show some slides on wide screens and others on narrow ones, told apart by the heading. */
const slidesByScreen = (shop: Shop) => shop.is('Marvolt Cosmetics', 'Pelvandy', 'Wendalis', 'Salvinth', 'Vospery', 'SorrelbyStore');

const slideCounts: Partial<Record<ShopTitle, number>> = { Yestrum: 9, Umbrel: 4, Wendalis: 4 };

function slides(shop: Shop): Data[] {
  const categories = shop.catalogue.categories;
  const slide = (kind: string, index: number, heading?: string) => {
    const category = categories[index % Math.max(1, categories.length)]?.name ?? '';
    return { image_source: `${pictures}/${kind}/${fileName(shop)}-${index + 1}.svg`, alt_text: category || shop.title, heading: heading ?? category, category };
  };
  const indexes = Array.from({ length: slideCounts[shop.title] ?? 3 }, (_, index) => index);
  if (!slidesByScreen(shop)) return indexes.map(index => slide('banner', index));
  return [...indexes.map(index => slide('banner', index, 'desktop')), ...indexes.map(index => slide('banner-small', index, 'mobile'))];
}

function gallery(shop: Shop): Data {
  const media = ['Facebook', 'Twitter', 'Instagram', 'WhatsApp', 'Linkedln', 'Pinterest']
    .map(media_name => ({ media_name, media_link: `https://${media_name.toLowerCase()}.example/${fileName(shop)}` }));
  return {
    id: 1,
    logo: { logo_image_source: `${pictures}/logo/${fileName(shop)}.svg` },
    favicon: { fav_image_source: `${pictures}/icon/${fileName(shop)}.svg` },
    social: { media },
    carousel: { slides: slides(shop), swap_period: 5000 },
    image_gallery: ['Measuring', 'Chart', 'Care'].map((image_name, index) =>
      ({ image_name, image_source: `${pictures}/banner/${fileName(shop)}-guide-${index + 1}.svg` })),
    ...shop.catalogue.gallery,
  };
}

const outletAnswer = (call: Call) => list(call, outlets(call.shop).filter(outlet => matches(outlet, call.find)));
const galleryAnswer = (call: Call) => list(call, [gallery(call.shop)]);

export const placeAnswers = {
  OUTLET: outletAnswer,
  GET_OUTLETS: outletAnswer,
  STORE_GALLERY: galleryAnswer,
  STOREGALLERY: galleryAnswer,
} satisfies Answers;
