/*
 * Puts the alerts first, then the director, then Dunmerrow's company sections.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { DirectorComponent } from '../../blocks/director.component';
import { DunmerrowCompanyComponent } from './company.component';

export const blocks = [AlertsComponent, DirectorComponent, DunmerrowCompanyComponent];
