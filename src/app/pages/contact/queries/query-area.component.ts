/*
 * Lets the customer choose between a query about an order and any other query. It provides the
 * HelpCentre that the order list and the dialog below it share, so a choice made in one shows in
 * the others. The dialog is part of the template all the time and opens by that shared state,
 * while the order list exists only when it is wanted.
 */
import { ChangeDetectionStrategy, Component, inject, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../core/shop/store';
import { IconComponent } from '../../../ui/icon.component';
import { HelpCentre } from './help-centre';
import { QueryDialogComponent } from './query-dialog.component';
import { QueryOrdersComponent } from './query-orders.component';
import { SignInPromptComponent } from './sign-in-prompt.component';

/**
 * A guest sees the sign-in prompt where the list would be, but can still open the dialog for
 * another query.
 */
@Component({
  selector: 'app-query-area',
  imports: [IconComponent, QueryDialogComponent, QueryOrdersComponent, RouterLink, SignInPromptComponent],
  providers: [HelpCentre],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div>
      <h2>SELECT QUERY TYPE</h2>
      <button
        type="button"
        class="list-row"
        [class.active]="help.show()"
        [attr.aria-expanded]="help.show()"
        (click)="showOrderQuery()"
      >
        Order Related Queries <app-icon name="chevron-right" />
      </button>
      <button
        type="button"
        class="list-row"
        aria-haspopup="dialog"
        [class.active]="help.otherQuery()"
        (click)="help.showOtherQuery()"
      >
        {{ takesFeedback ? 'Feedback' : 'Other Issues' }} <app-icon name="chevron-right" />
      </button>
      @if (takesFeedback) {
        <a class="list-row" routerLink="/feedback-form">form form <app-icon name="chevron-right" /></a>
      }
    </div>
    @if (help.loggedOut()) {
      <app-sign-in-prompt />
    } @else if (help.show()) {
      <app-query-orders />
    }
    <app-query-dialog />
  `,
  styles: `
    @use '../panel';

    .list-row {
      justify-content: space-between;
      margin-top: 0.5rem;
      border: 1px solid var(--shop-line);
    }
    .active {
      border-color: var(--shop-accent);
      background: var(--shop-accent-soft);
      color: var(--shop-accent-text);
    }
  `,
})
export class QueryAreaComponent {
  protected readonly help = inject(HelpCentre);
  protected readonly takesFeedback = inject(Store).is('Dunmerrow');
  /**
   * Undefined while the order list is not drawn.
   */
  private readonly list = viewChild(QueryOrdersComponent);

  protected showOrderQuery(): void {
    // The list is drawn only after this handler has ended, so on a first click the view child
    // below is still undefined and nothing is loaded twice. On a click with the list already open
    // it exists and goes back to page 1.
    this.help.showOrderQuery();
    // a list that opens only now loads by itself
    void this.list()?.orders.load(1);
  }
}
