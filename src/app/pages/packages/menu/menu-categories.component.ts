/*
 * Lists the categories from MenuPage and hands each press back to it, keeping no choice of its
 * own. The chosen entries are found by comparing names, and a press on the chosen category selects
 * it again, which drops the subcategory and loads page 1. What the component does hold is whether
 * the list is cut off: a marker one pixel high stands after the last entry in the scrolling box,
 * an observer watches whether it is in view, and the class that draws the fade follows from that.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { IconComponent } from '../../../ui/icon.component';
import { MenuPage } from './menu-page';

/** A column on wide screens, else rows of chips. Only the chosen category shows its subcategories. */
@Component({
  selector: 'app-menu-categories',
  imports: [IconComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <nav #list aria-label="Menu categories" [class.more]="more()">
      @for (category of page.allCategories(); track $index) {
        @let selected = category.name === page.selectedCategory()?.name;
        @let subcategories = category.subcategories ?? [];
        <button
          type="button"
          class="list-row"
          [attr.aria-current]="selected || null"
          [attr.aria-expanded]="subcategories.length ? selected : null"
          (click)="page.getSelectedCategory(category)"
        >
          @if (category.category_icon) {
            <img alt="" width="30" height="30" [src]="category.category_icon" />
          }
          {{ category.name }}
          @if (subcategories.length) {
            <app-icon name="chevron-down" />
          }
        </button>
        @if (selected && subcategories.length) {
          <div role="group" [attr.aria-label]="category.name">
            @for (subcategory of subcategories; track $index) {
              <button
                type="button"
                class="list-row"
                [attr.aria-current]="subcategory.name === page.selectedSubCategory()?.name || null"
                (click)="page.getSubCategory(subcategory)"
              >
                {{ subcategory.name }}
              </button>
            }
          </div>
        }
      }
      <span #end></span>
    </nav>
  `,
  styles: `
    nav,
    div {
      display: flex;
      flex-wrap: wrap;
      gap: 0.375rem;
    }
    /* the room at the sides is for focus rings */
    nav {
      margin: -0.375rem;
      padding: 0.375rem;
      overflow-y: auto;
      scroll-padding-block: 2.5rem;
    }
    span {
      order: 2;
      width: 100%;
      height: 1px;
      margin-top: calc(-0.375rem - 1px);
    }
    /* they fade out where more of them follow */
    .more::after {
      content: '';
      position: sticky;
      bottom: -0.375rem;
      order: 3;
      width: 100%;
      height: 2.5rem;
      margin-top: -2.875rem;
      background: linear-gradient(transparent, #fff);
      pointer-events: none;
    }
    div {
      width: 100%;
    }
    img {
      border-radius: 50%;
      object-fit: cover;
    }
    app-icon {
      margin-left: auto;
    }
    nav > [aria-current] {
      background: var(--shop-accent);
      color: var(--shop-on-accent);
    }
    div > [aria-current] {
      background: var(--shop-accent-soft);
      box-shadow: inset 0 0 0 1px var(--shop-accent);
      color: var(--shop-accent-text);
    }
    @media (max-width: 999.98px) {
      /* many of them leave the dishes in sight; this height cuts a row in half, with subcategories and without */
      nav {
        max-height: 18.25rem;
      }
      button {
        width: auto;
        padding-inline: 0.5rem 0.75rem;
        border: 1px solid var(--shop-line);
        border-radius: 1.5rem;
        font-size: 0.9375rem;
      }
      /* below all chips, so that none of them moves */
      div {
        position: sticky;
        bottom: -0.375rem;
        order: 1;
        padding-block: 0.375rem;
        max-height: 7.5rem;
        overflow-y: auto;
        border-top: 1px solid var(--shop-line);
        background: #fff;
      }
      .more > div {
        box-shadow: 0 -0.375rem 0.75rem 0.25rem #fff;
      }
      .more:has(> div)::after {
        display: none;
      }
      div > button {
        padding-inline: 1rem;
      }
    }
    @media (min-width: 1000px) {
      :host {
        position: sticky;
        top: calc(var(--header-height) + 1rem);
      }
      nav {
        max-height: calc(100vh - var(--header-height) - env(safe-area-inset-bottom) - 2rem);
      }
      div {
        margin-left: 1.625rem;
        padding-left: 0.75rem;
        border-left: 2px solid var(--shop-line);
      }
    }
  `,
})
export class MenuCategoriesComponent {
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');
  /**
   * The marker's negative top margin cancels the flex gap and its own height, so it adds no room
   * to the list.
   */
  private readonly end = viewChild.required<ElementRef<HTMLElement>>('end');
  protected readonly page = inject(MenuPage);
  /** The list goes on below the edge of its box. */
  protected readonly more = signal(false);

  constructor() {
    // Taken here because inject() works only in an injection context, which the render callback
    // below is not.
    const destroyed = inject(DestroyRef);
    // A required view query throws when read before the view exists, so the observer waits for the
    // first render. The callback runs in browsers only, where IntersectionObserver exists.
    afterNextRender(() => {
      // With entries 30rem tall in a box of 18.25rem the marker starts out of view, so more is
      // true; once the list is scrolled to its end, the marker comes into view and more turns
      // false.
      const look = ([{ isIntersecting }]: readonly IntersectionObserverEntry[]) => this.more.set(!isIntersecting);
      // The root is the list's own box. Against the viewport, scrolling the page would hide the
      // marker too, and the fade would appear on a list that is shown to its end.
      const observer = new IntersectionObserver(look, { root: this.list().nativeElement });
      observer.observe(this.end().nativeElement);
      destroyed.onDestroy(() => observer.disconnect());
    });
  }
}
