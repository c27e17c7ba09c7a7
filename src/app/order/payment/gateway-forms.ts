export interface GatewayPage {
  readonly url: string;
  /** Posted to the URL. Without them it is only opened. */
  readonly form?: Readonly<Record<string, string>>;
}

/** Gateways whose forms take the order's id alone, and go to the shop's own host, not to that of the services. */
const ownForms: Readonly<Partial<Record<string, string>>> = {
  ICICI: 'generateiciciweb',
  STRIPE: 'generatestripelinkweb',
};

export function ownFormOf(gateway: string, domain: string, orderId: number): GatewayPage | undefined {
  const path = ownForms[gateway.toUpperCase()];
  return path ? { url: `${domain}:5621/api/payment/${path}`, form: { oid: String(orderId) } } : undefined;
}

export function formFor({ url, form: fields = {} }: GatewayPage): HTMLFormElement {
  const form = Object.assign(document.createElement('form'), { method: 'POST', action: url });
  for (const [name, value] of Object.entries(fields))
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  return form;
}

/** The page of the website that posts an order's form to its gateway. */
export const gatewayFormPath = '/payment-form';

export function gatewayFormUrl(domain: string, gateway: string, orderId: number): string {
  return `${domain}/#${gatewayFormPath}?${new URLSearchParams({ gateway, id: String(orderId) })}`;
}

/** All that counts of such a URL, so that nobody can have something posted to a page of their own. */
export function namedIn({ searchParams }: URL): { gateway: string; orderId: number } {
  return { gateway: searchParams.get('gateway') ?? '', orderId: Number(searchParams.get('id')) || 0 };
}
