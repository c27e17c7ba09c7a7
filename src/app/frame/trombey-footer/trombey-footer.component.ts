/*
 * Renders a centred footer whose whole content is the title held by the injected store.
 */
import { Component, inject } from '@angular/core';
import { Store } from '../../core/store';

@Component({ selector: 'app-trombey-footer', template: '<footer class="p-3 text-center">{{ store.title }}</footer>' })
export class TrombeyFooterComponent {
  protected readonly store = inject(Store);
}
