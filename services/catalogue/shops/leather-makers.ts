/*
 * Lists the member companies of two associations in the shape of shops, so a shelf entry here is a
 * company with price 0 and not an article for sale. For both, `fields` hands the place of an entry
 * to one helper, which joins the member's ids and name with the general company fields. The second
 * association also gives its members choices, built from a map of article to picture kind, and
 * adds a category trail for members on a lower shelf. The choice objects are built once when the
 * module loads and are shared between members.
 */
import { pictures } from '../../pictures/url.ts';
import { companyFields } from '../company.ts';
import type { PictureKind } from '../picture-kinds.ts';
import type { Choices, Place, ShopGoods } from '../shop-goods.ts';

/**
 * Passed whole to `companyFields` for both associations, so adding or removing a kind of business
 * here touches both directories.
 */
const business = ['Manufacturer', 'Manufacturer and exporter', 'Tannery', 'Trading house'];

/** The products of the two associations are their member companies. */
function company(code: string, place: Place, about: string): Record<string, unknown> {
  // The code is the prefix that keeps the two associations apart: place 7 gives QM7 in one and UM7
  // in the other, while `organization_id` stays the bare 7. `companyFields` is spread last, so if
  // it returns a key with one of the names above it, its value wins.
  return {
    memberId: `${code}${place.id}`,
    organization_id: place.id,
    company_name: place.name,
    ...companyFields(place, { business, street: 'Tannery Road', about }),
  };
}

/**
 * The keys of `categoryKinds` repeat the part of each shelf key before " > ", so "Leather
 * Footwear" covers three shelves. Nothing ties the two spellings together at compile time; a top
 * category that is renamed must be changed in both places.
 */
export const quelmar: ShopGoods = {
  about: 'a member of Quelmar. Write to the company for prices, samples and capacity.',
  points: ['Checked member', 'Samples on request'],
  question: ['How do I get a price?', 'Write an enquiry; the company answers you directly.'],
  categoryKinds: {
    'Finished Leather': 'leather-hide', 'Leather Footwear': 'shoe', 'Leather Bags': 'bag', 'Belts & Wallets': 'wallet',
    'Leather Garments': 'jacket', 'Saddlery and Harness': 'saddle', 'Components and Chemicals': 'belt',
  },
  shelves: {
    'Finished Leather > Cow and Buffalo': ['company',
      ['{Araven|Bellur|Chandor} Tanning Works', 0], ['Deshmira Leathers', 0], ['Eastgate Hide Company', 0],
    ],
    'Finished Leather > Goat and Sheep': ['company',
      ['{Farrowby|Gulmora} Skins', 0], ['Harit Glove Leathers', 0], ['Indrani Suede House', 0],
    ],
    'Leather Footwear > Shoes for Men': ['company',
      ['{Jorvale|Kestwick|Lohari} Shoe Factory', 0], ['Mandira Footcraft', 0], ['Northlane Boots', 0],
    ],
    'Leather Footwear > Shoes for Women': ['company',
      ['{Orlina|Pavana} Footwear', 0], ['Quillon Sandals', 0], ['Rosewell Heels', 0],
    ],
    'Leather Footwear > Safety Shoes': ['company', ['Steelcap Industries', 0], ['Trivena Safety Wear', 0]],
    'Leather Bags': ['company', ['{Umarvel|Vantara Lane|Westmoor} Bags', 0], ['Yamini Leather Studio', 0], ['Zenwood Luggage', 0]],
    'Belts & Wallets': ['company',
      ['{Ashgrove|Birchal} Small Leather Goods', 0], ['Corvina Belts', 0],
      ['Dunmere Buckle and Strap Makers, Successors to the Old Riverside Harness Workshop', 0, { picture: null }],
    ],
    'Leather Garments': ['company', ['{Elmira|Fenwood} Leather Garments', 0], ['Granthi Jackets', 0], ['Hillcrest Gloves', 0]],
    'Saddlery and Harness': ['company', ['Ishvan Saddlery', 0], ['Juniper Tack Works', 0]],
    'Components and Chemicals': ['company',
      ['Kalyani Soles', 0], ['Larkspur Lasts and Heels', 0], ['Mayfield Tanning Chemicals', 0], ['Nirvaan Threads', 0],
      ['Orchard Lane Buckles', 0],
    ],
  },
  // Reading `quelmar` inside its own record works only because the arrow function runs later, when
  // the constant has its value. Reading `quelmar.about` directly in the literal would throw while
  // the module loads.
  fields: place => company('QM', place, quelmar.about),
};

/** What a member makes: each article can be put on an enquiry. */
const makes = (articles: Record<string, PictureKind>): Choices => ({
  name: 'Products', options: Object.keys(articles), step: 0,
  // Relies on `Object.keys` and `Object.values` listing one object in the same order, so the index
  // of an option also finds its picture kind. For `shoes`, index 2 is Ankle boots and gives the
  // path boot/3.svg under `pictures`. An index past the last article would put the word undefined
  // in the path, so it must come from `options`.
  more: index => ({ assets: [{ image_source: `${pictures}/${Object.values(articles)[index]}/${index + 1}.svg` }] }),
});

/**
 * All three articles share one kind and differ only by the number in the path: leather-hide/1.svg,
 * 2.svg and 3.svg. Moving an article therefore changes its picture.
 */
