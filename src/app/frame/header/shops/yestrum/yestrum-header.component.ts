import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HeaderPanels } from '../../../../core/messages/header-panels';
import { IconComponent } from '../../../../ui/icon.component';
import { MissingPartComponent } from '../../../../ui/missing-part.component';
import { GenericHeaderComponent } from '../../generic/generic-header.component';
import { QueryFormComponent } from './query-form.component';

/** The generic header with the way to the query form. */
@Component({
  selector: 'app-yestrum-header',
  imports: [GenericHeaderComponent, IconComponent, MissingPartComponent, QueryFormComponent],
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
      <app-missing-part>The form could not be loaded.</app-missing-part>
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
  protected readonly panels = inject(HeaderPanels);
}
