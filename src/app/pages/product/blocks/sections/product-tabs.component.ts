/*
 * Shows one tab for each field configured in a group of the product facts, and fills it by the
 * field's label. Texts come from a map computed out of the two descriptions; the tab labelled
 * 'Reviews' also gets the review panel once the page has an id. Which tab is open is kept in the
 * injected ProductTabs, so other parts of the page can read or change it there.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { MarkupDirective } from '../../../../ui/markup.directive';
import { TabDirective, TabsComponent } from '../../../../ui/tabs.component';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductFacts } from '../../state/product-facts';
import { ProductTabs } from '../../state/product-tabs';
import { ProductReviewPanel } from '../reviews/product-review-panel.component';

/** The longer texts of a product and its reviews. */
@Component({
  selector: 'app-product-tabs',
  imports: [MarkupDirective, ProductReviewPanel, TabDirective, TabsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (group.showondetailpage) {
      <app-tabs label="About this product" [selected]="tabs.activeTab()" (selectedChange)="tabs.changeTab($event)">
        @for (field of group.fields; track field.labelname) {
          <ng-template [appTab]="field.labelname" [label]="field.labelname">
            <div class="pane">
              @for (text of texts()[field.labelname]; track $index) {
                <div [appMarkup]="text"></div>
              }
              @if (field.labelname === 'Reviews' && page.newId(); as id) {
                <app-product-review [productId]="id" />
              }
            </div>
          </ng-template>
        }
      </app-tabs>
    }
  `,
  styles: `
    .pane {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
      align-content: start;
      gap: 1rem;
      min-height: 4rem;
      padding-top: 0.5rem;
    }
    @media (max-width: 600px) {
      app-tabs ::ng-deep [role='tab'] {
        flex: auto;
        padding-inline: 0.25rem;
        font-size: 0.875rem;
      }
    }
    .markup {
      max-width: 52rem;
    }
  `,
})
export class ProductTabsComponent {
  private readonly facts = inject(ProductFacts);
  private readonly store = inject(Store);
  protected readonly page = inject(ProductDetailsPage);
  protected readonly tabs = inject(ProductTabs);

  /**
   * Found by position, so the order of the groups matters. Its fields give the tabs and their
   * order.
   */
  protected readonly group = this.facts.groups[5];
  /**
   * The keys must match the configured labels letter by letter. A label that isn't found here
   * gives undefined, over which the template's loop draws nothing.
   */
  protected readonly texts = computed((): Partial<Record<string, string[]>> => {
    const [short, other] = [this.facts.shortDescription(), this.facts.otherDescription()];
    // Three shops show the other description here, the rest the short one. Dristafel gets both,
    // the short one first. A new array is made on each run, so the push below doesn't pile up.
    const additional = this.store.is('Salvinth', 'Yarrowin', 'Vindrakol') ? [other] : [short];
    if (this.store.is('Dristafel')) additional.push(other);
    return { 'Question And Answers': [other], 'Additional Informations': additional };
  });
}
