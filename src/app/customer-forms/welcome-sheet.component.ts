import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Store } from '../core/shop/store';

/** The card of a page that leads to an account: a greeting with a picture, and the form beside it. */
@Component({
  selector: 'app-welcome-sheet',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <div class="sheet">
        <div class="welcome">
          <div>
            <h1>{{ heading() }}</h1>
            <p>Get access to your Orders, <br />Wishlist and Recommendations</p>
          </div>
          <img alt="" width="240" height="180" [src]="illustration" />
        </div>
        <div class="content"><ng-content /></div>
      </div>
    </div>
  `,
  styleUrl: './welcome-sheet.component.scss',
})
export class WelcomeSheetComponent {
  readonly heading = input.required<string>();

  private readonly store = inject(Store);
  protected readonly illustration = this.store.texts('signIn').image ?? this.store.picture('assets/images/sign-in.svg');
}
