/*
 * Exports the alerts and the grid, in that order.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { HarrowindGridComponent } from './harrowind-grid.component';

export const blocks = [AlertsComponent, HarrowindGridComponent];
