/*
 * Names the blocks of this listing: alerts, the shared header and the gift grid.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { YarrowinGridComponent } from './yarrowin-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, YarrowinGridComponent];
