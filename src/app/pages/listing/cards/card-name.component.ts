import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  output,
  viewChild,
} from '@angular/core';
import { MetaDataMapService } from '../../../catalogue/metadata-map.service';
import { ProductFieldDefinitions } from '../../../catalogue/product-field-definitions';
import { ProductRecord } from '../../../core/requests/records';

const nameField = ProductFieldDefinitions.groups[0].fields[1];

/**
 * A product's name on two lines at most. The whole name shows while the pointer or the focus is on it; where a tap does
 * nothing else, it shows and hides the name too.
 */
@Component({
  selector: 'app-card-name',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (visible && name()) {
      <button
        #host
        type="button"
        class="plain-button"
        [class.opens]="opens()"
        [id]="product().id"
        (pointerenter)="$event.pointerType === 'mouse' && show()"
        (pointerleave)="$event.pointerType === 'mouse' && hide()"
        (focus)="host.matches(':focus-visible') && show()"
        (blur)="hide()"
        (click)="press($event)"
      >
        <span class="card-name">{{ name() }}</span>
      </button>
      <div #bubble popover="manual" role="tooltip" hidden>{{ name() }}</div>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    button {
      display: block;
      width: 100%;
    }
    .opens:hover {
      color: var(--shop-accent-text);
    }
    [popover] {
      position: fixed;
      z-index: 10;
      inset: auto;
      max-width: min(20rem, calc(100vw - 1rem));
      margin: 0;
      padding: 0.5rem 0.75rem;
      border: 1px solid var(--shop-line);
      border-radius: var(--bs-border-radius);
      background: #fff;
      box-shadow: var(--shop-shadow);
      color: var(--shop-ink);
      font-size: 0.875rem;
      pointer-events: none;
    }
  `,
})
export class CardNameComponent {
  readonly product = input.required<ProductRecord>();
  /** A press opens the product. */
  readonly opens = input(false);
  readonly pressed = output();

  private readonly fields = inject(MetaDataMapService);
  private readonly host = viewChild<ElementRef<HTMLElement>>('host');
  private readonly bubble = viewChild<ElementRef<HTMLElement>>('bubble');

  protected readonly visible = nameField.visibility;
  protected readonly name = computed(() => this.fields.findData(this.product(), nameField.nestedinfo));

  protected show(): void {
    const bubble = this.bubble()?.nativeElement;
    const place = this.host()?.nativeElement.getBoundingClientRect();
    if (!bubble || !place || !bubble.hidden) return;
    bubble.hidden = false;
    // Before iOS 17 and Chrome 114 there are no pop-overs: it is a fixed box there.
    // eslint-disable-next-line no-restricted-properties
    if ('showPopover' in HTMLElement.prototype) bubble.showPopover();
    window.addEventListener('scroll', () => this.hide(), { once: true, passive: true });
    const left = Math.min(place.left, document.documentElement.clientWidth - bubble.offsetWidth - 8);
    const above = place.top - bubble.offsetHeight - 6;
    bubble.style.left = `${Math.max(8, left)}px`;
    bubble.style.top = `${above > 8 ? above : place.bottom + 6}px`;
  }

  protected hide(): void {
    const bubble = this.bubble()?.nativeElement;
    if (!bubble || bubble.hidden) return;
    if ('hidePopover' in HTMLElement.prototype) bubble.hidePopover();
    bubble.hidden = true;
  }

  protected press(event: Event): void {
    if (this.opens()) return this.pressed.emit();
    if ((event as PointerEvent).pointerType === 'mouse') return;
    if (this.bubble()?.nativeElement.hidden) this.show();
    else this.hide();
  }
}
