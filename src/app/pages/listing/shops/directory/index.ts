import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { CompanyGridComponent } from './company-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, CompanyGridComponent];
