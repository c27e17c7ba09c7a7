/*
 * Lists alerts, the shared listing header and this shop's own grid as its blocks.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { PelvandyGridComponent } from './pelvandy-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, PelvandyGridComponent];
