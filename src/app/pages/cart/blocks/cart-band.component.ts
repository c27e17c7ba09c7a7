import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IconComponent } from '../../../ui/icon.component';

/** The page's heading and breadcrumb. */
@Component({
  selector: 'app-cart-band',
  imports: [IconComponent, RouterLink],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h1>Cart</h1>
    <nav aria-label="Breadcrumb">
      <a routerLink="/">Home</a>
      <app-icon name="chevron-right" />
      <span aria-current="page">Cart</span>
    </nav>
  `,
  styles: `
    :host {
      display: block;
      padding: clamp(1rem, 3vw, 1.75rem) 1rem clamp(0.5rem, 2vw, 1.25rem);
      background: var(--shop-surface);
      text-align: center;
    }
    h1 {
      margin: 0;
      font-size: clamp(1.5rem, 1.2rem + 1.2vw, 2rem);
    }
    nav {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 0.375rem;
      color: var(--shop-muted);
      font-size: 0.875rem;
    }
    a {
      padding-block: 0.5rem;
    }
  `,
})
export class CartBandComponent {}
