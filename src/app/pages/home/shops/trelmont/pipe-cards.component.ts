/*
 * Shows the subcategories of the "Pipes" category as cards, four to a row or two on narrow
 * screens. Pressing a card opens the listing for its name. Placeholders stand in until the home
 * page has its categories.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';
import { PictureTilesComponent } from '../../../../ui/tiles/picture-tiles.component';
import { HomePage } from '../../home-page';

/** The kinds of pipes; two that the pipe maker's own section shows have no card here. */
@Component({
  selector: 'app-pipe-cards',
  imports: [PictureTilesComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="container">
      <app-picture-tiles
        nameStands="over"
        [tiles]="pipes() ?? waiting"
        [columns]="4"
        [narrowColumns]="2"
        (pressed)="page.openListing({ category: $event.name })"
      />
    </div>
  `,
  styles: `
    div {
      padding-top: 1.25rem;
      text-transform: uppercase;
    }
  `,
})
export class PipeCardsComponent {
  protected readonly page = inject(HomePage);
  /**
   * Names must be spelt exactly as in the catalogue, since they are compared as they are.
   */
  private readonly withoutCard = inject(Store).texts('home', { pipesWithoutCard: [] }).pipesWithoutCard;
  /** Hold the room for the cards on their way. */
  protected readonly waiting: { name?: string }[] = Array.from({ length: 4 }, () => ({}));

  /**
   * Undefined until the categories arrive, which keeps the placeholders up. With subcategories A,
   * B and C and B listed in withoutCard, the cards are A and C. A null icon becomes undefined.
   */
  protected readonly pipes = computed(() =>
    this.page
      .allCategories()
      ?.filter(({ name }) => name === 'Pipes')
      .flatMap(({ subcategories }) => subcategories ?? [])
      .filter(({ name }) => !this.withoutCard.includes(name))
      .map(({ name, category_icon }) => ({ name, image: category_icon ?? undefined })),
  );
}
