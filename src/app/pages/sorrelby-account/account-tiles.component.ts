/*
 * Lists four account topics as tiles, each with a picture, a title and a line of text. The texts
 * are constants; the store is needed just to turn the picture paths into sources for
 * `app-picture`. That happens once, when the component is created.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../core/shop/store';
import { PictureComponent } from '../../ui/picture.component';

/**
 * Each row is picture path, title, subtitle, and is taken apart by position below. The titles must
 * differ, because the template tracks the tiles by title.
 */
const tiles = [
  ['assets/images/sorby/Capture1.PNG', 'Your Orders', 'Track, return, or buy books again'],
  ['assets/images/sorby/Capture2.png', 'Login & Security', 'Edit login, name, and mobile number'],
  ['assets/images/sorby/Capture3.png', 'Your Addresses', 'Edit addresses for deleivers'],
  ['assets/images/sorby/Capture4.png', 'Payment Options', 'Edit or add payment methods'],
] as const;

/** A fixed layout: the tiles lead nowhere. */
@Component({
  selector: 'app-myaccout-sorrelby',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <p class="trail">Sorrelby Store&nbsp;&gt;&nbsp;Your Account</p>
    <h1 class="mb-4">YOUR ACCOUNT</h1>
    <ul class="plain-list halves">
      @for (tile of tiles; track tile.title) {
        <li>
          <app-picture [src]="tile.picture" />
          <div>
            <h2 class="fs-5 mb-1">{{ tile.title }}</h2>
            <p>{{ tile.subtitle }}</p>
          </div>
        </li>
      }
    </ul>
  `,
  styles: `
    @use 'page';

    li {
      display: grid;
      grid-template-columns: 3.5rem 1fr;
      align-items: center;
      gap: 1.25rem;
      margin-bottom: clamp(0.75rem, 3vw, 1.5rem);
      padding: 1.25rem;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;

      p {
        margin: 0;
        color: var(--shop-muted);
      }
    }
  `,
})
export class MyaccoutSorrelbyComponent {
  private readonly store = inject(Store);
  /**
   * The right-hand `tiles` is the constant above, not this field. `store` has to be declared
   * first, since field initialisers run in order and this one calls it immediately.
   */
  protected readonly tiles = tiles.map(([name, title, subtitle]) => ({
    picture: this.store.picture(name),
    title,
    subtitle,
  }));
}
