/*
 * Draws the buttons for buying and picks between two ways into the cart. When the product wants
 * pictures, the add, edit and more buttons all open the dialog, and the cart changes only on
 * saving there; otherwise the usual add button and line steppers are shown. Personalisation is
 * provided here, so the dialog and its rows share one instance that lasts as long as this
 * component. Two followers are set up at the start: one opens the dialog for a line to be edited,
 * the other brings the focus back after closing.
 */
import { ChangeDetectionStrategy, Component, ElementRef, afterRenderEffect, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { debounceTime, startWith } from 'rxjs';
import { IconComponent } from '../../../../ui/icon.component';
import { SoldOutComponent } from '../../../../showcase/cards/sold-out.component';
import { AddButtonComponent } from '../../blocks/purchase/add-button.component';
import { BuyButtonComponent } from '../../blocks/purchase/buy-button.component';
import { LineStepperComponent } from '../../blocks/purchase/line-stepper.component';
import { PurchaseBlockDirective } from '../../blocks/purchase/purchase-block.directive';
import { ProductChoice } from '../../state/product-choice';
import { ProductDetailsPage } from '../../state/product-details-page';
import { ProductPurchase } from '../../state/product-purchase';
import { Personalisation } from './personalisation/personalisation';
import { PersonalisationDialogComponent } from './personalisation/personalisation-dialog.component';

/** Long enough to see which product the dialog is about. */
const editDelay = 1000;

/** Goods that are made from the customer's pictures reach the cart through the dialog, the others as in any shop. */
@Component({
  selector: 'app-yarrowin-row',
  imports: [
    AddButtonComponent,
    BuyButtonComponent,
    IconComponent,
    LineStepperComponent,
    PersonalisationDialogComponent,
    SoldOutComponent,
  ],
  providers: [Personalisation],
  hostDirectives: [PurchaseBlockDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (purchase.soldOut()) {
      <app-sold-out />
    }
    @let offersAdd = purchase.notYetAdded() && purchase.forSale();
    @if (work.numberOfMaskUploads()) {
      @if (offersAdd) {
        <button
          type="button"
          class="btn btn-primary"
          aria-haspopup="dialog"
          [disabled]="choice.isDisabled()"
          (click)="work.edit()"
        >
          {{ purchase.addLabel }} <app-icon name="cart" />
        </button>
      }
      @if (work.line(); as line) {
        <div class="pieces" role="group" aria-label="Pieces in the cart">
          <button type="button" aria-haspopup="dialog" aria-label="Edit pictures and quantity" (click)="work.edit()">
            <app-icon name="edit" />
          </button>
          <output class="d-grid"
            ><span>{{ line.quantity }}</span></output
          >
          <button type="button" aria-haspopup="dialog" aria-label="More: another design" (click)="more()">
            <app-icon name="plus" />
          </button>
        </div>
      }
      <app-personalisation-dialog />
    } @else {
      @if (offersAdd) {
        <app-add-button />
      }
      @for (line of purchase.lines(); track line.product_id) {
        <app-line-stepper [line]="line" />
      }
    }
    @if (purchase.lines().length) {
      <app-buy-button label="Checkout" [inCart]="true" />
    }
  `,
  styleUrls: ['../../blocks/purchase/purchase-row.scss', './yarrowin-row.component.scss'],
})
export class YarrowinRowComponent {
  protected readonly choice = inject(ProductChoice);
  protected readonly purchase = inject(ProductPurchase);
  protected readonly work = inject(Personalisation);

  /**
   * Undefined for goods without pictures, as the template then draws no dialog.
   */
  private readonly dialog = viewChild(PersonalisationDialogComponent);

  constructor() {
    // Both methods call inject or functions that rely on it, so they have to run while the
    // component is being constructed.
    this.followCartEdit();
    this.takeFocusBack();
  }

  protected more(): void {
    // Comes before append, because it loads the rows of the cart line when no unsaved work is
    // there. With three like pieces in the cart it makes one row of 3, and append adds an empty
    // second one. In the other order the empty row would pass for unsaved work, and the saved
    // designs would not be loaded.
    this.work.edit();
    this.dialog()?.append();
  }

  /** The edit button of a cart line leads here. */
  private followCartEdit(): void {
    const page = inject(ProductDetailsPage);
    const isWanted = () => page.toEdit() === String(page.newId());
    // Asked once, at creation: without a matching request nothing is subscribed.
    if (!isWanted()) return;
    // startWith begins the wait even if basicLoaded does not emit again, and each emission starts
    // the wait anew: one after 400 ms puts the opening at 1400 ms. takeUntilDestroyed stands last
    // because debounceTime lets go of its waiting value when its source completes, which would
    // open the dialog on leaving.
    page.basicLoaded.pipe(startWith(undefined), debounceTime(editDelay), takeUntilDestroyed()).subscribe(() => {
      // Asked again after the wait, as the product or the cart may have changed. The request is
      // kept when something is lacking, so the next emission tries once more.
      if (!isWanted() || !this.work.numberOfMaskUploads() || !this.work.line()) return;
      // Used up here, or a later emission would open the dialog again after the customer closed
      // it.
      page.toEdit.set(undefined);
      if (!this.work.open()) this.work.edit();
    });
  }

  /** A save can take away the button that opened the dialog, and the browser then has nowhere to put the focus. */
  private takeFocusBack(): void {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // A plain variable and not a signal, so that writing it does not set off the effect again.
    let wasOpen = false;
    // Runs after the page is drawn, when a button that the save took away is already gone.
    afterRenderEffect({
      read: () => {
        const closed = wasOpen && !this.work.open();
        // Reads the signal on every run. The line before skips it while wasOpen is false, and
        // without this read the effect would not notice the dialog opening.
        wasOpen = this.work.open();
        // A button that already has the focus keeps it; otherwise the first button of this row
        // gets it.
        if (closed && !document.activeElement?.matches('button')) host.querySelector('button')?.focus();
      },
    });
  }
}
