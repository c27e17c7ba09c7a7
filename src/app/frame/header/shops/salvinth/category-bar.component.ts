/*
 * Draws the shop's categories in a single row and moves those that do not fit into a pop-up behind
 * a More button. All entries are rendered first, in a row that wraps; an effect then measures them
 * and stores how many fit. From that number the template hides the surplus entries and `others`
 * fills the pop-up. The hidden entries stay in the row, because each later measurement needs their
 * widths. Until the first measurement the whole menu is invisible.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { IconComponent } from '../../../../ui/icon.component';
import { MissingPartComponent } from '../../../../ui/missing-part.component';
import { NewNavbarComponent } from '../../../menu/side-panels/new-navbar.component';
import { HeaderData } from '../../header-data';
import { HeaderEntry, categoryEntry, contactUs } from '../../pieces/header-entries';
import { HeaderEntryComponent } from '../../pieces/header-entry.component';
import { MenuEntryComponent } from '../../pieces/menu-entry.component';
import { PopUpDirective } from '../../../pop-up.directive';

/** Breaks a long name where that leaves the shortest lines. */
function inTwoLines(name: string): string {
  // Names of up to 12 characters stay in one line.
  if (name.length < 13) return name;
  // The length of the longer line if the name is broken at this blank; the second part is counted
  // with its leading blank.
  const longest = ({ index }: RegExpExecArray) => Math.max(index, name.length - index);
  // Sorts the best break to the front. 'Cake Boxes and Boards' has 21 characters and blanks at 4,
  // 10 and 14, which give 17, 11 and 14, so it breaks after 'Boxes'. On a tie the sort keeps the
  // earlier blank first.
  const [blank] = [...name.matchAll(/\s+/g)].sort((one, other) => longest(one) - longest(other));
  // A single long word has no blank and is returned whole.
  return blank ? `${name.slice(0, blank.index)}\n${name.slice(blank.index).trimStart()}` : name;
}

/**
 * The menu of the wide bar: the top categories, then two pages. It appears whole, so that no entry moves aside.
 * Categories that the row has no room for stand in a list behind its last one.
 */
