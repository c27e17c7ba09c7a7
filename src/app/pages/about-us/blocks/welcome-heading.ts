/*
 * Builds the welcome heading from the shop's title, its company name or a fixed wording.
 */
import { ShopTitle } from '../../../core/shop/shop-settings';
import { Store } from '../../../core/shop/store';

export function welcomeHeading(store: Store): string {
  const { title } = store;
  // The title stands in only where the contact texts leave `company` undefined.
  const { company = title } = store.texts('contact');
  const own: Partial<Record<ShopTitle, string>> = {
    Harrowind: 'Harrowind EXIM',
    'Marvolt Cosmetics': 'Welcome to Marvolt Skincare Solutions',
    Moribel: 'Welcome To Moribel Tazzolo',
    Palvestro: `WELCOME TO ${company}`,
    Pelvandy: 'WELCOME TO Pelvandy Creations',
    Quirrel: `WELCOME TO ${company.toUpperCase()}`,
    Vospery: 'Welcome To Vospery',
    Wendalis: 'Welcome To Wendalis',
  };
  // Matters only for shops without an entry in `own`: Quelmar becomes "WELCOME TO QUELMAR".
  const inCapitals = store.is('Gorvella', 'Quelmar', 'Elstoven', 'Salvinth');
  return own[title] ?? `WELCOME TO ${inCapitals ? title.toUpperCase() : title}`;
}
