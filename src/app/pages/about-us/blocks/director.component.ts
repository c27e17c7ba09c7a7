/*
 * Shows the director's portrait, name, role and text from the shop's `about` texts, using the
 * beside-picture layout.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../core/shop/store';
import { BesidePictureComponent } from './beside-picture.component';

@Component({
  selector: 'app-about-director',
  imports: [BesidePictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (director) {
      <app-beside-picture portrait eager [image]="director.image">
        <h1 class="section-heading mb-1">{{ director.name }}</h1>
        <p class="text-primary fw-semibold">{{ director.role }}</p>
        <p>{{ director.text }}</p>
      </app-beside-picture>
    }
  `,
  styles: "@use '../company-page';",
  host: { class: 'container' },
})
export class DirectorComponent {
  /**
   * Read once at construction. Where the texts name no director, the template renders nothing and
   * only the empty host element remains.
   */
  protected readonly director = inject(Store).texts('about').director;
}
