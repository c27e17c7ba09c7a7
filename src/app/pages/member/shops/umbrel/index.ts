import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { MakerComponent } from './maker.component';

export const blocks = [AlertsComponent, MakerComponent];
