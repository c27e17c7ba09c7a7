/*
 * Draws one menu entry and, if it has a category, wraps it in a pop-up with that category's
 * navigation. The entry asks for the pop-up to open and has it closed once something is chosen.
 * The navigation is deferred: it loads when the browser is idle, or at once if the pop-up opens
 * earlier, and a failed load leaves a message in its place.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MissingPartComponent } from '../../../ui/missing-part.component';
import { NewNavbarComponent } from '../../menu/side-panels/new-navbar.component';
import { HeaderEntry } from './header-entries';
import { HeaderEntryComponent } from './header-entry.component';
import { PopUpDirective } from '../../pop-up.directive';

/** An entry of a wide bar's menu, with what drops down from it. */
@Component({
  selector: 'app-menu-entry',
  imports: [HeaderEntryComponent, MissingPartComponent, NewNavbarComponent, PopUpDirective],
  template: `
    @if (entry().category; as category) {
      <div class="header-drop" appPopUp hover #panel="popUp">
        <app-header-entry
          [entry]="entry()"
          [expanded]="panel.isOpen()"
          (chosen)="panel.close()"
          (asked)="panel.open()"
        />
        <div class="header-pop-up" [class.at-end]="atEnd()" [class.open]="panel.isOpen()">
          @defer (on idle; when panel.isOpen()) {
            <app-new-navbar [category]="category" />
          } @error {
            <app-missing-part>This menu could not be loaded.</app-missing-part>
          }
        </div>
      </div>
    } @else {
      <app-header-entry [entry]="entry()" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    .header-pop-up {
      width: max-content;
      font-size: max(1em, 0.9375rem);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MenuEntryComponent {
  /**
   * Its `category` decides between the two forms. Any falsy value, an empty string included, gives
   * the entry alone without a pop-up.
   */
  readonly entry = input.required<HeaderEntry>();
  /** Near the window's right edge: the drop-down spreads to the left. */
  readonly atEnd = input(false);
}
