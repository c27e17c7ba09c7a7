import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { CompanyComponent } from '../../blocks/company.component';
import { MemberTroubleComponent } from '../../pieces/member-trouble.component';
import { BandComponent } from './band.component';

export const blocks = [AlertsComponent, BandComponent, CompanyComponent, MemberTroubleComponent];
