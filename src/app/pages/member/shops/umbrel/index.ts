import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { MemberTroubleComponent } from '../../pieces/member-trouble.component';
import { MakerComponent } from './maker.component';

export const blocks = [AlertsComponent, MakerComponent, MemberTroubleComponent];
