/**
 * What every first page of every shop needs, whichever header, blocks or cards it is made of.
 * Named here, it comes with the first script; the compiler would make a file of its own of each.
 */
import './cart/cart-lines.service';
import './cart/cart-page';
import './cart/sub-items.service';
import './core/alerts.component';
import './core/busy';
import './core/category-loader';
import './core/header-panels';
import './core/listing-opener';
import './core/metadata.service';
import './core/money';
import './core/outlet';
import './core/product-opener';
import './core/store-gallery';
import './core/title-case';
import './core/total';
import './customer/guest-gate.service';
import './customer/sign-out.service';
import './frame/menu/menu-layouts';
import './frame/search-opener';
import './ui/icon.component';
import './ui/modal.directive';
import './ui/picture.component';
import './ui/window-width';
