/*
 * Exports the alerts, the listing header and the product grid, in that order.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { BelquistGridComponent } from './belquist-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, BelquistGridComponent];
