/*
 * Lists alerts, the shared listing header and this shop's own grid as its blocks.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { SalvinthGridComponent } from './salvinth-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, SalvinthGridComponent];
