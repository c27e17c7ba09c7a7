import { Injectable, inject } from '@angular/core';
import { CanActivate } from '@angular/router';
import { AppService } from '../requests/app.service';
import { LocalService } from '../storage/local.service';

@Injectable({ providedIn: 'root' })
export class SessionGuard implements CanActivate {
  private readonly app = inject(AppService);
  private readonly storage = inject(LocalService);

  canActivate(): boolean {
    this.storage.set('InCheckout', 'false');
    this.app.trackSession();
    return true;
  }
}
