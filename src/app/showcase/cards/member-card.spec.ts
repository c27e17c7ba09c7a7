/*
 * Renders a member card for each of four typed web sites and compares the link it ends up with.
 */
import { TestBed } from '@angular/core/testing';
import { openShop } from '../../core/testing/shop-under-test';
import { MemberCardComponent } from './member-card.component';

it('links a member only to a URL that can be one', () => {
  for (const [website, href] of [
    ['https://x.example', '//x.example'],
    ['www.x.example/a', '//www.x.example/a'],
    ['javascript:alert(1)', null],
    ['none', null],
  ]) {
    // Angular's test bed takes no new configuration once a component has been created, so each
    // round starts afresh.
    TestBed.resetTestingModule();
    openShop('Quelmar');
    const card = TestBed.createComponent(MemberCardComponent);
    card.componentRef.setInput('product', { id: 1, contact_details: { website } });
    card.componentRef.setInput('index', 0);
    card.detectChanges();
    expect((card.nativeElement as HTMLElement).querySelector('a[target]')?.getAttribute('href') ?? null).toBe(href);
  }
});
