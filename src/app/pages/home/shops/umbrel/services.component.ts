/*
 * Lists the shop's points with an icon for each, and adds a contact line with the e-mail address
 * to two of them. Titles, icons and address come from the home texts and are joined by position
 * alone.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '../../../../core/shop/store';

/** What the association does for members and buyers. */
@Component({
  selector: 'app-umbrel-services',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="container section">
      @for (point of texts.points; track point) {
        <li>
          <img [src]="services.icons[$index]" width="64" height="64" alt="" loading="lazy" />
          <div>
            <h2>{{ point.title }}</h2>
            @switch ($index) {
              @case (1) {
                <p>Please write to<span class="desktop-only">:</span><br />{{ services.email }}</p>
              }
              @case (2) {
                <p>For any queries,<br />Please write to<br />{{ services.email }}</p>
              }
            }
          </div>
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 1.75rem clamp(0.75rem, 2vw, 2rem);
      list-style: none;
    }
    li {
      display: flex;
      align-items: center;
      gap: clamp(0.5rem, 1.2vw, 1rem);
      min-width: 0;
    }
    img {
      flex: none;
      padding: 0.875rem;
      border-radius: 50%;
      background: var(--shop-accent-soft);
    }
    h2 {
      margin: 0;
      font-size: 1rem;
    }
    p {
      margin: 0.25rem 0 0;
      color: var(--shop-muted);
      font-size: 0.9375rem;
    }
    @media (max-width: 600px) {
      ul {
        grid-template-columns: 1fr;
      }
      li {
        flex-direction: column;
        text-align: center;
      }
    }
    @media (min-width: 1000px) {
      ul {
        grid-template-columns: repeat(4, auto);
      }
    }
  `,
})
export class UmbrelServicesComponent {
  /**
   * Points and icons must keep the same order, since the icon is taken by the point's index. The
   * index also decides the extra text: counting from 0, cases 1 and 2 are the second and third
   * points. Putting a new point first would move both contact lines onto other titles.
   */
  protected readonly texts = inject(Store).texts('home', { services: { email: '', icons: [] }, points: [] });
  /**
   * Taken from the field above, which therefore has to be initialised first.
   */
  protected readonly services = this.texts.services;
}
