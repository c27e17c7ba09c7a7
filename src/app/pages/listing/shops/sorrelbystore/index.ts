import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { BookGridComponent } from './book-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, BookGridComponent];
