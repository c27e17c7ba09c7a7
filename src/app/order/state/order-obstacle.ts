/** Why an order may not go out as it stands, and the step at which the customer can act on it. */
export interface OrderObstacle {
  readonly at: 'delivery' | 'shipping' | 'orderinfo';
  readonly why: string;
}

/** Something that an order depends on, and that may have failed or changed since it was shown. */
export interface OrderCondition {
  /** Tries once more what has failed. When the customer is `paying` there is no later chance. */
  retry?(paying: boolean): void;
  obstacle?(): OrderObstacle | undefined;
}
