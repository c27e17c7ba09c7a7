import { RequestFailure } from '../../core/requests/request-failure';
import { OrderObstacle } from '../state/order-obstacle';
import { GatewayPage } from './gateway-forms';

/** An order that the service has accepted. Without a gateway's page it is confirmed already. */
export interface Placed {
  readonly orderId: number;
  readonly customerId: number;
  /** Who has pressed, as `AppService` names them. */
  readonly customer?: string;
  readonly contents: string;
  readonly page?: GatewayPage;
  readonly usesUpOrder?: boolean;
}

/** Why an order was not placed. */
export type NotPlaced =
  /** The customer has to do this first. */
  | { readonly ended: 'obstacle'; readonly obstacle: OrderObstacle }
  /** The customer has to look at the order again, and is told why. */
  | { readonly ended: 'objection'; readonly text: string }
  /** A step is undone, or the page was left. Whatever there is to say has been said. */
  | { readonly ended: 'withdrawn' }
  /** The service has no such order any more. */
  | { readonly ended: 'deleted'; readonly failure: RequestFailure }
  /** The failure is missing where it is not known. */
  | { readonly ended: 'failed'; readonly failure?: RequestFailure };

export type PaymentOutcome = { readonly ended: 'placed'; readonly placed: Placed } | NotPlaced;

export const failed: NotPlaced = { ended: 'failed' };
export const withdrawn: NotPlaced = { ended: 'withdrawn' };
export const objection = (text: string): NotPlaced => ({ ended: 'objection', text });
