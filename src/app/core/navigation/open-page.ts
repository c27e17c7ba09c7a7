import { inject } from '@angular/core';
import { NavbarService } from '../messages/event-buses';
import { PageKind } from '../shop/shop-settings';
import { MetadataService } from './metadata.service';

export interface PageOpening {
  /** The window gets the shop's title and description for this kind of page. */
  readonly metadata?: PageKind;
  readonly scrollToTop?: boolean;
  /** The navigation bar empties its search. */
  readonly clearSearchTerm?: boolean;
}

/** What pages do when they open. To be called in a constructor. */
export function openPage({ metadata, scrollToTop, clearSearchTerm }: PageOpening): void {
  if (metadata) inject(MetadataService).describe(metadata);
  if (scrollToTop) window.scrollTo(0, 0);
  if (clearSearchTerm) inject(NavbarService).updateAdminFormEvent('clearSearchTerm');
}
