import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** Telephone numbers parted by "," or "/". A line ends between two of them, and inside one only if it is too long for any line. */
@Component({
  selector: 'app-phone-numbers',
  template: '@for (number of numbers(); track $index) {<span>{{ number }}</span><wbr />}',
  styles: 'span { display: inline-block; white-space: pre-wrap; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PhoneNumbersComponent {
  readonly text = input.required<string>();
  protected readonly numbers = computed(() => this.text().match(/[^,/]*[,/]\s*|[^,/]+/g) ?? []);
}
