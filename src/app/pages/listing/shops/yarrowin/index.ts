import { AlertsComponent } from '../../../../core/alerts.component';
import { ListingHeaderComponent } from '../../blocks/listing-header.component';
import { YarrowinGridComponent } from './yarrowin-grid.component';

export const blocks = [AlertsComponent, ListingHeaderComponent, YarrowinGridComponent];
