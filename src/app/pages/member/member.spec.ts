import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { CartLines } from '../../cart/cart-lines.service';
import { memberQuantities } from '../../cart/quantities/member-quantities';
import { AlertService } from '../../core/messages/alert.service';
import { openShop, replies } from '../../core/testing/shop-under-test';
import CompanyProductDetailsComponent from './profile/company-product-details.component';
import { ProfileEnquiry } from './profile/profile-enquiry';

const found = (...data: unknown[]) => ({ success: 1, result: { data } });

it('leaves out what a record lacks, and says why a URL has no member', async () => {
  const services = openShop('Trelmont');
  const member = {
    id: 7,
    name: 'Hides',
    company_profile: 'none',
    contact_details: { website: 'https://hides.example', landline: '044 22', mobile: null },
    description: { short_desc: '<b>Old</b>' },
  };
  services.answer('PRODUCT_DETAILS', ({ extras }) => (extras?.find['id'] === 7 ? found(member) : found()));
  TestBed.inject(Router).resetConfig([{ path: ':id', component: CompanyProductDetailsComponent }]);
  const harness = await RouterTestingHarness.create();
  const shown = async (url: string) => {
    await harness.navigateByUrl(url);
    await replies();
    harness.detectChanges();
    return harness.routeNativeElement as HTMLElement;
  };

  const page = await shown('/7');
  expect([...page.querySelectorAll('dt')].map((label) => label.textContent)).toEqual(['Website:', 'Landline:']);
  expect([...page.querySelectorAll('dd a')].map((link) => link.getAttribute('href'))).toEqual([
    '//hides.example',
    'tel:044%2022',
  ]);
  expect(page.textContent).toContain('<b>Old</b>');
  expect((await shown('/8')).textContent).not.toContain('Hides');
  expect(page.textContent).toContain('We could not find this company.');

  services.fail('PRODUCT_DETAILS');
  expect((await shown('/7')).textContent).toContain('This company could not be loaded.');
  services.answer('PRODUCT_DETAILS', found(member));
  page.querySelector<HTMLElement>('app-load-failure button')?.click();
  await replies();
  harness.detectChanges();
  expect(page.textContent).toContain('Hides');
  expect(page.textContent).not.toContain('could not');
});

it("keeps a guest's entries on the profile page until they are accepted", async () => {
  const services = openShop('Quelmar');
  const profile = TestBed.runInInjectionContext(() => new ProfileEnquiry());
  const opened = () => {
    profile.submitEnquiry({ id: 7, name: 'Hides', memberId: 'QM7', categories: [{ categories: 'Belts' }] });
    return profile.enquiry();
  };
  opened()?.form.group.patchValue({ name: 'Mira', mobile_number: '+9876543210', message: 'Prices?' });
  expect(opened()?.form.group.valid).toBe(true);
  await opened()?.send();
  expect(services.sentTo('ORDER_UPDATION')[0].payload?.['order_creation']).toEqual({
    name: 'Mira',
    email: '',
    phone_number: '+9876543210',
    category: 'Belts',
    message: 'Prices?',
    member_id: 'QM7',
    companyName: 'Hides',
    status: 'New',
    system_label: 'New',
  });
});

it.each([
  [{ settled: 9 }, 6, true],
  [{ settled: 6 }, 6, true],
  [{ settled: 3 }, undefined, false],
  ['down', 3, false],
] as const)('beside 4 other pieces, %j makes of 4 with a minimum of 5: %s', async (intent, quantity, told) => {
  openShop('Umbrel');
  const product = { id: 1, pricing: { raw: { minimumorderquantity: 5 } } };
  localStorage.setItem('cart', JSON.stringify([1, 2].map((product_id) => ({ product_id, quantity: 4, product }))));
  const error = vi.spyOn(TestBed.inject(AlertService), 'error');
  const cart = TestBed.inject(CartLines);
  await cart.changeQuantity({ product_id: 1 }, intent, memberQuantities);
  expect([cart.lineOf(1)?.quantity, error.mock.calls.length > 0]).toEqual([quantity, told]);
});
