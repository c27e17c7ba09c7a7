import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** An e-mail address or a site's URL: too long for its line, it breaks between its parts. Other text stays as it is. */
@Component({
  selector: 'app-long-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '@for (part of parts(); track $index) {<wbr />{{ part }}}',
})
export class LongAddressComponent {
  readonly text = input<string | null>();
  protected readonly parts = computed(() => {
    const text = this.text() ?? '';
    return /\s/.test(text) ? [text] : text.split(/(?=[@.])/);
  });
}