@Component({
  selector: 'app-category-bar',
  imports: [
    HeaderEntryComponent,
    IconComponent,
    MenuEntryComponent,
    MissingPartComponent,
    NewNavbarComponent,
    PopUpDirective,
  ],
  template: `
    @if (data.allCategories() || data.categoriesFailed()) {
      <nav aria-label="Main" [class.invisible]="fitting() === undefined">
        <div #row class="row-of-categories">
          @for (entry of entries(); track $index) {
            <div [class.invisible]="$index >= (fitting() ?? 0)"><app-menu-entry [entry]="entry" /></div>
          }
        </div>
        @if (others().length) {
          <div #last class="header-drop" appPopUp hover #more="popUp">
            <button type="button" class="header-entry" [attr.aria-expanded]="more.isOpen()" (click)="more.open()">
              More<app-icon name="chevron-down" />
            </button>
            <div class="header-pop-up header-list" [class.open]="more.isOpen()">
              @defer (on idle; when more.isOpen()) {
                @for (entry of others(); track $index) {
                  <app-header-entry
                    line
                    [entry]="{ label: entry.label, products: entry.products }"
                    (chosen)="more.close()"
                  />
                  @if (entry.category && more.isOpen()) {
                    <app-new-navbar [category]="entry.category" />
                  }
                }
              } @error {
                <app-missing-part>This menu could not be loaded.</app-missing-part>
              }
            </div>
          </div>
        }
        @for (page of pages; track page.label) {
          <app-header-entry [entry]="page" />
        }
      </nav>
    }
  `,
  styles: `
    /* takes what the logo and the icons leave, however much it holds */
    :host {
      flex: 1 1 0;
      width: 0;
    }
    nav {
      display: flex;
      align-items: center;
      justify-content: center;
      font-size: clamp(0.8125rem, 1.15vw, 1rem);
      line-height: 1.25;
    }
    /* What does not fit wraps to lines below this one, which nobody sees. */
    .row-of-categories {
      display: flex;
      flex: 0 1 auto;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      min-width: 0;
      height: 2.75rem;
    }
    /* a long name takes two lines, which leaves the bar as high as it was */
    @media (max-width: 1599.98px) {
      .row-of-categories {
        --header-wrap: pre-line;
      }
    }
    .header-drop {
      flex: none;
    }
    .header-pop-up {
      --header-wrap: nowrap;
      width: max-content;
      max-width: 24rem;
      font-size: max(1em, 0.9375rem);
    }
    .header-drop > .header-entry app-icon {
      font-size: 1em;
    }
    app-new-navbar {
      padding: 0 0 0 0.75rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CategoryBarComponent {
  /**
   * Only read here; SalvinthHeaderComponent, which places this bar, asks for the categories to be
   * loaded.
   */
  protected readonly data = inject(HeaderData);
  protected readonly pages: HeaderEntry[] = [{ label: 'Size CHART', link: '/sizechart' }, contactUs];
  /**
   * Only the label may contain a line break; the name stays as it came, since it identifies the
   * category. Without `subcategories` the `category` is falsy, and MenuEntryComponent then draws
   * no drop-down.
   */
  protected readonly entries = computed<HeaderEntry[]>(() =>
    (this.data.allCategories() ?? []).map(({ name, subcategories }) => ({
      ...categoryEntry(inTwoLines(name), name),
      category: subcategories && name,
    })),
  );
  /** How many categories the row has room for, once that is known. */
  protected readonly fitting = signal<number | undefined>(undefined);
  /**
   * Before the first measurement the slice starts at Infinity and is empty, so no More button is
   * drawn. With eight entries and room for five, it holds the last three.
   */
  protected readonly others = computed(() => this.entries().slice(this.fitting() ?? Infinity));
  private readonly row = viewChild<ElementRef<HTMLElement>>('row');
  private readonly last = viewChild<unknown, ElementRef<HTMLElement>>('last', { read: ElementRef });

  constructor() {
    afterRenderEffect((onCleanup) => {
      // Read only to make the effect depend on it, so that a new set of categories is measured
      // again after it is rendered.
      this.entries();
      const row = this.row()?.nativeElement;
      // There is no row until the categories have arrived or failed. The query is a signal, so the
      // effect runs again when the row appears.
      if (!row) return;
      const measure = () => {
        // After a failed load the row is empty: the count becomes 0 rather than undefined, and the
        // menu still appears with its two pages.
        const entries = [...row.children] as HTMLElement[];
        // Entries of one line can start at different heights, because they are centred and some
        // have two lines of text. Whatever starts less than half a row below the first entry
        // counts as the first line.
        const firstLine = entries.filter(({ offsetTop }) => offsetTop < entries[0].offsetTop + row.clientHeight / 2);
        const length = entries.reduce((sum, { offsetWidth }) => sum + offsetWidth, 0);
        // without an entry for the others there would be more room
        const room = row.clientWidth + (this.last()?.nativeElement.offsetWidth ?? 0);
        // With a row of 700 pixels, a More button of 90 and entries of 780 in all, the room is
        // 790: everything fits and the button goes. Compared with 700 alone, the button would keep
        // itself in place.
        this.fitting.set(length <= room ? entries.length : firstLine.length);
      };
      // Called directly, not just by the observer, so that its read of `last` is tracked: the
      // effect runs again when the More button comes or goes.
      measure();
      const sizes = new ResizeObserver(measure);
      // Catches a resized window as well as the room that the More button takes from the row.
      sizes.observe(row);
      // Runs before each new run of the effect and when the component is destroyed; otherwise
      // observers would pile up on the row.
      onCleanup(() => sizes.disconnect());
    });
  }
}
