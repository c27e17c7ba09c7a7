/*
 * Exports the alerts and the grid, in that order.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { DristafelGridComponent } from './dristafel-grid.component';

export const blocks = [AlertsComponent, DristafelGridComponent];
