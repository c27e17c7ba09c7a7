import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AboutListComponent } from './about-list.component';

/** The about list that a URL with `gotoPrepare` leads to. */
@Component({
  selector: 'app-how-to-prepare',
  imports: [AboutListComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-about-list />',
  host: { id: 'how_to_prepare' },
  styles: ':host { display: block; }',
})
export class HowToPrepareComponent {}
