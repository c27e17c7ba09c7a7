import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { titleCase } from '../../catalogue/title-case';
import { MenuEntry } from './menu-items';
import { MenuNavigation } from './menu-navigation';

const most = 6;
/** Its rows are pages; it has no heading and stands for no category. */
const miscellaneous = 'MISCELLANEOUS';

/** The groups of one entry side by side, as wide as the menu bar. */
@Component({
  selector: 'app-mega-panel',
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
              >{{ text(entry) }}</a
            >
          } @else {
            <button type="button" class="list-row" (click)="open(entry, group)">{{ text(entry) }}</button>
          }
          @for (child of entry.children; track $index) {
            <button type="button" class="list-row deeper" (click)="open(child, group)">{{ text(child) }}</button>
            @for (grandchild of child.children; track $index) {
              <button type="button" class="list-row deepest" (click)="open(grandchild, group)">
                {{ text(grandchild) }}
              </button>
            }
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
    .heading {
      font-weight: 700;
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
  readonly groups = input.required<readonly MenuEntry[]>();
  readonly chosen = output();
  protected readonly miscellaneous = miscellaneous;
  protected readonly shown = computed(() => this.groups().slice(0, most));

  protected text({ title, name }: MenuEntry): string {
    return titleCase(title ?? name);
  }

  protected open(entry: MenuEntry, group: MenuEntry): void {
    const isPage =
      entry.path &&
      (group.title === miscellaneous ||
        entry.children?.length ||
        entry.type === 'subChild' ||
        entry.type === 'nextSubChild');
    if (!isPage) return this.openCategory(entry);
    void this.navigation.openLink(entry.path, entry.param);
    this.chosen.emit();
  }

  protected openCategory({ title, name }: MenuEntry): void {
    void this.navigation.categoryListing(title ?? name);
    this.chosen.emit();
  }
}
