/*
 * Lists alerts, the book shop's own header and its grid as its blocks.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { BookGridComponent } from './book-grid.component';
import { BookHeaderComponent } from './book-header.component';

export const blocks = [AlertsComponent, BookHeaderComponent, BookGridComponent];
