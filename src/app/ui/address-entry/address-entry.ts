import { DestroyRef, Signal, computed, inject, signal } from '@angular/core';
import { FormControl, ValidationErrors, ValidatorFn } from '@angular/forms';
import { FoundPlace } from '../../core/maps/found-place';
import { MapsService } from '../../core/maps/maps.service';
import { Point } from '../../core/maps/point';
import { postcodeOf } from '../../core/maps/postcode';
import { Latest } from '../../core/requests/latest';
import { forChanges } from '../form/stored-values';

export const wrongZipcode = 'Please enter valid zipcode.';

const parts = ['city', 'state', 'country', 'zipcode'] as const;
type Part = (typeof parts)[number];

/** How long a save waits for the device, whose request for permission the customer may never answer. */
const positionTimeoutMs = 6000;

/** How asking for the address at a point has ended: "dropped" when the answer no longer counted. */
type LookUpEnd = 'found' | 'missed' | 'dropped';

/** Kilometres within which a marker that is moved still belongs to the postcode that was typed for it. */
const sameNeighbourhood = 1;

const wordsIn = (text: string) => text.toLowerCase().match(/[\p{L}\p{M}\d]+/gu) ?? [];

/**
 * Whether a text with more words than the former one still names the same place. The house can have another number, and
 * a street another house; but a town with a street before it is another place.
 */
function isWithin(former: string, text: string): boolean {
  const missing = wordsIn(former.replace(/^\d+\p{L}?(?![\p{L}\d])/u, ''));
  const added = wordsIn(text).filter((word) => word !== missing[0] || !missing.shift());
  // a town has its state and country beside it, a street also its town
  const isTown = former.split(',').length <= 3;
  return !missing.length && (!isTown || added.every((word) => /\d/.test(word)));
}

/** What differs between the forms that take an address. */
export interface AddressEntryRow {
  /** The controls that the place service fills. */
  readonly fields: Readonly<Record<'location' | Part, FormControl<string>>>;
  /** Of the map, once there is a point. */
  readonly zoom: number;
  /** A location that was typed, not found, has the error `incorrect1`, unless nothing can be found just now. */
  readonly refusesTypedText?: boolean;
  /**
   * Asked about each new point, after the fields are filled. False gives the location the error `incorrect`.
   * Nothing means that it could not be told; saying why is up to the function, which must not reject.
   */
  readonly delivers?: (point: Point) => Promise<boolean | undefined>;
  /** Where the map's marker goes back to from a point that is not delivered to. Without this it stays. */
  readonly retreat?: () => Point | undefined;
  /** While it is true the address is typed: there is no search and no map, and the location's text is not judged. */
  readonly manual?: Signal<boolean>;
}

/**
 * The point of one address form, from a suggestion, a click on the map or the device position. A point is taken only
 * together with its address, and `placed` gives none once that text is typed over, so the two always belong together.
 * `app-address-entry` draws it. Create it in an injection context; answers that arrive after that context has ended are
 * dropped.
 */
export class AddressEntry {
  private readonly maps = inject(MapsService);
  private readonly positions = new Latest();
  private readonly lookUps = new Latest();
  private readonly tests = new Latest();

  private readonly chosen = signal<Point | undefined>(undefined);
  private readonly shown = signal<Point | undefined>(undefined);
  private readonly locating = signal(false);
  private readonly lookUp = signal<{ readonly point: Point; readonly ended: Promise<LookUpEnd> } | undefined>(
    undefined,
  );
  /** Ends when the device has answered; "dropped" when a point is looked up, or the customer goes on otherwise. */
  private positioned?: Promise<unknown>;
  /** Ends the wait for an answer that no longer counts. */
  private drop?: () => void;
  private test?: Promise<void>;
  private tested = true;
  /** What the fields said when the point was found, or as they were saved with it. */
  private found = { location: '', city: '', state: '', country: '', zipcode: '' };
  /** What came with the point, and not from the customer. */
  private named: Partial<Record<Part, string>> = {};
  /** Whoever changes the street of a saved address need not correct its postcode. */
  private savedZipcode = '';

  /** Of the address that was found or saved. A record takes `placed`. */
  readonly point = this.chosen.asReadonly();
  /** Where the map has its marker. */
  readonly marker = this.shown.asReadonly();
  /** Where it may go once the address there is known. */
  readonly asked = computed(() => this.lookUp()?.point);
  /** The device has refused its position. */
  readonly location_bloked = signal(false);
  readonly is_deliverable = signal(true);
  /** The place service knows no address at the point that was tried last. */
  readonly nothingFound = signal(false);
  /** It has not told whether it knows one. */
  readonly notTold = signal(false);
  /** The form has not been saved, because its customer meant that point. At the next attempt they mean the former one. */
  readonly heldBack = signal(false);
  readonly searching = computed(() => this.locating() || !!this.lookUp());
  /** The place service has failed at the last attempt. */
  readonly unanswered = signal(false);
  /** Nothing can be searched, and the form has no other way to type an address: so its text counts. */
  readonly takesAnyText = computed(() => !this.row.manual && (!this.maps.available || this.unanswered()));
  /** The postcode did not come with the place. */
  readonly lacksZipcode = signal(true);
  /** The address was saved with a postcode, which the customer must be able to correct. */
  private readonly hadZipcode = signal(false);
  /** The place service knows no postcode there, as often, or the address was never found. */
  readonly asksZipcode = computed(
    () => !this.row.manual?.() && this.lacksZipcode() && (!!this.point() || this.takesAnyText() || this.hadZipcode()),
  );

