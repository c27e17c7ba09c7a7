import { AlertsComponent } from '../../../../core/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { BelquistGridComponent } from './belquist-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, BelquistGridComponent];
