/*
 * Draws the groups of a menu entry as columns and opens what is pressed, either a page or a
 * category listing. Each column is a flat list of buttons and links: an entry, then the rows that
 * `below` gathers from its deeper levels, set apart only by their indent. Presses on entries and
 * deeper rows go through `open`, which chooses the target by the row's type and its group;
 * headings go straight to `openCategory`. Both ways end in `chosen`, while external links are
 * plain anchors that emit nothing.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { titleCase } from '../../catalogue/words/title-case';
import { IconComponent } from '../../ui/icon.component';
import { CurrentRow } from './current-row';
import { MenuEntry } from './menu-items';
import { MenuNavigation } from './menu-navigation';
import { MenuTagComponent } from './menu-tag.component';

/**
 * Groups from the seventh on are not drawn.
 */
const most = 6;
/** Its rows are pages; it has no heading and stands for no category. */
const miscellaneous = 'MISCELLANEOUS';

/** The groups of one entry side by side, as wide as the menu bar. */
@Component({
  selector: 'app-mega-panel',
  imports: [IconComponent, MenuTagComponent],
  template: `
    @for (group of shown(); track $index) {
      <section>
        @if (group.title !== miscellaneous) {
          <button type="button" class="list-row heading" (click)="openCategory(group)">{{ text(group) }}</button>
        }
        @for (entry of group.children; track $index) {
          @if (entry.type === 'extLink' || entry.type === 'extTabLink') {
            <a
              class="list-row"
              [href]="entry.path"
              [target]="entry.type === 'extTabLink' ? '_blank' : ''"
              rel="noopener"
              >{{ text(entry) }}<app-menu-tag [entry]="entry"
            /></a>
          } @else if (entry.type === 'sub' || entry.type === 'link') {
            <button
              type="button"
              class="list-row"
              [class.bold]="entry.type === 'link' && entry.children && group.title !== miscellaneous"
              [attr.aria-current]="current.of(entry)"
              (click)="open(entry, group)"
            >
              {{ text(entry) }}
              @if (entry.type === 'link' && entry.children) {
                <app-icon name="chevron-down" />
              }
              @if (entry.type === 'sub' || entry.children || group.title === miscellaneous) {
                <app-menu-tag [entry]="entry" />
              }
            </button>
          }
          @for (row of below(entry); track $index) {
            <button
              type="button"
              class="list-row"
              [class]="row.type === 'subChild' ? 'deeper' : 'deepest bold'"
              [attr.aria-current]="current.of(row)"
              (click)="open(row, group)"
            >
              {{ text(row) }}<app-menu-tag [entry]="row" />
            </button>
          }
        }
      </section>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(11rem, 15rem));
      justify-content: center;
      gap: 0.5rem 1.5rem;
    }
    section {
      display: flex;
      flex-direction: column;
    }
    .heading,
    .bold {
      font-weight: 700;
    }
    [aria-current] {
      color: var(--shop-accent-text);
      text-decoration: underline;
    }
    .deeper {
      padding-left: 1.5rem;
    }
    .deepest {
      padding-left: 2.25rem;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MegaPanelComponent {
  private readonly navigation = inject(MenuNavigation);
  protected readonly current = inject(CurrentRow);
  readonly groups = input.required<readonly MenuEntry[]>();
  /**
   * Emitted as soon as the navigation has been started, without waiting for its end.
   */
  readonly chosen = output();
  /**
   * A template reaches only members of its class, so the constant is repeated here.
   */
  protected readonly miscellaneous = miscellaneous;
  protected readonly shown = computed(() => this.groups().slice(0, most));

  /**
   * `name` steps in only when the title is null or undefined, not when it is empty.
   */
  protected text({ title, name }: MenuEntry): string {
    return titleCase(title ?? name);
  }

  /** The two levels under an entry, each row followed by its own. */
  protected below({ children }: MenuEntry): MenuEntry[] {
    // Say an entry has the children A, a `subChild` with the `nextSubChild` A1, and B, of another
    // type with the `nextSubChild` B1. The result is A, A1, B1: B is left out, but its own rows
    // stay. Anything deeper is not looked at.
    return (children ?? []).flatMap((child) => [
      ...(child.type === 'subChild' ? [child] : []),
      ...(child.children ?? []).filter(({ type }) => type === 'nextSubChild'),
    ]);
  }

  /**
   * A row opens its page only if it has a path, is not a `sub`, and either stands under
   * MISCELLANEOUS, has children, or is of the type `subChild` or `nextSubChild`. So a childless
   * `link` with a path opens that path under MISCELLANEOUS, but in any other group the category
   * called like it.
   */
  protected open(entry: MenuEntry, group: MenuEntry): void {
    const isPage =
      entry.path &&
      entry.type !== 'sub' &&
      (group.title === miscellaneous ||
        entry.children?.length ||
        entry.type === 'subChild' ||
        entry.type === 'nextSubChild');
    if (!isPage) return this.openCategory(entry);
    void this.navigation.openLink(entry.path, entry.param);
    this.chosen.emit();
  }

  /**
   * The listing is asked for by the title as it is stored, not by the title-cased text that the
   * row shows, so a change in `text` does not affect the lookup.
   */
  protected openCategory({ title, name }: MenuEntry): void {
    void this.navigation.categoryListing(title ?? name);
    this.chosen.emit();
  }
}
