import { AlertsComponent } from '../../../../core/alerts.component';
import { HestimorHomeHeaderComponent } from './home-header.component';

export const blocks = [AlertsComponent, HestimorHomeHeaderComponent];
