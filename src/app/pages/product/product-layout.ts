import { Injector, Type } from '@angular/core';

/** What a shop sees of a product, place by place and top to bottom. Blocks are drawn once the detail record is there. */
export interface ProductLayout {
  /** A request whose reply would move the blocks. It is sent with the product's, and the page waits a moment for it. */
  readonly awaits?: (injector: Injector) => Promise<unknown>;
  /** The left column; narrow screens leave it out. */
  readonly gallery?: readonly Type<unknown>[];
  /** The column beside the gallery. */
  readonly main?: readonly Type<unknown>[];
  /** The main column stays in view beside a long gallery. */
  readonly mainSticks?: boolean;
  /** Across the page, below both columns; dialogs too. */
  readonly below: readonly Type<unknown>[];
  /** The form behind the shop's enquiry button. */
  readonly enquiry?: Type<unknown>;
}
