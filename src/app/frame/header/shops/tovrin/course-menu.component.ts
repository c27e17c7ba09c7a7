/*
 * Shows a button with a menu of two levels, drawn from the fixed list below. Choosing a group asks
 * for the product list of that name, while choosing a course hands its search words to
 * SearchOpener; both close the menu first. Each group has a hover pop-up of its own, but its
 * courses open only while the outer menu is open too, so closing the outer one is enough. On
 * devices without hover the courses stand open beneath their group instead.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { IconComponent } from '../../../../ui/icon.component';
import { HeaderSearch } from '../../../search/header-search';
import { SearchOpener } from '../../../search/search-opener';
import { HeaderNavigation } from '../../header-navigation';
import { PopUpDirective } from '../../../pop-up.directive';

/** A course is searched for by its label, unless the catalogue calls it otherwise. */
const groups: { name: string; courses: { label: string; search?: string }[] }[] = [
  {
    name: 'Long Term Courses',
    courses: [
      { label: 'Diploma in Computer Hardware and Networking' },
      { label: 'PG Program In Cloud Engineering' },
      { label: 'PG Program In Cyber Security' },
      {
        label: 'PG Diploma in IT Infrastructure Management Services',
        search: 'Post Graduate Diploma in IT Infrastructure Management Services',
      },
    ],
  },
  {
    name: 'Short Term Courses',
    courses: [
      { label: 'Certificate Program in AWS' },
      { label: 'Certificate Program In Linux Server Administration' },
      { label: 'Certificate Program In Soft Skills' },
      { label: 'Certificate Program In Windows Server Administration' },
    ],
  },
];

/** "CATEGORIES": two groups, each with its courses beside it. */
@Component({
  selector: 'app-course-menu',
  imports: [IconComponent, PopUpDirective],
  template: `
    <div class="header-drop" appPopUp hover #menu="popUp">
      <button type="button" class="header-entry" [attr.aria-expanded]="menu.isOpen()" (click)="menu.open()">
        <app-icon name="menu" />CATEGORIES<app-icon class="caret" name="chevron-down" />
      </button>
      <ul class="header-pop-up plain-list groups" [class.open]="menu.isOpen()">
        @for (group of groups; track group.name) {
          <li appPopUp hover #beside="popUp">
            <button type="button" class="list-row group" (click)="menu.close(); productList(group.name)">
              {{ group.name }} <span aria-hidden="true">⇒</span>
            </button>
            <ul class="header-pop-up plain-list courses" [class.open]="menu.isOpen() && beside.isOpen()">
              @for (course of group.courses; track course.label) {
                <li>
                  <button
                    type="button"
                    class="list-row"
                    (click)="menu.close(); opener.sendProductDetails1(course.search ?? course.label)"
                  >
                    {{ course.label }}
                  </button>
                </li>
              }
            </ul>
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    .header-entry {
      width: 16rem;
      height: 3rem;
      padding-inline: 1rem;
      border-radius: 0;
      background: var(--shop-accent);
      color: var(--shop-on-accent);
    }
    .header-entry:hover {
      background: var(--shop-accent-hover);
      color: var(--shop-on-accent);
    }
    .header-entry:focus-visible {
      outline-offset: 0;
    }
    .header-entry .caret {
      margin-left: auto;
      font-size: 1rem;
    }
    .groups {
      min-width: 100%;
      padding-block: 0.5rem;
      overflow: visible;
    }
    /* as wide as the list, so that the pointer can move over to the courses */
    .groups > li {
      position: relative;
      padding-inline: 0.5rem;
    }
    .group {
      justify-content: space-between;
      font-weight: 600;
      white-space: nowrap;
    }
    .courses {
      top: -0.5rem;
      left: 100%;
      width: max-content;
      padding: 0.5rem;
    }
    /* a finger cannot rest on a group */
    @media (hover: none) {
      .courses {
        position: static;
        border: 0;
        box-shadow: none;
        visibility: inherit;
        opacity: 1;
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CourseMenuComponent {
  private readonly navigation = inject(HeaderNavigation);
  /**
   * Shared with the search box's side of the header, so a list left open there can be closed from
   * this menu.
   */
  private readonly search = inject(HeaderSearch);
  /**
   * Gets a course's `search` if it has one and its label otherwise: the button 'PG Diploma in IT
   * Infrastructure Management Services' sends the wording that begins with 'Post Graduate
   * Diploma'.
   */
  protected readonly opener = inject(SearchOpener);
  /**
   * Makes the constant above reachable for the template, which sees only members of the class.
   * Group names and course labels also serve as the keys of the loops, so each must be unique
   * within its list.
   */
  protected readonly groups = groups;

  /**
   * Receives the group's name exactly as the button shows it, for example 'Short Term Courses'.
   * Rewording a group therefore also changes the category that is asked for.
   */
  protected productList(category: string): void {
    // Comes before the navigation, so that the search's list is told to close before the page
    // changes.
    this.search.closePrelist();
    // The result is not awaited, as nothing here depends on when the navigation ends.
    void this.navigation.productsList({ category });
  }
}
