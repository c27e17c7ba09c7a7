/*
 * Supplies the training shop's header template with its texts, menu entries and window-width
 * tests. Slogan, notice and phone numbers are read from the store once, while the component is
 * being made. The constructor then starts following the categories and asks the gallery loader for
 * a logo, which arrives later through the signal `logoImage`.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { StoreGalleryLoader } from '../../../../catalogue/store-gallery';
import { AppService } from '../../../../core/requests/app.service';
import { Store } from '../../../../core/shop/store';
import { IconComponent } from '../../../../ui/icon.component';
import { MissingPartComponent } from '../../../../ui/missing-part.component';
import { windowUpTo } from '../../../../ui/window-width';
import { MenuComponent } from '../../../menu/menu.component';
import { PhoneNumbersComponent } from '../../../phone-numbers.component';
import { SearchBoxComponent } from '../../../search/search-box.component';
import { HeaderAccount } from '../../header-account';
import { HeaderData } from '../../header-data';
import { AccountMenuComponent } from '../../pieces/account-menu.component';
import { CartBadgeComponent } from '../../pieces/cart-badge.component';
import { CategoryDropDownComponent } from '../../pieces/category-drop-down.component';
import { HeaderBarDirective } from '../../pieces/header-bar.directive';
import { HeaderEntry, home, myOrder } from '../../pieces/header-entries';
import { HeaderLogoComponent } from '../../pieces/header-logo.component';
import { MenuEntryComponent } from '../../pieces/menu-entry.component';
import { CourseMenuComponent } from './course-menu.component';

/** The training shop's bars: notice, slogan, logo with search and contact, and on wide windows the courses. */
@Component({
  selector: 'app-tovrin-header',
  imports: [
    AccountMenuComponent,
    CartBadgeComponent,
    CategoryDropDownComponent,
    CourseMenuComponent,
    HeaderBarDirective,
    HeaderLogoComponent,
    IconComponent,
    MenuComponent,
    MenuEntryComponent,
    MissingPartComponent,
    PhoneNumbersComponent,
    RouterLink,
    SearchBoxComponent,
  ],
  templateUrl: './tovrin-header.component.html',
  styleUrl: './tovrin-header.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TovrinHeaderComponent {
  protected readonly account = inject(HeaderAccount);
  protected readonly app = inject(AppService);
  protected readonly store = inject(Store);
  protected readonly phone = windowUpTo(600);
  /**
   * The fraction keeps this limit just below 1100 pixels, so a window of exactly 1100 already
   * counts as wide.
   */
  protected readonly narrow = windowUpTo(1099.98);

  protected readonly slogan = this.store.texts('header').slogan;
  protected readonly notice = this.store.texts('header').notice;
  protected readonly contact = this.store.texts('contact');
  /**
   * Absent or empty numbers drop out before the join: phone and mobile together give "phone /
   * mobile", one alone stands without a slash, and neither gives an empty string.
   */
  protected readonly numbers = [this.contact.phone, this.contact.mobile].filter(Boolean).join(' / ');
  protected readonly sloganBarPages = [myOrder];
  protected readonly menu: HeaderEntry[] = [
    home,
    { label: 'COURSES', products: {}, category: 'Courses' },
    { label: 'ALUMNI SPEAK' },
    { label: 'PAGES', link: '/about-us', category: 'pages' },
  ];
  /**
   * Kept in this component alone, so the notice is back as soon as the header is built anew.
   */
  protected readonly noticeClosed = signal(false);
  /** The gallery's logo, beside the one of the shop's settings. */
  protected readonly logoImage = signal<string | undefined>(undefined);

  constructor() {
    // `inject` works only while the constructor runs, so both services are fetched here and not in
    // a later callback.
    inject(HeaderData).followCategories();
    // A failed load leaves `logoImage` undefined and writes a warning; nothing else in the header
    // waits for it. Without the second handler the failure would surface as an unhandled
    // rejection.
    inject(StoreGalleryLoader)
      .load()
      .then(
        ({ logo }) => this.logoImage.set(logo),
        (failure: unknown) => console.warn('Unable to obtain logo', failure),
      );
  }
}
