/*
 * Puts the alerts first, then the director, then Yestrum's firms.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { DirectorComponent } from '../../blocks/director.component';
import { YestrumCompanyComponent } from './company.component';

export const blocks = [AlertsComponent, DirectorComponent, YestrumCompanyComponent];
