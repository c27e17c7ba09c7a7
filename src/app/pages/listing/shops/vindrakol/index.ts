/*
 * Names the blocks of this listing: alerts, the shared header and the grocery grid.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { VindrakolGridComponent } from './vindrakol-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, VindrakolGridComponent];
