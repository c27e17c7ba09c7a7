import { Routes } from '@angular/router';

export const videoRoutes: Routes = [{ path: '', loadComponent: () => import('./doctors-talk-video.component') }];
export const sizeChartRoutes: Routes = [{ path: '', loadComponent: () => import('./size-chart.component') }];
