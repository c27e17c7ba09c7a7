/*
 * Puts a "Reach Us" button into the generic header and loads the query form when it is wanted. The
 * button merely opens the panel "enquiry"; that shared state triggers the deferred block, and the
 * form reads it too. The form's code is fetched ahead when the browser is idle, and if it cannot
 * be loaded, a dialog says so and closes the panel.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { IconComponent } from '../../../../ui/icon.component';
import { MissingDialogComponent } from '../../../../ui/dialog/missing-dialog.component';
import { GenericHeaderComponent } from '../../generic/generic-header.component';
import { QueryFormComponent } from './query-form.component';

/** The generic header with the way to the query form. */
@Component({
  selector: 'app-yestrum-header',
  imports: [GenericHeaderComponent, IconComponent, MissingDialogComponent, QueryFormComponent],
  template: `
    <app-generic-header>
      <button type="button" class="header-entry" aria-haspopup="dialog" (click)="panels.open('enquiry')">
        <app-icon name="mail" />
        <span class="header-entry-text">Reach Us <span class="desktop-only">Out Here</span></span>
      </button>
    </app-generic-header>
    @defer (when panels.isOpen('enquiry'); prefetch on idle) {
      <app-query-form />
    } @error {
      <app-missing-dialog what="The form" [wanted]="panels.isOpen('enquiry')" (told)="panels.close('enquiry')" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    @media (min-width: 992px) {
      .header-entry {
        margin-left: 0.75rem;
        padding-inline: 1rem;
        background: var(--shop-accent);
        color: var(--shop-on-accent);
      }
      .header-entry:hover {
        background: var(--shop-accent-hover);
        color: var(--shop-on-accent);
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class YestrumHeaderComponent {
  /**
   * Shared with `QueryFormComponent`, which looks for the same panel name, so "enquiry" must be
   * spelt alike in both.
   */
  protected readonly panels = inject(HeaderPanels);
}
