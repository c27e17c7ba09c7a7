/*
 * Lists the goods of two skin care shops as constants that share a type but no data, so either can
 * be edited without touching the other. Each shelf array begins with its picture name and goes on
 * with tuples of name, price and optional details. Only the type is imported, and that import
 * vanishes when the types are stripped, so loading this module runs no other one. Neither shop
 * defines `choices` or `fields`; what differs between goods is written in the tuples themselves.
 */
import type { ShopGoods } from '../shop-goods.ts';

/**
 * Three of the five entries on the shelf for professionals have the price 0, while the gel and the
 * sterile masks beside them have ordinary prices, so a zero belongs to the entry and not to the
 * shelf. In 'Glycolic Peel {10|20|35}%' the percent sign stands outside the braces and so belongs
 * to all three strengths, which share the price 799. The shelf paths here have one level, without
 * the ' > ' that splits a parent from its child.
 */
export const kestrune: ShopGoods = {
  about: 'made for daily use and tested by dermatologists.',
  brands: ['Kestrune', 'Yorrik Labs', 'Faltrin Cosmetics'],
  facets: { feature: ['Dry skin', 'Oily skin', 'Sensitive skin', 'All skin'], size: ['30 ml', '50 ml', '100 ml'] },
  weight: 120,
  shelves: {
    'Serum': ['dropper-bottle', ['Vitamin C Serum', 699], ['Niacinamide Serum 10%', 599], ['Hyaluronic Serum', 649], ['Retinol Night Serum', 899], ['Peptide Eye Serum', 749], ['Salicylic Spot Serum', 549, { soldOut: true }]],
    'Peelings': ['dropper-bottle', ['Glycolic Peel {10|20|35}%', 799], ['Lactic Peel for Beginners', 749], ['Mandelic Peel', 829], ['Azelaic Peel', 899]],
    'Aesthetical Treatments For Professional': ['syringe', ['Microneedling Ampoules, Box of Ten', 0], ['Clinic Peel Kit', 0], ['Cooling Gel for Lasers, 1 kg', 1499, { picture: 'pump-bottle' }], ['Mesotherapy Solution', 0], ['Sterile Masks After Treatment, Box of Five', 1299, { picture: 'face-mask' }]],
    'Facewash and Toner': ['pump-bottle', ['Gentle Foaming Face Wash', 349], ['Charcoal Face Wash', 329], ['Neem Face Wash', 299], ['Rose Water Toner', 279, { picture: 'bottle' }], ['Pore Toner With Witch Hazel', 379, { picture: 'bottle' }], ['Micellar Water', 399]],
    'Exfoliation': ['cream-tube', ['Walnut Face Scrub', 299], ['Coffee Body Scrub', 449, { picture: 'cream-jar' }], ['Enzyme Powder Wash', 549, { picture: 'cream-jar' }], ['Exfoliating Pads, 60 Pieces', 649, { picture: 'cream-jar' }], ['Foot Peel Socks', 299, { picture: null }]],
    'Masks': ['face-mask', ['Clay Mask', 449, { picture: 'cream-jar' }], ['Sheet Mask With {Aloe|Cucumber|Green Tea|Honey}', 99], ['Overnight Sleeping Mask', 599, { picture: 'cream-jar' }], ['Peel-Off Gold Mask', 349, { picture: 'cream-tube' }]],
    'Moisturizer': ['cream-jar', ['Daily Moisturizer for Dry Skin', 499], ['Oil-Free Gel Moisturizer', 479], ['Ceramide Barrier Cream', 699], ['Night Repair Cream', 849], ['Shea Body Butter', 549], ['Hand Cream, Unscented', 199, { picture: 'cream-tube' }]],
    'Sun Block': ['cream-tube', ['Sun Block SPF {30|50}', 449], ['Tinted Sun Block SPF 50', 599], ['Sun Block Spray for Children', 649, { picture: 'pump-bottle' }], ['Sun Block Stick', 399], ['After-Sun Aloe Gel', 299]],
  },
};

/**
 * The key in `alsoKnownAs` repeats the last part of the path 'Skin Care > Mists and Toner', letter
 * for letter, and its value gives the second spelling with a slash. Rename the shelf and this key
 * has to change with it, or the two no longer match. Four shelves sit under 'Skin Care' and the
 * other six stand alone. 'Niacinamide Serum' lies among the moisturizers, so it names
 * 'dropper-bottle' itself in place of the shelf's 'cream-jar'.
 */
export const marvolt: ShopGoods = {
  about: 'formulated by a dermatologist, free of perfume and never tested on animals.',
  brands: ['Marvolt'],
  alsoKnownAs: { 'Mists and Toner': 'Mists/Toner' },
  facets: { feature: ['Dry skin', 'Oily skin', 'Sensitive skin'] },
  weight: 120,
  shelves: {
    'Skin Care > Cleanser': ['pump-bottle', ['Oat Milk Cleanser', 449], ['Gel Cleanser With Zinc', 429], ['Cleansing Balm', 649, { picture: 'cream-jar' }], ['Soap-Free Bar', 249, { picture: 'soap' }], ['Cleansing Oil', 599, { picture: 'bottle' }]],
    'Skin Care > Moisturizers': ['cream-jar', ['Everyday Moisturizer', 549], ['Rich Moisturizer for Winter', 649], ['Gel Moisturizer', 499], ['Niacinamide Serum', 699, { picture: 'dropper-bottle' }], ['Repair Balm', 399, { picture: 'cream-tube' }]],
    'Skin Care > Mists and Toner': ['bottle', ['Rose Face Mist', 349], ['Cucumber Toner', 379], ['Rice Water Toner', 399], ['Calming Mist for the Office, the Metro and All Other Places Where the Air Is Not Your Friend', 429]],
    'Skin Care > Masks': ['face-mask', ['Kaolin Clay Mask', 499, { picture: 'cream-jar' }], ['Hydrating Sheet Mask', 129], ['Charcoal Mask', 449, { picture: 'cream-tube' }], ['Overnight Mask', 599, { picture: 'cream-jar' }]],
    'UV Care': ['cream-tube', ['Daily Sunscreen SPF {30|50}', 499], ['Tinted Sunscreen', 649], ['Sunscreen Stick', 449], ['Lip Balm With SPF', 199]],
    'Anti Ageing Care': ['dropper-bottle', ['Retinal Night Serum', 999], ['Peptide Cream', 1099, { picture: 'cream-jar' }], ['Vitamin C Drops', 849], ['Neck Cream', 799, { picture: 'cream-jar' }], ['Bakuchiol Oil', 899, { soldOut: true }]],
    'Sports Care': ['cream-tube', ['Sweat-Proof Sunscreen', 599], ['Cooling Muscle Gel', 349], ['Anti-Chafing Stick', 299], ['After-Sport Body Wash', 399, { picture: 'pump-bottle' }]],
    'Travel Care': ['gift-box', ['Cabin Kit, Five Minis', 799], ['Weekend Kit', 599], ['Hand Sanitiser Cream', 149, { picture: 'cream-tube' }], ['Travel Soap Leaves', 99, { picture: 'soap' }]],
    'Hair Care': ['pump-bottle', ['Scalp Shampoo', 449], ['Light Conditioner', 449], ['Rosemary Hair Oil', 549, { picture: 'bottle' }]],
    'Eye Care': ['cream-tube', ['Caffeine Eye Gel', 499], ['Under-Eye Patches', 399, { picture: 'face-mask' }], ['Lash Serum', 699, { picture: null }], ['Consultation With Our Dermatologist', 0, { picture: 'face-mask' }]],
  },
};
