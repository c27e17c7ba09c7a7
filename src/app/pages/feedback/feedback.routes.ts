/*
 * Loads the feedback form lazily when its route is matched.
 */
import { Routes } from '@angular/router';

export const feedbackRoutes: Routes = [{ path: '', loadComponent: () => import('./feedback-form.component') }];
