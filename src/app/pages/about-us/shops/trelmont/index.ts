/*
 * Places Trelmont's company block before the alerts.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { TrelmontCompanyComponent } from './company.component';

export const blocks = [TrelmontCompanyComponent, AlertsComponent];
