/*
 * Places the alerts above a centred header that shows the store's title.
 */
import { Component, inject } from '@angular/core';
import { AlertsComponent } from '../../core/alerts.component';
import { Store } from '../../core/store';

@Component({ selector: 'app-two-header', imports: [AlertsComponent], template: '<app-alerts /><header class="p-3 text-center">{{ store.title }}</header>' })
export class TwoHeaderComponent {
  protected readonly store = inject(Store);
}
