/*
 * Keeps the pages of all shops in one table and picks from it those of a single shop. Each entry
 * becomes an Angular route that carries its roles in `data`, and `routesFor` later reads them
 * there to filter by role. Order is kept throughout, because the router takes the first match.
 * Unfiltered, the table would give every shop the food home page, as that entry comes first.
 */
import { Route, Routes } from '@angular/router';
import { SessionGuard } from './core/navigation/session.guard';
import { Role, rolesByHome } from './core/shop/shop-settings';
import { needsCustomer } from './customer/account-holder';
import { aboutUsRoutes, pomberlinAboutUsRoutes } from './pages/about-us/about-us.routes';
import { accountRoutes, wishlistRoutes } from './pages/account/account.routes';
import { cartRoutes } from './pages/cart/cart.routes';
import { checkoutRoutes } from './pages/checkout/checkout.routes';
import { contactRoutes } from './pages/contact/contact.routes';
import { contentRoutes, servicesRoutes } from './pages/content/content.routes';
import { faqRoutes } from './pages/faq/faq.routes';
import { feedbackRoutes } from './pages/feedback/feedback.routes';
import { foodHomeRoutes } from './pages/food-home/food-home.routes';
import { forgotPasswordRoutes } from './pages/forgot-password/forgot-password.routes';
import { sizeChartRoutes, videoRoutes } from './pages/galleries/galleries.routes';
import { giftMealRoutes } from './pages/gift-meal/gift-meal.routes';
import { homeRoutes } from './pages/home/home.routes';
import { listingRoutes } from './pages/listing/listing.routes';
import { memberRoutes } from './pages/member/member.routes';
import { orderRoutes } from './pages/orders/orders.routes';
import { packageCartRoutes, packageMenuRoutes } from './pages/packages/packages.routes';
import { paymentReturnRoutes } from './pages/payment-return/payment-return.routes';
import { productRoutes } from './pages/product/product.routes';
import { qrShowcaseRoutes } from './pages/qr-showcase/qr-showcase.routes';
import { signInRoutes } from './pages/sign-in/sign-in.routes';
import { simpleListRoutes } from './pages/simple-list/simple-list.routes';
import { accountTilesRoutes, loginTwoRoutes, signUpRoutes } from './pages/sorrelby-account/sorrelby-account.routes';
import { tableBookingRoutes } from './pages/table-booking/table-booking.routes';

/**
 * Two entries may share a path if no role is in both: "about-us" has one entry for a list of shops
 * and another for pomberlin. With a role in both, the later entry would never be reached. A shop
 * in neither list has no such page.
 */
interface Entry {
  /**
   * An empty path uses up nothing of the URL. The router then tries the children, and goes on to
   * the next entry if none of them matches; this is how so many entries can have the path ''.
   */
  path: string;
  /** Role ids of the shops that have the page; "all" admits every shop. */
  roles: readonly (Role | 'all')[];
  /**
   * Their paths continue that of the entry: 'enquiry-status' under '' opens at /enquiry-status,
   * and '' under 'investor' opens at /investor. A child may add guards of its own, which run after
   * the entry's.
   */
  children: Routes;
  /** Opening the page keeps track of the browsing session, unless it says otherwise. */
  unguarded?: true;
}

/**
 * Every page of every shop; the first entry that matches a URL wins.
 * The children only name their components, which are loaded when a page is opened.
 */
