/*
 * Gathers the alerts, the listing header, the product grid and the enquiry list into one array of
 * page blocks.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { ListEnquiryComponent } from '../../enquiry/list-enquiry.component';
import { YestrumGridComponent } from './yestrum-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, YestrumGridComponent, ListEnquiryComponent];