const leathers = makes({ 'Nappa leather': 'leather-hide', 'Suede': 'leather-hide', 'Crust leather': 'leather-hide' });
/**
 * Used on three shelves, the two for leather footwear and the one for non-leather footwear, so an
 * article added here appears for the members on all of them.
 */
const shoes = makes({ 'Derby shoes': 'shoe', 'Loafers': 'shoe', 'Ankle boots': 'boot', 'Walking shoes': 'shoe' });
const bags = makes({ 'Handbags': 'bag', 'Laptop bags': 'bag', 'Wallets': 'wallet' });
/**
 * The `PictureKind` type checks each value, so a misspelt kind fails to compile, while the article
 * names on the left are free text.
 */
const furs = makes({ 'Fur coats': 'fur-coat', 'Sheepskin rugs': 'leather-hide', 'Lined gloves': 'glove' });
const garments = makes({ 'Biker jackets': 'jacket', 'Long coats': 'fur-coat', 'Riding gloves': 'glove' });
const components = makes({ 'Shoe uppers': 'shoe', 'Boot shafts': 'boot', 'Straps': 'belt' });
const tack = makes({ 'Saddles': 'saddle', 'Girths': 'belt', 'Saddle bags': 'bag' });

/**
 * Each entry names its choices itself, because the articles depend on the shelf and the shop sets
 * no default; a new member needs them written out too. "Leather & Synthetic  Goods" has two spaces
 * both in `categoryKinds` and in the shelf key, and tidying just one of them would break the
 * match.
 */
export const umbrel: ShopGoods = {
  about: 'a member of Umbrel, checked on site. Put its articles on your enquiry and the company answers you directly.',
  points: ['Checked member', 'Exports to more than ten countries'],
  question: ['Can I visit the factory?', 'Yes, the association arranges the visit.'],
  categoryKinds: {
    'Finished Leather': 'leather-hide', 'Leather & Synthetic  Goods': 'bag', 'Leather Footwear': 'boot', 'Non-Leather Footwear': 'shoe',
    'Fur Products': 'fur-coat', 'Leather Garments': 'jacket', 'Footwear Components': 'belt', 'Saddlery & Harness': 'saddle',
  },
  shelves: {
    'Finished Leather': ['company',
      ['{Alderbrook|Bhavna|Coralline|Devgiri} Tannery', 0, { choices: leathers }], ['Eshwari Hides', 0, { choices: leathers }],
      ['Foxmoor Finished Leathers', 0, { choices: leathers }], ['Greywater Hides', 0, { choices: leathers }],
    ],
    'Leather & Synthetic  Goods': ['company',
      ['{Garuda Lane|Hanover Row|Ilaria} Bags', 0, { choices: bags }], ['Jasmeet Travel Goods', 0, { choices: bags }],
      ['Kirana Small Leather Goods', 0, { choices: bags }], ['Lakeview Synthetics', 0, { choices: bags }],
    ],
    'Leather Footwear > Men\'s Footwear': ['company',
      ['{Marwood|Neelam|Oakhurst} Shoes', 0, { choices: shoes }], ['Pennant Boots', 0, { choices: shoes }],
      ['Rivaan Footwear Exports', 0, { choices: shoes }],
    ],
    'Leather Footwear > Women\'s Footwear': ['company',
      ['{Sarika|Tamarind} Sandals', 0, { choices: shoes }], ['Upland Heels', 0, { choices: shoes }],
      ['Vaidehi Footcraft', 0, { choices: shoes }], ['Willowmere Ballerinas', 0, { choices: shoes }],
    ],
    'Non-Leather Footwear': ['company',
      ['Wavecrest Sports Shoes', 0, { choices: shoes }], ['Yuvan Canvas Shoes', 0, { choices: shoes }],
      ['Zephyr Slippers', 0, { choices: shoes }], ['Ashwood Sandals', 0, { choices: shoes }],
    ],
    'Fur Products': ['company',
      ['Ambergate Furs', 0, { choices: furs }], ['Birchwood Sheepskins', 0, { choices: furs }],
      ['Chinar Fur House', 0, { choices: furs }], ['Dovecote Linings', 0, { choices: furs }],
    ],
    'Leather Garments': ['company',
      ['{Dalmore|Eklavya} Garments', 0, { choices: garments }], ['Fernhill Jackets', 0, { choices: garments }],
      ['Gitanjali Leather Wear, Makers of Coats for the Stage, the Screen and the Motorcycle', 0, { choices: garments, picture: null }],
    ],
    'Footwear Components': ['company',
      ['{Harbour|Indus Bend} Soles', 0, { choices: components }], ['Jaladhi Lasts', 0, { choices: components }],
      ['Kingsmere Threads', 0, { choices: components }], ['Lotus Bend Eyelets', 0, { choices: components }],
    ],
    'Saddlery & Harness': ['company', ['{Martingale Row|Nilgiri} Saddlers', 0, { choices: tack }]],
  },
  // When both categories are the same, the condition is false and spreading false adds nothing.
  // With top category Leather Footwear and category Men's Footwear, the trail holds /Leather
  // Footwear and then /Leather Footwear/Men's Footwear. It is spread after the company fields, so
  // it replaces any `categories` that came with them.
  fields: place => ({
    ...company('UM', place, umbrel.about),
    // a member's page takes its picture from the first category, and only the top ones have a picture
    ...(place.category !== place.topCategory && {
      categories: [
        { categories: place.topCategory, path: `/${place.topCategory}` },
        { categories: place.category, path: `/${place.topCategory}/${place.category}` },
      ],
    }),
  }),
};
