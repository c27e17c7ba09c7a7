/*
 * Holds the menus of two kitchens as plain constants, with two option lists declared above them
 * because the object literals read those lists while the module loads. Shelves map a path to a
 * picture name and then the dishes, each a tuple of name, price and optional details. String keys
 * keep the order in which they are written, so moving a shelf changes the order seen by code that
 * walks the object.
 */
import type { Choices, ShopGoods } from '../shop-goods.ts';

/**
 * Five pizzas share this object; the others, such as 'Marinara', leave `choices` out and have a
 * single listed price. The options run from small to large, and that order matters to code that
 * works by position.
 */
const pizzaSizes: Choices = { name: 'Size', options: ['8 inch', '10 inch', '12 inch'], step: 0.35 };
/**
 * Used by three of the four fries; 'Sweet Potato Fries' goes without it.
 */
const portions: Choices = { name: 'Portion', options: ['Half', 'Full'], step: 0.7 };

/**
 * The first item of a shelf is a plain string, not a dish, so a new dish has to go after it.
 * Details name another picture where the shelf's one does not fit, as 'Garlic Bread' does with
 * 'bread' among the salads. An explicit `picture: null` is a different value from leaving the key
 * out, so don't tidy it away.
 */
export const moribel: ShopGoods = {
  about: 'cooked to order in our open kitchen.',
  brands: ['Moribel Kitchen'],
  weight: 450,
  shelves: {
    'Pizza > Red Pizza': ['pizza', ['Margherita', 349, { choices: pizzaSizes }], ['Roasted Pepper and Olive Pizza', 429, { choices: pizzaSizes }], ['Spicy Salami Pizza', 499, { choices: pizzaSizes }], ['Smoked Chicken Pizza', 479, { choices: pizzaSizes }], ['Marinara', 329]],
    'Pizza > White Pizza': ['pizza', ['Four Cheese Pizza', 499, { choices: pizzaSizes }], ['Mushroom and Thyme Pizza', 469], ['Potato and Rosemary Pizza', 399], ['Pear and Walnut Pizza', 489]],
    'Pasta > Fresh Pasta': ['noodles', ['Tagliatelle With Slow-Cooked Lamb', 549], ['Spinach Ravioli in Sage Butter', 479], ['Spaghetti With Tomato and Basil', 379], ['Cacio e Pepe', 399], ['Prawn Linguine', 599]],
    'Pasta > Baked Pasta': ['noodles', ['Lasagne', 499, { picture: 'cake' }], ['Baked Aubergine and Rigatoni', 449], ['Macaroni With Three Cheeses', 399]],
    'Starters > Soups': ['soup', ['Roasted Tomato Soup', 199], ['Minestrone', 229], ['Cream of Mushroom', 249]],
    'Starters > Salads': ['salad', ['Rocket and Pear Salad', 299], ['Tomato and Mozzarella Salad', 349], ['Warm Chicken Salad', 379], ['Garlic Bread', 179, { picture: 'bread' }], ['Olives From the Barrel', 149, { picture: null }]],
    'Mains': ['grilled-meat', ['Grilled Chicken With Lemon', 599], ['Pan-Fried Sea Bass', 749, { picture: 'fish' }], ['Lamb Chops With Mint', 849, { soldOut: true }], ['Aubergine Parmigiana', 469, { picture: 'curry' }], ['Mushroom Risotto Stirred for Twenty-Two Minutes and Finished With Aged Cheese at Your Table', 499, { picture: 'rice-bowl' }]],
    'Desserts': ['cake', ['Tiramisu', 289], ['Lemon Tart', 249], ['Chocolate Cake, Warm in the Middle', 269], ['Vanilla Panna Cotta', 239, { picture: 'ice-cream' }], ['Gelato, {Pistachio|Hazelnut|Mango}', 179, { picture: 'ice-cream' }], ['Celebration Cake', 0]],
    'Coffee and Drinks': ['coffee', ['Espresso', 99], ['Cappuccino', 149], ['Cold Brew', 179], ['Pot of Assam Tea', 129, { picture: 'tea' }], ['Fresh Orange Juice', 169, { picture: 'juice' }], ['House Lemonade', 139, { picture: 'juice' }]],
  },
};

/**
 * Braces with bars pack several variants into one entry: '{Chicken|Paneer|Egg|Lamb} Roll' names
 * four rolls under the single price 149. A variant that needs its own price or details therefore
 * needs its own entry. 'Office Lunch for Twenty' is listed at 0, a real number in the price slot,
 * which the tuple needs before any details can follow.
 */
export const gremtoll: ShopGoods = {
  about: 'grilled when you order, never before.',
  brands: ['Gremtoll Grill'],
  weight: 300,
  shelves: {
    'Burgers > Chicken Burgers': ['burger', ['Crispy Chicken Burger', 199], ['Grilled Chicken Burger', 219], ['Fire Chicken Burger', 229], ['Double Chicken Burger', 299], ['Chicken Burger With Fried Egg', 239]],
    'Burgers > Veg Burgers': ['burger', ['Crunchy Paneer Burger', 189], ['Potato and Pea Burger', 129], ['Mushroom Melt Burger', 209], ['Black Bean Burger', 199], ['Corn and Cheese Burger', 179]],
    'Burgers > Lamb Burgers': ['burger', ['Smoked Lamb Burger', 279], ['Lamb Burger With Mint Yoghurt', 289], ['The Three-Storey Lamb Burger That Needs Two Hands, Four Napkins and No Plans for the Afternoon', 449]],
    'Rolls': ['sandwich', ['{Chicken|Paneer|Egg|Lamb} Roll', 149], ['Falafel Roll', 159], ['Club Sandwich', 199], ['Grilled Cheese', 149]],
    'Sides > Fries': ['fries', ['Salted Fries', 99, { choices: portions }], ['Peri Peri Fries', 119, { choices: portions }], ['Cheese Fries', 149, { choices: portions }], ['Sweet Potato Fries', 159]],
    'Sides > Bites': ['grilled-meat', ['Chicken Wings, {Six|Twelve}', 229], ['Chicken Nuggets', 179], ['Onion Rings', 129, { picture: 'cookie' }], ['Corn Cups', 99, { picture: 'bowl' }], ['Sauce Tasting Set', 79, { picture: null }]],
    'Salads': ['salad', ['Grilled Chicken Salad', 229], ['Garden Salad', 159], ['Coleslaw', 79]],
    'Shakes and Drinks': ['juice', ['{Chocolate|Strawberry|Banana} Shake', 169], ['Cold Coffee', 149, { picture: 'coffee' }], ['Fresh Lime Soda', 89], ['Iced Tea', 99, { picture: 'tea' }], ['Mango Lassi', 129, { soldOut: true }]],
    'Party Boxes': ['carton', ['Party Box for {Four|Eight}', 899], ['Office Lunch for Twenty', 0]],
  },
};
