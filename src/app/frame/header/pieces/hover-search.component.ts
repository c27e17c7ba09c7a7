/*
 * Shows a search button whose drop-down holds the search box, with a category list beside it on
 * request. The template hands its own pop-up and search box to the click handler, which either
 * opens that pop-up and focuses the box or, in a narrow bar, closes it and opens the shared search
 * panel. Choosing a category or sending a search closes the pop-up again.
 */
import { ApplicationRef, ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { HeaderPanels } from '../../../core/messages/header-panels';
import { IconComponent } from '../../../ui/icon.component';
import { SearchBoxComponent } from '../../search/search-box.component';
import { CategoryDropDownComponent } from './category-drop-down.component';
import { PopUpDirective } from '../../pop-up.directive';

/** A magnifier with the search box under it. */
@Component({
  selector: 'app-hover-search',
  imports: [CategoryDropDownComponent, IconComponent, PopUpDirective, SearchBoxComponent],
  template: `
    <div class="header-drop" [class.narrow]="opensPanel()" appPopUp hover #finder="popUp">
      <button
        type="button"
        class="header-entry"
        aria-label="Search"
        [attr.aria-expanded]="finder.isOpen()"
        (click)="find(finder, box)"
      >
        <app-icon name="search" />
        @if (text()) {
          <span class="header-entry-text">{{ text() }}</span>
        }
      </button>
      <div class="header-pop-up finder at-end" [class.open]="finder.isOpen()" [class.with-categories]="categories()">
        @if (categories()) {
          <app-category-drop-down (chosen)="finder.close()" />
        }
        <app-search-box #box (searched)="finder.close()" />
      </div>
    </div>
  `,
  styles: `
    /* clipping its content would hide the suggestions */
    .finder {
      width: 24rem;
      padding: 0.75rem;
      overflow: visible;
    }
    .with-categories {
      --header-flow: row;
      --header-gap: 0.5rem;
      display: flex;
      width: 32rem;
    }
    .with-categories app-search-box {
      --search-start: 0;
      flex: 1 1 auto;
    }
    /* it ends where the icons beside it end, and so stays inside the window */
    .narrow {
      position: static;
    }
    .narrow .finder {
      max-width: calc(100vw - 2rem);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HoverSearchComponent {
  /**
   * Lets the click handler render in its own midst; otherwise the opened pop-up would be drawn
   * only after the handler had returned.
   */
  private readonly application = inject(ApplicationRef);
  private readonly panels = inject(HeaderPanels);
  /**
   * Shown beside the icon. The button's aria-label takes precedence over it for screen readers.
   */
  readonly text = input<string>();
  /**
   * Also widens the drop-down from 24rem to 32rem.
   */
  readonly categories = input(false);
  /** In a narrow bar: a press opens the search panel instead. */
  readonly opensPanel = input(false, { transform: booleanAttribute });

  protected find(finder: PopUpDirective, box: SearchBoxComponent): void {
    if (this.opensPanel()) {
      // The pop-up reacts to hovering too, so it may already be open when the press comes and
      // would stay beside the panel.
      finder.close();
      // The id has to match the one that SearchPanelComponent gives its side panel.
      return this.panels.open('searchnav');
    }
    // Opens rather than toggles: hovering may have opened the pop-up already, and a toggle would
    // then close it on the press.
    finder.open();
    // drawn at once: what is not shown takes no focus, and a tablet brings its keyboard only during the press
    this.application.tick();
    box.focus();
  }
}
