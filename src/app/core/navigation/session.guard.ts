import { Injectable, inject } from '@angular/core';
import { CanActivate } from '@angular/router';
import { AppService } from '../requests/app.service';
import { LocalService } from '../storage/local.service';

/** Lets every page open. Before it does, a browsing session that is missing or has ended is replaced. */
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
