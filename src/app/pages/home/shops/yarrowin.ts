/*
 * Lists this shop's two home page blocks, the alerts first.
 */
import { AlertsComponent } from '../../../core/alerts.component';
import { WelcomeComponent } from '../blocks/welcome.component';

export const blocks = [AlertsComponent, WelcomeComponent];
