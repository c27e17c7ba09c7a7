/*
 * Introduces the founder with a photograph, name, biography and signature from the shop's home
 * texts. The component holds one value, read when it is created, and the template shows nothing at
 * all when that is missing. With the width, only the layout changes.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '../../../../core/shop/store';
import { PictureComponent } from '../../../../ui/picture.component';

/**
 * The picture comes first in the markup for all three layouts. Up to 600px it stands on top;
 * between 600px and 992px it floats, and a float has to come before the text that runs beside it;
 * from 992px its order of 1 moves it into the second, narrower column. The flow-root keeps the
 * float inside the section when the biography is short.
 */
@Component({
  selector: 'app-marvolt-founder',
  imports: [PictureComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (founder) {
      <section class="container section">
        <app-picture fit="cover" [src]="founder.image" [alt]="founder.name" />
        <div>
          <h2 class="section-heading">Meet the Founder</h2>
          <h3>{{ founder.name }}</h3>
          <p class="job">Dermatologist</p>
          <p>{{ founder.biography }}</p>
          <img [src]="founder.signature" width="240" height="80" alt="Signature" loading="lazy" />
          <!-- The block shows no link; whoever comes by keyboard finds one. -->
          <a class="visually-hidden-focusable" routerLink="/about-us">About us</a>
        </div>
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      align-items: start;
      gap: clamp(1.5rem, 4vw, 4rem);
    }
    app-picture {
      border-radius: 0.75rem;
    }
    h3 {
      margin: 0;
      font-size: 1.25rem;
    }
    p {
      line-height: 1.7;
      white-space: pre-line;
    }
    .job {
      color: var(--shop-accent-text);
      font-weight: 600;
    }
    img {
      max-width: 100%;
      object-fit: contain;
      object-position: left;
    }
    /* Beside the photograph alone, the biography would be a long thin column. */
    @media (600px < width < 992px) {
      section {
        display: flow-root;
      }
      app-picture {
        float: right;
        width: 40%;
        margin: 0 0 1rem 1.5rem;
      }
    }
    @media (min-width: 992px) {
      section {
        grid-template-columns: 3fr 2fr;
      }
      app-picture {
        order: 1;
      }
    }
  `,
})
export class MarvoltFounderComponent {
  protected readonly founder = inject(Store).texts('home').founder;
}
