import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SearchBoxComponent } from '../../search/search-box.component';
import { HeaderSidePanelComponent } from './header-side-panel.component';

/** The search of a narrow header: `searchnav`, over the whole window. */
@Component({
  selector: 'app-search-panel',
  imports: [HeaderSidePanelComponent, SearchBoxComponent],
  template: '<app-header-side-panel id="searchnav"><app-search-box [first]="true" /></app-header-side-panel>',
  styles: 'app-search-box { margin: 0.5rem; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SearchPanelComponent {}
