/*
 * Shows three cards, each with a picture, a heading and one control: two lead to pages through the
 * router, and the middle one asks the footer object to show the orders. A click anywhere on a card
 * reaches its control, because the control's `::after` is stretched over the nearest positioned
 * ancestor, the list item. So the item has to stay `position: relative`, and the control must not
 * be positioned itself, or the area shrinks to the button. On narrow screens the cards stack and
 * lay their content out in a row.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { StoreFooter } from '../store-footer';

/** Marvolt Cosmetics' three services. Each card is one control from edge to edge. */
@Component({
  selector: 'app-service-strip',
  imports: [RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ul class="container">
      <li>
        <img loading="lazy" alt="" [src]="footer.store.picture('assets/images/marvolt/questions.svg')" />
        <h2>Have questions?</h2>
        <a class="btn btn-primary" routerLink="/contact-us">Get In Touch</a>
      </li>
      <li>
        <img loading="lazy" alt="" [src]="footer.store.picture('assets/images/marvolt/track.svg')" />
        <h2>Track Your Order</h2>
        <button type="button" class="btn btn-link" (click)="footer.showOrder()">Orders</button>
      </li>
      <li>
        <img loading="lazy" alt="" [src]="footer.store.picture('assets/images/marvolt/return.svg')" />
        <h2>Return & Refund</h2>
        <a class="btn btn-link" routerLink="/return-policy">Read More</a>
      </li>
    </ul>
  `,
  styles: `
    :host {
      display: block;
      background: var(--shop-accent-soft);
    }
    ul {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: 1rem;
      margin-bottom: 0;
      padding-block: 2rem;
      list-style: none;
    }
    li {
      position: relative;
      display: flex;
      flex-direction: column;
      align-items: center;
      gap: 0.75rem;
      padding: 1.5rem 1rem;
      border-radius: 0.75rem;
      background: #fff;
    }
    img {
      width: 2.75rem;
      height: 2.75rem;
    }
    h2 {
      margin: 0;
      font-size: 1.125rem;
    }
    .btn {
      flex: none;
    }
    .btn::after {
      position: absolute;
      inset: 0;
      content: '';
    }
    @media (max-width: 37.5em) {
      ul {
        grid-template-columns: 1fr;
        gap: 0.5rem;
        padding-block: 1rem;
      }
      li {
        flex-flow: row wrap;
        gap: 0.5rem;
        padding: 0.75rem;
      }
      img {
        width: 2rem;
        height: 2rem;
      }
      h2 {
        flex: 1;
        font-size: clamp(0.875rem, 4.2vw, 1rem);
      }
      .btn {
        padding-inline: 0.625rem;
        font-size: clamp(0.8125rem, 4vw, 1rem);
      }
    }
  `,
})
export class ServiceStripComponent {
  /**
   * Protected, not private, because the template reads it, for the pictures' addresses and for the
   * orders. It has to be provided wherever this component is created, also when a footer section
   * names it as its `block`.
   */
  protected readonly footer = inject(StoreFooter);
}
