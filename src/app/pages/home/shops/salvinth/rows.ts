import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { HomePage } from '../../home-page';
import { SalvinthRowComponent } from './row.component';

// A block each: the page that the app starts on is drawn block by block, and three strips at once take a phone too long.

@Component({
  selector: 'app-salvinth-new-arrivals',
  imports: [SalvinthRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<app-salvinth-row heading="New Arrival Products" [position]="0" [products]="page.newArrival()" />',
})
export class NewArrivalsComponent {
  protected readonly page = inject(HomePage);
}

@Component({
  selector: 'app-salvinth-pouches',
  imports: [SalvinthRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template:
    '<app-salvinth-row heading="Stand - up Pouch" [position]="1" [products]="page.ProductsbasedonCategory()" />',
})
export class PouchesComponent {
  protected readonly page = inject(HomePage);
}

@Component({
  selector: 'app-salvinth-cutlery',
  imports: [SalvinthRowComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template:
    '<app-salvinth-row heading="Disposable Cutlery" [position]="2" [products]="page.ProductsbasedonCategory1()" />',
})
export class CutleryComponent {
  protected readonly page = inject(HomePage);
}
