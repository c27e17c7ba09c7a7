import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  TemplateRef,
  computed,
  contentChild,
  input,
  linkedSignal,
} from '@angular/core';
import { ProductRecord } from '../core/records/records';
import { CarouselComponent } from '../ui/carousel/carousel.component';
import { drawnSlides } from '../ui/carousel/drawn-slides';
import { SliderOption } from '../ui/carousel/slider-options';

/** Products side by side, each drawn by the template that is put in: `<ng-template let-product let-index="index">`. */
@Component({
  selector: 'app-product-strip',
  imports: [CarouselComponent, NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-carousel
      class="astride"
      [label]="label()"
      [options]="options()"
      [arrows]="arrows()"
      [(index)]="firstInView"
      [class.invisible]="!products()"
    >
      @for (product of slides(); track $index + ':' + product.id) {
        <div>
          @if (drawn().has($index)) {
            <ng-container *ngTemplateOutlet="slide(); context: { $implicit: product, index: $index }" />
          }
        </div>
      }
    </app-carousel>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class ProductStripComponent {
  /** Unset while they are loading: an invisible slide keeps their room. */
  readonly products = input.required<readonly ProductRecord[] | undefined>();
  readonly label = input.required<string>();
  readonly options = input.required<SliderOption>();
  readonly arrows = input<boolean | 'below'>();
  /** Where the cards differ in height by their words: the position of the one with the most. */
  readonly longest = input<number>();

  protected readonly slide = contentChild.required(TemplateRef);
  /** Another list starts at its first product. */
  protected readonly firstInView = linkedSignal({ source: this.products, computation: () => 0 });
  private readonly blank: readonly ProductRecord[] = [{ id: 0, pricing: { raw: { price: 0 } } }];
  protected readonly slides = computed(() => this.products() ?? this.blank);
  protected readonly drawn = drawnSlides({
    count: () => this.slides().length,
    options: this.options,
    first: this.firstInView,
    longest: this.longest,
    ahead: () => this.longest() !== undefined,
  });
}
