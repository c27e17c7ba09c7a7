/*
 * Renders the variant radios in a real DOM and checks what they emit. The helper subscribes before
 * the first render, so a pick sent by rendering alone would be caught too.
 */
import { TestBed } from '@angular/core/testing';
import { PickedVariant, SharedVariantsComponent } from './variant-picker.component';

const option_values = [
  { id: 10, option: '250 g' },
  { id: 20, option: '1 kg' },
];

function picker(type: string) {
  const fixture = TestBed.createComponent(SharedVariantsComponent);
  const picks: PickedVariant[] = [];
  fixture.componentRef.setInput('product', { id: 1, product_type: 'Simple', type, variant: { option_values } });
  fixture.componentInstance.selectEmitter.subscribe((pick) => picks.push(pick));
  fixture.detectChanges();
  return { picks, radios: [...(fixture.nativeElement as HTMLElement).querySelectorAll('input')] };
}

it('reports each press once, also one on the selected option, in a group of its own', () => {
  const { picks, radios } = picker('Variable');
  expect([picks, radios.map(({ checked }) => checked)]).toEqual([[], [true, false]]);
  // A label click reaches its radio as one more click, yet must report once. The second press hits
  // a radio already checked, where a change event would not fire.
  radios[1].closest('label')?.click();
  radios[1].click();
  expect(picks).toEqual([
    [option_values[1], 1, 1],
    [option_values[1], 1, 1],
  ]);
  // Radios sharing a name would uncheck each other across two cards.
  expect(picker('Variable').radios[0].name).not.toBe(radios[0].name);
});

it('offers nothing for a product without variants', () => expect(picker('Simple').radios).toEqual([]));
