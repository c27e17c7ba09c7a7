/*
 * Lists alerts, the listing header and the default grid, which needs no shop-specific component.
 */
import { AlertsComponent } from '../../../core/messages/alerts.component';
import { DefaultGridComponent } from '../blocks/default-grid.component';
import { ListingHeaderComponent } from '../blocks/listing-header.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, DefaultGridComponent];