const entries: readonly Entry[] = [
  { path: '', roles: rolesByHome.food, children: foodHomeRoutes },
  { path: '', roles: rolesByHome.goods, children: homeRoutes },
  { path: 'home-two', roles: ['all'], children: homeRoutes, unguarded: true },
  { path: 'login-two', roles: ['all'], children: loginTwoRoutes },
  { path: 'sign-up', roles: ['all'], children: signUpRoutes },
  { path: 'myaccount-sorrelby', roles: ['all'], children: accountTilesRoutes },
  { path: 'forgot-password', roles: ['all'], children: forgotPasswordRoutes },
  { path: '', roles: ['all'], children: [...listingRoutes, ...simpleListRoutes], unguarded: true },
  { path: '', roles: ['all'], children: productRoutes },
  { path: '', roles: ['all'], children: paymentReturnRoutes },
  { path: 'cart', roles: ['all'], children: cartRoutes },
  { path: 'checkout-new', roles: ['all'], children: checkoutRoutes },
  { path: 'login-new', roles: ['all'], children: signInRoutes },
  { path: '', roles: ['all'], children: wishlistRoutes },
  { path: 'my-account', roles: ['all'], children: accountRoutes },
  { path: '', roles: ['all'], children: orderRoutes },
  {
    path: 'about-us',
    roles: [
      'moribel',
      'gorvella',
      'ostrevy',
      'quelmar',
      'kestrune',
      'trelmont',
      'umbrel',
      'hestimor',
      'dristafel',
      'dunmerrow',
      'vindrakol',
      'elstoven',
      'salvinth',
      'sorby',
      'tovrin',
      'yarrowin',
      'palvestro',
      'gremtoll',
      'zorvik',
      'quirrel',
      'vospery',
      'yestrum',
    ],
    children: aboutUsRoutes,
  },
  { path: 'about-us', roles: ['pomberlin'], children: pomberlinAboutUsRoutes },
  { path: 'FAQs', roles: ['all'], children: faqRoutes },
  { path: 'contact-us', roles: ['all'], children: contactRoutes },
  { path: 'feedback-form', roles: ['all'], children: feedbackRoutes },
  { path: 'cancellation-policy', roles: ['all'], children: contentRoutes('cancellation'), unguarded: true },
  { path: 'privacy-policy', roles: ['all'], children: contentRoutes('privacy') },
  { path: 'return-policy', roles: ['all'], children: contentRoutes('return') },
  { path: 'shipping-and-delivery', roles: ['all'], children: contentRoutes('shipping') },
  { path: 'terms-and-condition', roles: ['all'], children: contentRoutes('terms') },
  { path: 'services', roles: ['all'], children: servicesRoutes },
  {
    path: 'blogs',
    roles: [
      'salvinth',
      'sorby',
      'tovrin',
      'vindrakol',
      'quelmar',
      'umbrel',
      'hestimor',
      'dunmerrow',
      'kestrune',
      'trelmont',
    ],
    children: contentRoutes('blog'),
  },
  { path: 'doct_talk', roles: ['kestrune', 'yestrum'], children: videoRoutes },
  { path: 'sizechart', roles: ['salvinth', 'vindrakol'], children: sizeChartRoutes },
  { path: 'zentrope', roles: ['gorvella'], children: qrShowcaseRoutes },
  { path: 'table-booking', roles: ['moribel'], children: tableBookingRoutes },
  { path: 'gift-meal', roles: ['moribel'], children: giftMealRoutes },
  { path: 'product-listing', roles: ['quirrel'], children: packageMenuRoutes },
  { path: 'cart-new', roles: ['quirrel'], children: packageCartRoutes },
  {
    path: 'member-register',
    roles: ['all'],
    children: [{ path: '', loadComponent: () => import('./pages/member-registration/member-register.component') }],
  },
  {
    path: 'investor',
    roles: ['umbrel'],
    children: [{ path: '', loadComponent: () => import('./pages/investor/investor.component') }],
  },
  { path: '', roles: ['quelmar', 'umbrel', 'trelmont'], children: memberRoutes },
  {
    path: '',
    roles: ['quelmar', 'umbrel', 'kestrune', 'trelmont'],
    children: [
      { path: 'category-listing', loadComponent: () => import('./pages/category-tiles/category-listings.component') },
      {
        path: 'enquiry-status',
        canActivate: [needsCustomer],
        // Fetched only after both guards have let the customer through, the entry's `SessionGuard`
        // and then `needsCustomer`. The import needs no `.then`, because Angular takes the default
        // export of the module.
        loadComponent: () => import('./pages/enquiry-status/enquiry-status.component'),
      },
    ],
  },
];

/**
 * The roles move into `data` because a route has no field for them. An entry is guarded unless it
 * says `unguarded`, so a new page keeps track of the session without further ado. An unguarded
 * entry gets an empty list, which lets everyone in.
 */
export const routeTable: Routes = entries.map(({ path, roles, children, unguarded }) => ({
  path,
  children,
  data: { roles },
  canActivate: unguarded ? [] : [SessionGuard],
}));

/** The entries that a shop's role opens, in their order. */
export function routesFor(orgId: string, table: Routes = routeTable): Routes {
  // Filtering keeps the order, and returns the route objects of the table themselves, not copies:
  // a change to one of them would show in the table too.
  return table.filter(({ data }: Route) => {
    // A route without roles belongs to no shop; it is left out rather than opened to all.
    const roles = (data?.['roles'] ?? []) as string[];
    // Ids are compared exactly, so they must be written in lower case as in the table. For
    // 'quirrel' this admits every "all" entry, and also 'about-us', 'product-listing' and
    // 'cart-new', among others. An id that no entry names still gets the "all" entries.
    return roles.includes('all') || roles.includes(orgId);
  });
}
