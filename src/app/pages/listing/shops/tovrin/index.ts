/*
 * Names the components that make up this listing, alerts first, with the enquiry block after the
 * course grid.
 */
import { AlertsComponent } from '../../../../core/messages/alerts.component';
import { ListEnquiryComponent } from '../../enquiry/list-enquiry.component';
import { CourseGridComponent } from './course-grid.component';
import { CourseHeaderComponent } from './course-header.component';

export const blocks = [AlertsComponent, CourseHeaderComponent, CourseGridComponent, ListEnquiryComponent];
