/*
 * Names the blocks of this listing: alerts, the shared header and the product grid.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { VosperyGridComponent } from './vospery-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, VosperyGridComponent];
