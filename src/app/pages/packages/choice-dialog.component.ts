import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, input, output, signal } from '@angular/core';
import { bundleOf, choiceKey, choiceLabel, groupsOf, isCustomisable } from '../../cart/packages/package-choices';
import { Choices, PackageLine, packagePrice } from '../../cart/packages/package-lines';
import { titleCase } from '../../catalogue/words/title-case';
import { AlertService } from '../../core/messages/alert.service';
import { AlertsComponent } from '../../core/messages/alerts.component';
import { ProductRecord } from '../../core/records/records';
import { MoneyPipe } from '../../core/shop/money';
import { Store } from '../../core/shop/store';
import { DialogComponent } from '../../ui/dialog/dialog.component';

interface Group {
  /** The id of its alerts, and the `name` of its inputs. */
  readonly id: string;
  readonly title?: string;
  /** How many have to be chosen; 0 allows any number. */
  readonly limit: number;
  readonly choices: readonly { readonly key: string; readonly label: string }[];
}

/**
 * Asks for the choices of a new package or, with `line`, for other choices of that line. It does not change the cart.
 */
@Component({
  selector: 'app-choice-dialog',
  imports: [AlertsComponent, DialogComponent, MoneyPipe],
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './choice-dialog.component.html',
  styleUrl: './choice-dialog.component.scss',
})
export class ChoiceDialogComponent {
  readonly product = input.required<ProductRecord>();
  readonly line = input<PackageLine>();
  readonly answered = output<Choices | undefined>();

  private readonly alerts = inject(AlertService);
  private readonly currency = inject(Store).currency;
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly name = computed(() => titleCase(this.line()?.name ?? this.product().name));
  protected readonly bundle = computed(() =>
    bundleOf(this.product()).items.map(({ product_name }) => choiceLabel({ name: product_name })),
  );
  protected readonly groups = computed((): readonly Group[] =>
    (isCustomisable(this.product()) ? groupsOf(this.product()) : [])
      .map(({ title, no_of_products = 0, chargeable, variants = [] }, index) => ({
        id: `${this.line() ? 'updatealert' : 'alert'}${index}`,
        title,
        // a group may ask for more than it offers; then the dish could never be ordered
        limit: Math.min(Math.max(no_of_products, 0), variants.length),
        choices: variants.map((dish) => ({
          key: choiceKey(index, dish.id),
          label: choiceLabel(dish, chargeable ? this.currency : undefined),
        })),
      }))
      .filter(({ choices }) => choices.length),
  );

  /** `undefined` until the customer changes a choice. Until then a line keeps its price. */
  private readonly pressed = signal<readonly string[] | undefined>(undefined);
  protected readonly ticked = computed(() => this.pressed() ?? this.line()?.checked_products ?? []);
  protected readonly total = computed(
    () => (this.pressed() ? undefined : this.line()?.package_total) ?? packagePrice(this.product(), this.ticked()),
  );

  protected press(group: Group, key: string, control: HTMLInputElement): void {
    const inGroup = this.tickedIn(group);
    if (!control.checked) return this.pressed.set(this.ticked().filter((other) => other !== key));
    if (group.limit > 1 && inGroup.length >= group.limit) {
      control.checked = false;
      return this.tellLimit(group);
    }
    this.pressed.set([...this.ticked().filter((other) => group.limit !== 1 || !inGroup.includes(other)), key]);
  }

  protected confirm(): void {
    const short = this.groups().find((group) => this.tickedIn(group).length < group.limit);
    if (!short) {
      const checked_products = this.groups().flatMap((group) => this.tickedIn(group));
      return this.answered.emit({ checked_products, package_total: this.total() });
    }
    this.tellLimit(short);
    const first = this.host.querySelector<HTMLElement>(`[name="${short.id}"]`);
    first?.focus({ preventScroll: true });
    first?.closest('fieldset')?.scrollIntoView({ block: 'nearest' });
  }

  /** In the order of the group, not in that of the presses. */
  private tickedIn({ choices }: Group): string[] {
    return choices.map(({ key }) => key).filter((key) => this.ticked().includes(key));
  }

  private tellLimit({ id, limit }: Group): void {
    this.alerts.error(`You may have ${limit} choice of your liking`, { id, autoClose: true });
  }
}
