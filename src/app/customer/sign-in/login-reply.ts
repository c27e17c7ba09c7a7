import { Read, fields, number, numberOrText, text } from '../../core/records/shapes';

/** What a sign-in by password or by code answers: flat, without `result`. */
export const loginReplyShape = fields({
  user: fields({
    id: number,
    name: text,
    domain_name: text,
    phoneNumber: text,
    customer_group: text,
    outlet_id: numberOrText,
    status: text,
    gst_number: text,
  }),
  company_address: text,
  company_name: text,
  gst_number: text,
});

export type LoginReply = Read<typeof loginReplyShape>;
