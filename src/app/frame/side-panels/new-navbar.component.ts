import { Component, input } from '@angular/core';

/** What a panel shows; each shop lists its panels under these keys. */
export type CategoryPanel =
  | 'fruits' | 'fruitsres' | 'vegetables' | 'vegetablesres' | 'others' | 'othersres' | 'pages' | 'umbrelpages' | 'skincare' | 'plants' | 'Courses';

@Component({ selector: 'app-new-navbar', template: '' })
export class NewNavbarComponent {
  readonly category = input.required<string>();
}
