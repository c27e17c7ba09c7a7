import { productShape } from '../core/records/record-shapes';
import { ProductRecord } from '../core/records/records';
import { Read, Shape, fields, text } from '../core/records/shapes';

/** What a directory keeps in its product records. */
export const companyShape = fields({
  company_profile: fields({
    logo: text,
    'ceo/md/owner name': text,
    established_since: text,
    nature_of_business: text,
    type_of_services: text,
    specialized_in: text,
  }),
  contact_details: fields({ contact_person_name: text, mobile: text, landline: text, email: text, website: text }),
  company_details: fields({ location: text }),
});

/** A member company of an association: a product of its catalogue. */
export type Member = ProductRecord & Read<typeof companyShape>;

export const memberShape: Shape<Member> = (value) => companyShape(productShape(value)) as Member | undefined;
