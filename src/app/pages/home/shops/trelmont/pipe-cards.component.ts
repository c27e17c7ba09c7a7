import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { CategoryRecord } from '../../../../core/requests/records';
import { Store } from '../../../../core/shop/store';
import { PictureTileComponent } from '../../../../ui/picture-tile.component';
import { HomePage } from '../../home-page';

/** The kinds of pipes; two that the pipe maker's own section shows have no card here. */
@Component({
  selector: 'app-pipe-cards',
  imports: [PictureTileComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <ul class="plain-list">
        @for (pipe of pipes() ?? waiting; track $index) {
          <li>
            <app-picture-tile
              [image]="pipe.category_icon"
              [name]="pipe.name"
              nameStands="over"
              ratio="4 / 3"
              (pressed)="page.openListing({ category: pipe.name })"
            />
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(4, 1fr);
      gap: clamp(0.75rem, 2vw, 1.5rem);
      padding-top: 1.25rem;
      text-transform: uppercase;
    }
    @media (max-width: 600px) {
      ul {
        grid-template-columns: 1fr 1fr;
      }
    }
  `,
})
export class PipeCardsComponent {
  protected readonly page = inject(HomePage);
  private readonly withoutCard = inject(Store).texts('home', { pipesWithoutCard: [] }).pipesWithoutCard;
  /** Hold the room for the cards on their way. */
  protected readonly waiting: Partial<CategoryRecord>[] = Array.from({ length: 4 }, () => ({}));

  protected readonly pipes = computed(() =>
    this.page
      .allCategories()
      ?.filter(({ name }) => name === 'Pipes')
      .flatMap(({ subcategories }) => subcategories ?? [])
      .filter(({ name }) => !this.withoutCard.includes(name)),
  );
}
