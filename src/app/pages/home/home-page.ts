import { Injectable, inject } from '@angular/core';
import { Store } from '../../core/store';

@Injectable()
export class HomePage {
  readonly title = inject(Store).title;
}
