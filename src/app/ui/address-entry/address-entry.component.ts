import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  effect,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { MapsService } from '../../core/maps/maps.service';
import { Point } from '../../core/maps/point';
import { FieldComponent, FieldMessages } from '../form/field.component';
import { IconComponent } from '../icon.component';
import { AddressEntry, wrongZipcode } from './address-entry';
import { AddressPartDirective } from './address-part.directive';
import { MapComponent } from './map.component';
import { PlaceSearchComponent } from './place-search.component';

/**
 * "Enter Location" with its suggestions, the device position, the notes and the map, inside a form with `appSubmit`.
 * The form's other fields are its content: beside the map where there is room, else below it.
 */
@Component({
  selector: 'app-address-entry',
  imports: [
    AddressPartDirective,
    FieldComponent,
    IconComponent,
    MapComponent,
    PlaceSearchComponent,
    ReactiveFormsModule,
  ],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './address-entry.component.html',
  styleUrl: './address-entry.component.scss',
})
export class AddressEntryComponent {
  readonly entry = input.required<AddressEntry>();
  /** Of the location field. */
  readonly messages = input<FieldMessages>({});
  /** Where the map opens. */
  readonly outlet = input<Point>();
  /**
   * How the device position is asked for. "button": above the fields, with a note when it is blocked.
   * "icon": beside the location and on the map. "form": by a button of the form's own, with the same note.
   */
  readonly locateBy = input<'button' | 'icon' | 'form'>('button');

  protected readonly maps = inject(MapsService);
  protected readonly wrongZipcode = wrongZipcode;

  private readonly map = viewChild<MapComponent, ElementRef<HTMLElement>>(MapComponent, { read: ElementRef });

  constructor() {
    // its note tells why; a phone has the button far below it
    afterRenderEffect(() => {
      if (this.entry().heldBack()) this.map()?.nativeElement.scrollIntoView({ block: 'center' });
    });
    // the entry may outlive its screen, as it does a dialog
    effect((onCleanup) => {
      const entry = this.entry();
      onCleanup(() => entry.dropAnswers());
    });
  }
}