  constructor(readonly row: AddressEntryRow) {
    row.fields.location.addValidators(({ value }) => this.faultsOf(value));
    const wrong: ValidatorFn = ({ value }) =>
      value && !postcodeOf({ zipcode: String(value), country: row.fields.country.value }) ? { zipcode2: true } : null;
    row.fields.zipcode.addValidators(forChanges([wrong], () => this.savedZipcode));
    inject(DestroyRef).onDestroy(() => this.dropAnswers());
  }

  /** Takes the device position. */
  getCurrentLocation(): Promise<void> {
    if (!this.maps.available) return Promise.resolve();
    this.dropAnswers();
    this.locating.set(true);
    const dropped = new Promise<LookUpEnd>((resolve) => (this.drop = () => resolve('dropped')));
    const located = this.locate();
    this.positioned = Promise.race([located, dropped]);
    return located;
  }

  private async locate(): Promise<void> {
    const answer = await this.positions.of(this.maps.devicePosition().then((position) => ({ position })));
    if (!answer) return;
    const { position } = answer;
    this.locating.set(false);
    if (position) this.location_bloked.set(position === 'blocked');
    if (position && position !== 'blocked') await this.selectLocation(position);
  }

  selectLocation(point: Point): Promise<LookUpEnd> {
    this.dropAnswers();
    const before = this.said();
    const dropped = new Promise<LookUpEnd>((resolve) => (this.drop = () => resolve('dropped')));
    const lookedUp = this.lookUps.of(this.maps.addressAt(point).then((found) => ({ found }))).then((answer) => {
      if (!answer) return 'dropped';
      const { found } = answer;
      this.lookUp.set(undefined);
      this.nothingFound.set(found === 'none');
      this.notTold.set(!found);
      this.heard(!!found);
      if (!found || found === 'none') return 'missed';
      this.take(point, found, before);
      return 'found';
    });
    const ended = Promise.race([lookedUp, dropped]);
    this.lookUp.set({ point, ended });
    return ended;
  }

  /** Takes a suggestion. */
  changeAddress(place: FoundPlace): void {
    this.dropAnswers();
    this.take(place.point, place);
  }

  /** Whether the place service has answered. */
  heard(answered: boolean): void {
    this.unanswered.set(!answered);
    this.row.fields.location.updateValueAndValidity();
  }

  /** Starts over: without arguments empty, else at a saved address, which counts as found and deliverable. */
  start(location = '', point?: Point): void {
    this.dropAnswers();
    this.tests.void();
    this.test = undefined;
    this.tested = true;
    this.location_bloked.set(false);
    this.is_deliverable.set(true);
    this.unanswered.set(false);
    const { zipcode, ...others } = this.said();
    // without a point all of it was typed, and so was a postcode that the place's own text does not have
    this.named = !point ? {} : location.includes(zipcode) ? { ...others, zipcode } : others;
    this.lacksZipcode.set(!this.named.zipcode);
    this.hadZipcode.set(!!zipcode);
    this.savedZipcode = zipcode;
    this.row.fields.zipcode.updateValueAndValidity();
    this.settle(location, point);
  }

  /** For an order that needs the postcode: one that was saved wrong has to be corrected now. */
  judgeZipcode(): void {
    this.savedZipcode = '';
    this.lacksZipcode.set(true);
    this.row.fields.zipcode.updateValueAndValidity();
  }

  /** Tests a saved address, which otherwise counts as deliverable. */
  retest(): void {
    const point = this.point();
    if (point) this.testDelivery(point);
  }

  /** The text of the address that was found or saved, whatever has been typed since. */
  validAddress(): string {
    return this.found.location;
  }

  /** Whether the customer has typed another place than the one that was found or saved. */
  typedOver(): boolean {
    if (!this.row.manual?.()) return this.locationTypedOver();
    const [now, found] = [this.said(), this.found];
    // what a saved address lacks can be added to it
    const other = (part: 'city' | 'state' | 'zipcode') =>
      now[part] !== found[part] && !(found.location && !found[part]);
    return other('city') || other('state') || other('zipcode');
  }

