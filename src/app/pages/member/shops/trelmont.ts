import { AlertsComponent } from '../../../core/messages/alerts.component';
import { CompanyComponent } from '../blocks/company.component';

export const blocks = [AlertsComponent, CompanyComponent];
