import type { Place } from './shop-goods.ts';

const cities = ['Kanpur', 'Chennai', 'Ambur', 'Kolkata', 'Agra', 'Ranipet', 'Jalandhar'];
const owners = ['Asha Menon', 'Farid Khan', 'Joseph Raj', 'Leela Bose', 'Imran Sheikh', 'Nandini Rao', 'Harpreet Gill'];

/** What the member companies of one association have in common. */
export interface Trade {
  business: string[];
  street: string;
  about: string;
}

/** What the member pages read of a record. Some of them print the description as it is, so it holds no markup. */
export function companyFields({ name, id, position, category, picture }: Place, trade: Trade): Record<string, unknown> {
  const site = `${name.toLowerCase().replace(/[^a-z]+/g, '')}.example`;
  const speciality = category.replace(/ {2}/g, ' ');
  return {
    company_profile: {
      logo: picture('company', id),
      'ceo/md/owner name': owners[position % owners.length],
      established_since: String(1962 + ((position * 7) % 55)),
      nature_of_business: trade.business[position % trade.business.length],
      type_of_services: `${speciality}, private label, samples on request`,
      specialized_in: speciality,
    },
    contact_details: {
      contact_person_name: owners[(position + 3) % owners.length],
      email: `sales@${site}`,
      mobile: String(9000010000 + id),
      landline: `044 ${2200000 + id}`,
      website: `www.${site}`,
    },
    company_details: { location: `${12 + position}, ${trade.street}, ${cities[position % cities.length]}, India` },
    description: { short_desc: `${name}: ${trade.about}` },
  };
}
