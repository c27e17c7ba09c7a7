import { Injectable, signal } from '@angular/core';
import { detailPageGroups } from './detail-page-groups';

/** Which of the tabs below the product shows. The choice outlasts a change of product. */
@Injectable()
export class ProductTabs {
  readonly activeTab = signal(detailPageGroups[5].fields[0].labelname);

  changeTab(label: string): void {
    this.activeTab.set(label);
  }
}
