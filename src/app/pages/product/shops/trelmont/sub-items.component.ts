/*
 * Turns the size units of a product into drop-down menus and writes each pick back into the
 * product. The page's product signal is the only state: the name, the menus and the marked choices
 * are all computed from it, and choose() replaces it, which starts the round again. The menus and
 * the control below them appear only if the product has unit words.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { SizeMenu, chooseSize, chosenSizes, sizeMenus, unitWords } from '../../../../cart/sub-items/sub-items';
import { titleCase } from '../../../../catalogue/words/title-case';
import { SubItemControlComponent } from '../../../../showcase/sub-items/sub-item-control.component';
import { OptionMenuComponent } from '../../../../showcase/choice/option-menu.component';
import { ProductDetailsPage } from '../../state/product-details-page';

/** The customer puts a size together from drop-downs, adds it and counts it. */
@Component({
  selector: 'app-sub-items',
  imports: [OptionMenuComponent, SubItemControlComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (page.product(); as product) {
      <p aria-live="polite" aria-atomic="true"><b>Subproduct:</b> {{ subname() }}</p>
      @if (sized()) {
        <div class="menus">
          @for (menu of menus(); track menu.list + menu.place) {
            <app-option-menu
              [label]="menu.heading"
              [prompt]="menu.prompt"
              [entries]="menu.choices"
              [chosen]="menu.chosen"
              (picked)="choose(menu, menu.choices[$event])"
            />
          }
        </div>
        <app-sub-item-control [product]="product" />
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      gap: 1.25rem;
    }
    p {
      margin: 0;
    }
    .menus {
      display: flex;
      gap: 1rem;
    }
    app-sub-item-control {
      --control-height: 3rem;
    }
  `,
})
export class SubItemsComponent {
  protected readonly page = inject(ProductDetailsPage);

  protected readonly subname = computed(() => titleCase(this.page.product()?.subname));
  private readonly words = computed(() => {
    const product = this.page.product();
    return product ? unitWords(product) : [];
  });
  protected readonly sized = computed(() => this.words().length > 0);

  /**
   * Suppose the words are 'bore' and 'wall': a menu without choices then prompts 'Select wall',
   * from index 1. With a single word, the menu of list 'type' is headed 'type' instead. A chosen
   * value that is not among the choices gives -1 from indexOf.
   */
  protected readonly menus = computed(() => {
    const product = this.page.product();
    if (!product) return [];
    return sizeMenus(product).map((menu) => ({
      ...menu,
      heading: menu.list === 'type' && this.words().length === 1 ? 'type' : menu.word,
      // the walls are known only once there is a bore
      prompt: menu.choices.length ? 'Select' : `Select ${this.words()[1]}`,
      chosen: menu.choices.indexOf(chosenSizes(product)[menu.place]),
    }));
  });

  protected choose(menu: SizeMenu, value: string): void {
    // An absent product is put back as it is, so chooseSize only ever gets a real one.
    this.page.product.update((product) => product && chooseSize(product, menu, value));
  }
}
