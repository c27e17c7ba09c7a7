/*
 * Binds a page's signal both ways to a strip of three tabs, then moves the selection once by key
 * and once from the page. After each step it reads the rendered text; a hidden panel still counts
 * as drawn, because its paragraph stays in the document.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TabDirective, TabsComponent } from './tabs.component';

const names = ['Details', 'Questions', 'Reviews'] as const;

@Component({
  imports: [TabDirective, TabsComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-tabs [(selected)]="tab">
      @for (name of names; track name) {
        <ng-template [appTab]="name" [label]="name">
          <p>{{ name }}</p>
        </ng-template>
      }
    </app-tabs>
  `,
})
class PageComponent {
  readonly names = names;
  readonly tab = signal<(typeof names)[number]>('Details');
}

it('draws a panel when its tab is first chosen, by key or from outside', async () => {
  const view = TestBed.createComponent(PageComponent);
  const texts = async (selector: string) => {
    await view.whenStable();
    return [...document.querySelectorAll(selector)].map((each) => each.textContent.trim());
  };
  expect(await texts('p')).toEqual(['Details']);

  // The first tab stands at position 0, so the key leads to (0 + 3 - 1) % 3 = 2, the last tab.
  document.querySelector('[role=tab]')?.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowLeft' }));
  expect(await texts('p')).toEqual(['Details', 'Reviews']);
  expect(await texts('[role=tab]:focus')).toEqual(['Reviews']);
  expect(view.componentInstance.tab()).toBe('Reviews');

  view.componentInstance.tab.set('Questions');
  // Matches come in document order: the selected button first, then the one panel that is not
  // away.
  expect(await texts('[aria-selected=true], [role=tabpanel]:not(.away)')).toEqual(['Questions', 'Questions']);
});
