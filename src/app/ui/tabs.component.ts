import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  ElementRef,
  TemplateRef,
  booleanAttribute,
  computed,
  contentChildren,
  inject,
  input,
  linkedSignal,
  model,
  output,
  viewChildren,
} from '@angular/core';
import { IconComponent, IconName } from './icon.component';

let tabs = 0;

/** One tab of `app-tabs`; the template is its panel. */
@Directive({ selector: 'ng-template[appTab]' })
export class TabDirective {
  /** What `selected` calls it. */
  readonly key = input.required<string>({ alias: 'appTab' });
  readonly label = input.required<string>();
  /** Stands in place of the label, which becomes its hover text. */
  readonly icon = input<IconName>();
  readonly panelId = input(`tab-panel-${++tabs}`);
  /** By a press or an arrow key, also while it shows already. */
  readonly chosen = output();
  readonly panel = inject(TemplateRef);
}

/** A strip of tabs above their panels. A panel is drawn when it is first shown, and keeps what was typed into it. */
@Component({
  selector: 'app-tabs',
  imports: [IconComponent, NgTemplateOutlet],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div role="tablist" [attr.aria-label]="label()">
      @for (tab of tabs(); track tab) {
        <button
          #button
          type="button"
          role="tab"
          [id]="tab.panelId() + '-tab'"
          [class.icon]="tab.icon()"
          [attr.title]="tab.icon() && tab.label()"
          [attr.aria-label]="tab.icon() && tab.label()"
          [attr.aria-controls]="tab.panelId()"
          [attr.aria-selected]="tab === shown()"
          [tabindex]="tab === shown() ? 0 : -1"
          (click)="select($index)"
          (keydown)="press($event, $index)"
        >
          @if (tab.icon(); as icon) {
            <app-icon [name]="icon" />
          } @else {
            {{ tab.label() }}
          }
        </button>
      }
    </div>
    <div class="panels" [class.steady]="steady()">
      @for (tab of tabs(); track tab) {
        <div
          role="tabpanel"
          [id]="tab.panelId()"
          [class.away]="tab !== shown()"
          [attr.aria-labelledby]="tab.panelId() + '-tab'"
        >
          @if (steady() || eager() || visited().has(tab)) {
            <ng-container [ngTemplateOutlet]="tab.panel" />
          }
        </div>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
    }
    [role='tablist'] {
      display: flex;
      margin-bottom: var(--tab-gap, 0.75rem);
      overflow-x: auto;
      box-shadow: inset 0 -1px var(--shop-line);
    }
    button {
      flex: var(--tab-flex, 0 1 auto);
      min-height: 2.75rem;
      padding: 0.25rem clamp(0.5rem, 2vw, 1.25rem);
      border: 0;
      border-bottom: 3px solid transparent;
      background: none;
      color: var(--shop-muted);
      font-weight: 600;
      line-height: 1.25;
      outline-offset: -3px;
    }
    .icon {
      flex: 1;
      font-size: 1.25rem;
    }
    button:hover,
    [aria-selected='true'] {
      color: var(--shop-accent-text);
    }
    [aria-selected='true'] {
      border-color: var(--shop-accent);
    }
    .panels {
      display: grid;
      grid-template-columns: minmax(0, 1fr);
    }
    [role='tabpanel'] {
      grid-area: 1 / 1;
    }
    .away {
      display: none;
    }
    .steady > .away {
      display: block;
      visibility: hidden;
    }
  `,
})
export class TabsComponent<Key extends string = string> {
  /** Names the strip for those who cannot see it. */
  readonly label = input<string>();
  /** The key of the tab that shows. While no tab has this key, the first one shows. */
  readonly selected = model('' as Key);
  /** All panels are drawn at once and take the room of the largest, so that switching moves nothing. */
  readonly steady = input(false, { transform: booleanAttribute });
  /** All panels are drawn at once, and each takes its own room. */
  readonly eager = input(false, { transform: booleanAttribute });

  protected readonly tabs = contentChildren(TabDirective);
  protected readonly shown = computed(() => this.tabs().find(({ key }) => key() === this.selected()) ?? this.tabs()[0]);
  protected readonly visited = linkedSignal<TabDirective, ReadonlySet<TabDirective>>({
    source: this.shown,
    computation: (tab, before) => new Set(before?.value).add(tab),
  });
  private readonly buttons = viewChildren<ElementRef<HTMLElement>>('button');

  protected select(position: number): void {
    const tab = this.tabs()[position];
    this.selected.set(tab.key() as Key);
    tab.chosen.emit();
  }

  protected press(event: KeyboardEvent, position: number): void {
    const count = this.tabs().length;
    const goal = { ArrowLeft: position + count - 1, ArrowRight: position + 1, Home: 0, End: count - 1 }[event.key];
    if (goal === undefined || event.altKey || event.metaKey) return;
    event.preventDefault();
    this.select(goal % count);
    this.buttons()[goal % count].nativeElement.focus();
  }
}
