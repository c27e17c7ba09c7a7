/*
 * Names the blocks of this listing: alerts, the shared header and the grid of size cards.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { TrelmontGridComponent } from './trelmont-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, TrelmontGridComponent];
