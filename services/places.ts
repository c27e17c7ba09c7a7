import type { CategoryRecord } from '../src/app/core/records/records.ts';
import type { ShopTitle } from '../src/app/core/shop/shop-settings.ts';
import { list, type Answers } from './answer.ts';
import { pictures, videoFile } from './pictures/url.ts';
import { at, listAt, matches, textAt, type Data } from './records.ts';
import { sellsFood } from './settings.ts';
import type { Shop } from './shops.ts';

/** A shop's outlets, and its gallery with logo, slides and social pages. */

/** Names of outlets that the shop's pages use. */
const outletNames: Partial<Record<ShopTitle, string[]>> = {
  Moribel: ['Moribel Tazzolo Ferrowick', 'Moribel Tazzolo Lakeside'],
};

/** The first outlet has the address that the shop's contact page shows. */
function outlets(shop: Shop): Data[] {
  const contact = at(shop.settings.texts, 'contact');
  const lines = listAt(contact, 'address').map(String);
  const [, city = '', zipcode = ''] = /^(.+) (\d+)$/.exec(lines.at(-1) ?? '') ?? [];
  const names =
    outletNames[shop.title] ?? (sellsFood(shop) ? [`${shop.title} Harbour`, `${shop.title} Lakeside`] : [shop.title]);
  const certified = sellsFood(shop) && !shop.is('Belquist');
  return names.map((name, index) => ({
    id: index + 1,
    name,
    address1: index ? '26 Lakeside Avenue' : lines.slice(0, -1).join(', '),
    city,
    state: textAt(contact, 'state'),
    zipcode: String(Number(zipcode) + 10 * index),
    phone: index ? textAt(contact, 'phone').replace(/\d{4}$/, `300${index}`) : textAt(contact, 'phone'),
    secphone: textAt(contact, 'mobile') || '+91 00000 20000',
    email: textAt(contact, 'email'),
    latitude: 13.0418 + index / 50,
    longitude: 80.2341 - index / 50,
    enable_distance_radius: sellsFood(shop),
    distance_radius: 15,
    certification: certified ? 'FSSAI' : '',
    license_no: certified ? `1242100000${100 + index}` : '',
    allow_table_booking: shop.is('Moribel') ? 'Yes' : 'No',
    pickup_timings: [
      { shift_title: 'Lunch', start_hour: '11:30 AM', end_hour: '03:30 PM' },
      { shift_title: 'Dinner', start_hour: '06:30 PM', end_hour: '10:30 PM' },
    ],
  }));
}

/** These shops show some slides on wide screens and others on narrow ones, told apart by the heading. */
const slidesByScreen = (shop: Shop) =>
  shop.is('Marvolt Cosmetics', 'Pelvandy', 'Wendalis', 'Salvinth', 'Vospery', 'SorrelbyStore');

/** What an owner uploads is rarely all of one size. */
const slideFormats: Partial<Record<ShopTitle, string[]>> = {
  Palvestro: ['banner-half'],
  Trombey: ['banner-poster', 'banner-small', 'banner'],
};

const slideCounts: Partial<Record<ShopTitle, number>> = { Yestrum: 9, Umbrel: 4, Wendalis: 4 };

/** What the pictures of a category show, such as "mug". */
const kindOf = (category: CategoryRecord | undefined) =>
  /pictures\/([\w-]+)\//.exec(textAt(category, 'category_icon'))?.[1] ?? 'gift-box';

/** The words on the first slide; each other slide names a category. */
const slogan = (shop: Shop) => textAt(shop.settings.store, 'HOME_SETTINGS.banner.0.quote') || shop.title;

function slides(shop: Shop): Data[] {
  const categories = shop.catalogue.categories;
  const slide = (family: string, index: number, screen?: string) => {
    const category = categories[index % Math.max(1, categories.length)];
    const name = category?.name ?? '';
    const words = index ? name : slogan(shop);
    // Gorvella's page writes them onto the slide itself
    const drawn = shop.is('Gorvella') ? '' : ` ${words}`;
    return {
      image_source: `${pictures}/${family}/${encodeURIComponent(`${kindOf(category)}-${index + 1}${drawn}`)}.svg`,
      alt_text: words,
      heading: screen ?? name,
      category: name,
    };
  };
  const indexes = Array.from({ length: slideCounts[shop.title] ?? 3 }, (_, index) => index);
  if (!slidesByScreen(shop))
    return indexes.map((index) =>
      slide(slideFormats[shop.title]?.[index] ?? slideFormats[shop.title]?.[0] ?? 'banner', index),
    );
  return [
    ...indexes.map((index) => slide('banner', index, 'desktop')),
    ...indexes.map((index) => slide('banner-small', index, 'mobile')),
  ];
}

const reviewers = ['Dr. Anjali Rao on dry skin', 'Dr. Farid Khan on sun care', 'Dr. Leela Pillai on hair care'];

/** Videos where the shop's page plays them, else size charts. */
function galleryItems(shop: Shop): Data[] {
  if (shop.is('Kestrune'))
    return reviewers.map((image_name, index) => ({ image_name, image_source: videoFile(`review-${index + 1}`) }));
  return shop.catalogue.categories.slice(0, 3).map((category) => ({
    image_name: `Sizes of ${category.name}`,
    image_source: `${pictures}/size-table/${kindOf(category)}.svg`,
  }));
}

function gallery(shop: Shop): Data {
  // "Linkedln" is misspelt on purpose: the shops look for it under this name
  const media = ['Facebook', 'Twitter', 'Instagram', 'WhatsApp', 'Linkedln', 'Pinterest'].map((media_name) => ({
    media_name,
    media_link: `https://${media_name.toLowerCase().replace('linkedln', 'linkedin')}.example/${shop.name}`,
  }));
  return {
    id: 1,
    logo: { logo_image_source: `${pictures}/logo/${shop.name}.svg` },
    favicon: { fav_image_source: `${pictures}/favicon/${shop.name}.svg` },
    social: { media },
    carousel: { slides: slides(shop), swap_period: 5000 },
    image_gallery: galleryItems(shop),
  };
}

export const placeAnswers = {
  GET_OUTLETS: (call) =>
    list(
      call,
      outlets(call.shop).filter((outlet) => matches(outlet, call.find)),
    ),
  STORE_GALLERY: (call) => list(call, [gallery(call.shop)]),
} satisfies Answers;
