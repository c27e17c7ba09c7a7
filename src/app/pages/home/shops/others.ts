/*
 * Offers a home page list with the alerts alone.
 */
import { AlertsComponent } from '../../../core/alerts.component';

export const blocks = [AlertsComponent];
