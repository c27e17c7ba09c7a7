import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { MetaDataMapService } from '../../../catalogue/metadata-map.service';
import { ProductFieldDefinitions } from '../../../catalogue/product-field-definitions';
import { ProductRecord } from '../../../core/records/records';
import { PopoverDirective } from './popover.directive';

const nameField = ProductFieldDefinitions.groups[0].fields[1];

/** A product's name on two lines at most, or on `--name-lines`. The whole name shows in a pop-over. */
@Component({
  selector: 'app-card-name',
  imports: [PopoverDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (visible && name()) {
      <button
        type="button"
        class="plain-button"
        [class.opens]="opens()"
        [id]="product().id"
        [appPopover]="popsOver() ? bubble : undefined"
        [tapToggles]="!opens()"
        (click)="opens() && pressed.emit()"
      >
        <span class="card-name" [style.--name-lines]="popsOver() ? null : 'none'">{{ name() }}</span>
      </button>
      <div #bubble popover="manual" role="tooltip" hidden>{{ whole() ?? name() }}</div>
    }
  `,
  styleUrl: './popover.scss',
  styles: `
    :host {
      display: block;
    }
    button {
      display: block;
      width: 100%;
      container-type: inline-size;
    }
    /* long words are not to break in a narrow card */
    @container (max-width: 9rem) {
      .card-name {
        font-size: 0.9375rem;
      }
    }
    @container (max-width: 8rem) {
      .card-name {
        font-size: 0.8125rem;
      }
    }
    .opens:hover {
      color: var(--shop-accent-text);
    }
    .card-name {
      min-height: var(--name-room, 2.7em);
      -webkit-line-clamp: var(--name-lines, 2);
    }
  `,
})
export class CardNameComponent {
  readonly product = input.required<ProductRecord>();
  /** In place of the product's name. */
  readonly text = input<string>();
  /** What the pop-over shows in place of it. */
  readonly whole = input<string>();
  /** A press opens the product. */
  readonly opens = input(false);
  /** false: no pop-over, and the name takes as many lines as it needs. */
  readonly popsOver = input(true);
  readonly pressed = output();

  private readonly fields = inject(MetaDataMapService);

  protected readonly visible = nameField.visibility;
  protected readonly name = computed(() => this.text() ?? this.fields.findData(this.product(), nameField.nestedinfo));
}
