import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FoundPlace } from '../../core/maps/found-place';
import { MapsService } from '../../core/maps/maps.service';
import { Point } from '../../core/maps/point';
import { Latest } from '../../core/requests/latest';
import { TypedDirective } from '../form/typed.directive';
import { IconComponent } from '../icon.component';
import { AddressEntry } from './address-entry';

/** Milliseconds without a key after which the places are asked for: a place service refuses too many requests. */
const typingPause = 400;

/** Shorter texts fit too many places. */
const shortest = 3;

let searches = 0;

/** The location's input with the places that it suggests. They lie inside it, and so also work in a dialog. */
@Component({
  selector: 'app-place-search',
  imports: [IconComponent, ReactiveFormsModule, TypedDirective],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <input
      #field
      class="form-control"
      appTyped="text"
      type="text"
      role="combobox"
      autocomplete="off"
      spellcheck="false"
      placeholder="Enter Location"
      aria-autocomplete="list"
      [attr.aria-expanded]="shown()"
      [attr.aria-controls]="id"
      [attr.aria-activedescendant]="marked() < 0 ? null : id + '-' + marked()"
      [formControl]="entry().row.fields.location"
      (focus)="resume(field.value)"
      (input)="typed(field.value)"
      (keydown)="key($event)"
      (blur)="close()"
    />
    <ng-content />
    <div #list class="panel" role="listbox" aria-label="Places" [id]="id" [hidden]="!shown()">
      @for (place of places(); track $index) {
        <button
          type="button"
          role="option"
          tabindex="-1"
          class="list-row"
          [id]="id + '-' + $index"
          [attr.aria-selected]="$index === marked()"
          (mousedown)="$event.preventDefault()"
          (click)="choose(place)"
        >
          <app-icon name="location" />{{ place.location }}{{ place.apart ? ' (' + place.apart + ')' : '' }}
        </button>
      }
    </div>
    <p class="panel" aria-live="polite">
      @if (nothingFound()) {
        No place found for this text.
      }
    </p>
  `,
  styles: `
    :host {
      position: relative;
      display: flex;
      gap: 0.5rem;
    }
    input {
      min-width: 0;
      text-overflow: ellipsis;
    }
    .panel {
      position: absolute;
      z-index: 6;
      inset: calc(100% + 0.375rem) 0 auto;
      padding: 0.375rem;
      border: 1px solid var(--shop-line);
      border-radius: 0.75rem;
      background: #fff;
      box-shadow: var(--shop-shadow);
      overflow-wrap: anywhere;
    }
    p {
      margin: 0;
      padding: 0.75rem;
    }
    /* nothing of it shows, but it is there: a live region that comes with its words may not be heard */
    p:empty {
      padding: 0;
      border: 0;
      box-shadow: none;
    }
    [aria-selected='true'] {
      background: var(--shop-accent-soft);
      outline: 2px solid var(--shop-accent-text);
      outline-offset: -2px;
    }
  `,
})
export class PlaceSearchComponent {
  private readonly maps = inject(MapsService);
  private readonly questions = new Latest();
  private pause?: ReturnType<typeof setTimeout>;
  private request?: AbortController;
  /** From the last key until the places are there. */
  private awaited = false;

  readonly entry = input.required<AddressEntry>();
  /** Places around it come first. */
  readonly near = input<Point>();

  protected readonly id = `places-${++searches}`;
  protected readonly places = signal<readonly FoundPlace[]>([]);
  protected readonly nothingFound = signal(false);
  protected readonly shown = computed(() => this.places().length > 0);
  /** The position of the place that the arrow keys are on. */
  protected readonly marked = signal(-1);
  private readonly field = viewChild.required<ElementRef<HTMLElement>>('field');
  private readonly list = viewChild.required<ElementRef<HTMLElement>>('list');

  constructor() {
    inject(DestroyRef).onDestroy(() => this.close());
    // the keyboard of a phone leaves little room below the field, or none; a long list may not push the field out
    afterRenderEffect(() => {
      if (!this.places().length) return;
      for (const part of [this.list(), this.field()]) part.nativeElement.scrollIntoView({ block: 'nearest' });
    });
  }

  protected typed(text: string): void {
    this.entry().dropAnswers();
    this.seek(text);
  }

  /** The places went with the focus, as when a phone's keyboard is closed. A text that is no address yet has them again. */
  protected resume(text: string): void {
    if (text !== this.entry().validAddress()) this.seek(text);
  }

  protected key(event: KeyboardEvent): void {
    const { length } = this.places();
    if (event.isComposing) return;
    // too early for a place; the form would take the few letters for an address
    if (event.key === 'Enter' && this.awaited && this.marked() < 0) return event.preventDefault();
    // nor does a dialog close with all that was typed, because its customer wants no places
    if (!length && !(event.key === 'Escape' && (this.awaited || this.nothingFound()))) return;
    const marked = this.marked();
    if (event.key === 'ArrowDown') this.mark((marked + 1) % length);
    else if (event.key === 'ArrowUp') this.mark((marked <= 0 ? length : marked) - 1);
    else if (event.key === 'Enter' && marked >= 0) this.choose(this.places()[marked]);
    else if (event.key === 'Enter' || event.key === 'Escape') this.close();
    else return;
    // the form is not sent, and a dialog around it stays open
    event.preventDefault();
  }

  protected choose(place: FoundPlace): void {
    this.close();
    this.entry().changeAddress(place);
  }

  protected close(): void {
    this.stopAsking();
    this.places.set([]);
  }

  private seek(text: string): void {
    if (!this.maps.available || text.trim().length < shortest) return this.close();
    this.stopAsking();
    this.awaited = true;
    this.pause = setTimeout(() => void this.suggest(text.trim()), typingPause);
  }

  private async suggest(text: string): Promise<void> {
    const { signal: dropped } = (this.request = new AbortController());
    const answer = await this.questions.of(
      this.maps.suggest(text, this.near(), dropped).then((places) => ({ places })),
    );
    if (!answer) return;
    const { places } = answer;
    this.awaited = false;
    this.entry().heard(!!places);
    this.places.set(places ?? []);
    this.nothingFound.set(places?.length === 0);
    this.marked.set(-1);
  }

  private mark(position: number): void {
    this.marked.set(position);
    document.getElementById(`${this.id}-${position}`)?.scrollIntoView({ block: 'nearest' });
  }

  private stopAsking(): void {
    clearTimeout(this.pause);
    this.awaited = false;
    this.questions.void();
    this.request?.abort();
    this.nothingFound.set(false);
    this.marked.set(-1);
  }
}