  /**
   * `typedOver` by the location's text alone. Within its postcode a corrected text is still the same place, and so is one
   * that only adds something, such as the number of the house.
   */
  locationTypedOver(): boolean {
    const [now, { location, zipcode }] = [this.said().location, this.found];
    return now !== location && !(zipcode && now.includes(zipcode)) && !(location && isWithin(location, now));
  }

  /**
   * Of these parts, those that no longer fit: they came with a place whose text has been typed over, and the form does
   * not show them. For the record, where they are empty.
   */
  outdated(...names: Part[]): Partial<Record<Part, ''>> {
    if (!this.locationTypedOver()) return {};
    const goes = (part: Part) => this.said()[part] === this.found[part] && !(part === 'zipcode' && this.asksZipcode());
    return Object.fromEntries(names.filter(goes).map((part) => [part, '']));
  }

  /** The point of what the fields say now, for the record. */
  placed(): Point | undefined {
    return this.typedOver() ? undefined : this.point();
  }

  /** Pending answers no longer count: the customer is typing the location, or has left the form. */
  dropAnswers(): void {
    this.positions.void();
    this.lookUps.void();
    this.locating.set(false);
    this.lookUp.set(undefined);
    this.drop?.();
    this.nothingFound.set(false);
    this.notTold.set(false);
    this.heldBack.set(false);
  }

  /**
   * For a form's action: waits for the place service and the delivery test, and tells whether the location may be saved.
   * Nothing, if the customer goes on to type it meanwhile, or has chosen a point whose address cannot be had: the form
   * still has the former place, which they have just left.
   */
  async confirmed(): Promise<boolean | undefined> {
    this.heldBack.set(false);
    if (this.locating() && this.said().location) {
      const end = await Promise.race([this.positioned, new Promise((next) => setTimeout(next, positionTimeoutMs))]);
      if (!this.lookUp()) return end === 'dropped' ? undefined : this.holdBack();
    }
    this.positions.void();
    this.locating.set(false);
    if (!this.tested && !this.test && !this.lookUp()) this.retest();
    while (this.lookUp() || this.test) {
      const end = await (this.lookUp()?.ended ?? this.test);
      if (this.lookUp()) continue;
      if (end === 'missed') return this.holdBack();
      if (end === 'dropped') return undefined;
    }
    const { location } = this.row.fields;
    location.updateValueAndValidity();
    return this.tested && location.valid;
  }

  private holdBack(): undefined {
    this.positions.void();
    this.locating.set(false);
    if (!this.nothingFound()) this.notTold.set(true);
    this.heldBack.set(true);
  }

  /** @param before what the fields said when the place was asked about: what has been typed since stays */
  private take(point: Point, place: FoundPlace, before = this.said()): void {
    const { fields } = this.row;
    const former = this.point();
    // an address that was typed has only its town to compare
    const moved = former
      ? this.maps.distance(former, point) > sameNeighbourhood
      : !place.location.toLowerCase().includes(before.city.toLowerCase());
    for (const part of parts) {
      const { value } = fields[part];
      if (value !== before[part]) continue;
      // what the place service does not name stays if it was typed, and goes if it came with the former place
      const left = value === this.named[part] || (part === 'zipcode' && moved) ? '' : value;
      fields[part].setValue(place[part] ?? left);
    }
    // another country has other postcodes
    fields.zipcode.updateValueAndValidity();
    this.named = place;
    // also where another one has been typed since
    this.lacksZipcode.set(fields.zipcode.value !== place.zipcode);
    this.testDelivery(point);
    this.settle(place.location, point);
  }

  private settle(location: string, point?: Point): void {
    this.chosen.set(point);
    this.shown.set(point);
    this.found = { ...this.said(), location };
    this.row.fields.location.setValue(location);
  }

  private said(): typeof this.found {
    const { location, city, state, country, zipcode } = this.row.fields;
    return {
      location: location.value,
      city: city.value,
      state: state.value,
      country: country.value,
      zipcode: zipcode.value,
    };
  }

  private testDelivery(point: Point): void {
    if (!this.row.delivers) return;
    this.tested = false;
    this.test = this.tests.of(this.row.delivers(point).then((delivers) => ({ delivers }))).then((answer) => {
      if (!answer) return;
      this.test = undefined;
      this.tested = answer.delivers !== undefined;
      this.is_deliverable.update((before) => answer.delivers ?? before);
      if (answer.delivers === false && this.row.retreat) this.shown.set(this.row.retreat());
      this.row.fields.location.updateValueAndValidity();
    });
  }

  /** None while an answer is awaited, so that the form's action starts and can wait for it. */
  private faultsOf(text: unknown): ValidationErrors | null {
    if (!text || this.lookUp() || this.row.manual?.()) return null;
    if (this.row.refusesTypedText && !this.takesAnyText() && text !== this.found.location) return { incorrect1: true };
    return this.tested && !this.is_deliverable() ? { incorrect: true } : null;
  }
}
