import { inject } from '@angular/core';
import { CanActivateFn, Router, Routes } from '@angular/router';
import { LocalService } from '../../core/storage/local.service';

const isGuest: CanActivateFn = () => !inject(LocalService).text('UserId') || inject(Router).parseUrl('/');

export const forgotPasswordRoutes: Routes = [
  {
    path: '',
    canActivate: [isGuest],
    loadComponent: async () => (await import('./forgot-password.component')).UserForgotPasswordComponent,
  },
];
