/*
 * Draws the saved addresses as cards, each with a radio button, from what the shared AddressBook
 * holds. A choice goes to the book at once, whereas edit, delete and retry are only emitted,
 * because the parent has more to do for them: it swaps the list for the form, moves the focus or
 * loads again. The component keeps no copy of the list or of the choice, so both stay in the book
 * when the form takes its place.
 */
import { ChangeDetectionStrategy, Component, inject, output } from '@angular/core';
import { SavedAddress } from '../../../customer/addresses/customer-address';
import { IconComponent } from '../../../ui/icon.component';
import { MovingRowsDirective } from '../../../ui/moving-rows.directive';
import { AddressBook } from './address-book';

/**
 * A failed load is tested first, so it is not mistaken for an empty address book; while the list
 * is still undefined, neither text shows. The `ul` stands outside that choice, so addresses the
 * book still holds stay visible under the failure text. An address with id 7 gets the element id
 * 'saved-address-7', which both of its buttons name as their description, so that a screen reader
 * can tell one "Edit" from the next. The heading has tabindex -1 because the parent moves the
 * focus to it.
 */
@Component({
  selector: 'app-address-list',
  imports: [IconComponent, MovingRowsDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 tabindex="-1">Saved Address</h2>
    @if (book.loadFailed()) {
      <p class="caption">
        Your addresses could not be loaded.
        <button type="button" class="btn btn-outline-secondary ms-2" (click)="retry.emit()">Try again</button>
      </p>
    } @else if (book.availableSavedAddress()?.length === 0) {
      <p class="caption">You have no saved address.</p>
    }
    <ul appMovingRows>
      @for (address of book.availableSavedAddress(); track address.id) {
        @let chosen = address.id === book.checkedAddressIndex();
        @let id = 'saved-address-' + address.id;
        <li data-row [class.chosen]="chosen" [attr.aria-busy]="book.deleting().includes(address.id)">
          <label>
            <input
              class="form-check-input"
              type="radio"
              name="selectedAddress"
              [checked]="chosen"
              (change)="book.setSelectedAddress(address)"
            />
            <span class="lines" [id]="id">
              <span
                ><span class="caption">Name :</span>&ngsp;<b>{{ address.first_name }}</b></span
              >
              @if (address.address1) {
                <span><span class="caption">Flat No :</span> {{ address.address1 }}</span>
              }
              @if (address.landmark) {
                <span><span class="caption">Landmark :</span> {{ address.landmark }}</span>
              }
              <span><span class="caption">Obtained Address :</span> {{ address.entire_location }}</span>
              <span><span class="caption">Mobile Number :</span> {{ address.phone_number }}</span>
              <span><span class="caption">Email Id :</span> {{ address.email }}</span>
            </span>
          </label>
          <div class="actions">
            <button
              type="button"
              class="btn btn-outline-secondary"
              [attr.aria-describedby]="id"
              (click)="edit.emit(address)"
            >
              <app-icon name="edit" />Edit
            </button>
            <button
              type="button"
              class="btn btn-outline-secondary"
              [attr.aria-describedby]="id"
              (click)="delete.emit(address)"
            >
              <app-icon name="trash" />Delete
            </button>
          </div>
        </li>
      }
    </ul>
  `,
  styles: `
    h2 {
      margin: 0.5rem 0 1rem;
      font-size: 1.375rem;
    }
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(min(20rem, 100%), 1fr));
      gap: 1rem;
      margin: 0;
      padding: 0;
    }
    li {
      display: grid;
      grid-template-rows: 1fr auto;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
    }
    .chosen {
      border-color: var(--shop-accent);
      box-shadow: 0 0 0 1px var(--shop-accent);
    }
    [aria-busy='true'] {
      opacity: 0.5;
    }
    label {
      display: flex;
      gap: 0.75rem;
      padding: 1rem;
      cursor: pointer;
    }
    .lines {
      display: grid;
      align-content: start;
      gap: 0.25rem;
      overflow-wrap: anywhere;
    }
    .caption {
      margin-right: 0.125em;
      color: var(--shop-muted);
    }
    .actions {
      display: flex;
      flex-wrap: wrap;
      gap: 0.75rem;
      padding: 0 1rem 1rem min(3rem, 15vw);
    }
  `,
})
export class AddressListComponent {
  /**
   * The parent provides this instance and loads and deletes through it, so its changes show here
   * without inputs.
   */
  protected readonly book = inject(AddressBook);

  readonly edit = output<SavedAddress>();
  /**
   * Only a request: the parent deletes through the book, and the row is dimmed while its id is
   * among those being deleted.
   */
  readonly delete = output<SavedAddress>();
  readonly retry = output();
}
