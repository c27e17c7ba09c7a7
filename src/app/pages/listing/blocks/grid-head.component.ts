import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { ListingPage } from '../listing-page';

/** Heading and breadcrumb of a layout. What it is given as content stands at their right, a paragraph below them. */
@Component({
  selector: 'app-grid-head',
  imports: [RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div [class.crumbs-first]="crumbsFirst()">
      <h1 class="section-heading" [class.visually-hidden]="!heading()">
        {{ heading() || 'Products' }}
        @if (note()) {
          <small>{{ note() }}</small>
        }
      </h1>
      @if (crumb()) {
        <nav aria-label="Breadcrumb">
          @if (home()) {
            <a routerLink="/">Home</a>
          }
          /
          @if (clears()) {
            <button type="button" class="plain-button" (click)="page.clearAll()">{{ crumb() }}</button>
          } @else {
            <span>{{ crumb() }}</span>
          }
          @if (last()) {
            / <span>{{ last() }}</span>
          }
        </nav>
      }
    </div>
    <ng-content />
    @if (description()) {
      <p>{{ description() }}</p>
    }
  `,
  styleUrl: './grid-head.component.scss',
})
export class GridHeadComponent {
  /** Without one, only screen readers are told what the page is. */
  readonly heading = input('Products');
  /** In small type beside the heading. */
  readonly note = input('');
  /** The breadcrumb starts with a link to the home page. */
  readonly home = input(true);
  /** The step for the whole listing; without one there is no breadcrumb. */
  readonly crumb = input('Products');
  /** A press on that step takes back every choice. */
  readonly clears = input(true);
  /** A further step, such as the category. */
  readonly last = input<string | undefined>('');
  readonly crumbsFirst = input(false);
  readonly description = input<string | undefined>('');

  protected readonly page = inject(ListingPage);
}
