import type { ShopGoods } from '../shop-goods.ts';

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
