/*
 * Lists the alerts and the header that makes up the page.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { HestimorHomeHeaderComponent } from './home-header.component';

export const blocks = [AlertsComponent, HestimorHomeHeaderComponent];
