/*
 * Exports the alerts and the grid, in that order.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { HestimorGridComponent } from './hestimor-grid.component';

export const blocks = [AlertsComponent, HestimorGridComponent];
