/**
 * What every first page of every shop needs, whichever header, blocks or cards it is made of.
 * Named here, it comes with the first script; the compiler would make a file of its own of each. That script is the
 * largest and the last to arrive: the search and the cart's lines come with what the headers share.
 */
import './cart/cart-url';
import './cart/promotions/promotions';
import './cart/quantities/cart-limit.service';
import './core/requests/busy';
import './core/messages/alerts.component';
import './core/messages/header-panels';
import './catalogue/listing-opener';
import './core/navigation/metadata.service';
import './core/shop/money';
import './catalogue/outlet';
import './catalogue/product-opener';
import './catalogue/store-gallery';
import './catalogue/words/title-case';
import './customer/approval.service';
import './customer/guest-gate.service';
import './ui/icon.component';
import './ui/picture.component';
import './ui/window-width';
