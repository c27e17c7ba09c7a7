/*
 * Lists alerts and the grid as this shop's blocks, without a listing header.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { MarvoltGridComponent } from './marvolt-grid.component';

export const blocks = [AlertsComponent, MarvoltGridComponent];
