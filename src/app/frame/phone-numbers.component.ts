import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** Telephone numbers parted by "," or "/". A line may end between two of them, never inside one. */
@Component({
  selector: 'app-phone-numbers',
  template: '@for (number of numbers(); track $index) {<span>{{ number }}</span><wbr />}',
  styles: 'span { white-space: nowrap; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PhoneNumbersComponent {
  readonly text = input.required<string>();
  protected readonly numbers = computed(() => this.text().match(/[^,/]*[,/]\s*|[^,/]+/g) ?? []);
}
