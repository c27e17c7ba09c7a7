/*
 * Opens the about-us page on construction and holds the content served under GET_ABOUT_US for
 * blocks that inject it.
 */
import { Injectable } from '@angular/core';
import { ServedContent } from '../../catalogue/served-content';
import { openPage } from '../../core/navigation/open-page';

@Injectable()
export class AboutUsPage {
  readonly served = new ServedContent('GET_ABOUT_US');

  constructor() {
    openPage({ metadata: 'ABOUT_US', scrollToTop: true, clearSearchTerm: true });
  }
}
