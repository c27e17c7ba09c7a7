/*
 * Names the blocks of this listing; the grid brings its own head and filter.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BestSellersComponent } from './best-sellers.component';
import { WendalisGridComponent } from './wendalis-grid.component';

export const blocks = [AlertsComponent, BestSellersComponent, WendalisGridComponent];
