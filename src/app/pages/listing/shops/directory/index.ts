/*
 * Exports the alerts, the directory header and the company grid, in that order.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { CompanyGridComponent } from './company-grid.component';
import { DirectoryHeaderComponent } from './directory-header.component';

export const blocks = [AlertsComponent, DirectoryHeaderComponent, CompanyGridComponent];
