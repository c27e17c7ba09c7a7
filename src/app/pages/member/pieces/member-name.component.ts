import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Member } from '../../../catalogue/member';
import { PictureComponent } from '../../../ui/picture.component';

/** Logo, name and categories of a member. */
@Component({
  selector: 'app-member-name',
  imports: [PictureComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-picture alt="" [src]="member().company_profile?.logo" [eager]="true" />
    <div>
      <h1>{{ member().name }}</h1>
      <p>
        @for (category of member().categories; track $index) {
          @if (category.categories) {
            <span>({{ category.categories }})</span>
          }
        }
      </p>
    </div>
  `,
  styles: `
    @use '../panel';
    @include panel.headings;

    :host {
      display: grid;
      grid-template-columns: clamp(5.5rem, 20vw, 140px) minmax(0, 1fr);
      gap: clamp(1rem, 2vw, 1.5rem);
      align-items: center;
    }
    app-picture {
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
    }
    p {
      display: flex;
      flex-wrap: wrap;
      column-gap: 0.5rem;
      margin: 0.25rem 0 0;
      color: var(--shop-muted);
    }
  `,
})
export class MemberNameComponent {
  readonly member = input.required<Member>();
}
