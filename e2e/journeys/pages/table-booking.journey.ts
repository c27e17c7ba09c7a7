/*
 * Books a table at a restaurant, including the ways in which it can go wrong. The first test
 * breaks the loading of outlets and then of time slots, and recovers from each with the same
 * button. The second goes from the footer to a confirmed booking, correcting one mistake after
 * another. A chosen slot belongs to its outlet and date, so changing either drops it, and the
 * steps have to choose it again before booking.
 */
import { dateIn } from '../../checkout.ts';
import { tabTo } from '../../keyboard.ts';
import { expect, test } from '../../shop.ts';

test('Moribel: outlets and times that could not be loaded are loaded at the next try', async ({ open }) => {
  const shop = await open('moribel', '/table-booking', (shop) => shop.fail('GET_OUTLETS'));
  const { page } = shop;
  const form = page.locator('app-booking-form');
  const again = form.getByRole('button', { name: 'Try again' });
  await expect(form.getByText('The outlets could not be loaded.')).toBeVisible();
  await shop.expectAccessible();
  shop.restore('GET_OUTLETS');
  await again.click();
  await form.getByLabel('ChooseOutlet').selectOption('Moribel Tazzolo Ferrowick');
  await form.getByLabel('Date').fill(dateIn(2));
  const lunch = form.getByRole('button', { name: '12:00 PM - 01:30 PM' });
  await lunch.click();

  await shop.fail('GETALL_TABLEBOOKINGTIMESLOT');
  await form.getByLabel('Date').fill(dateIn(3));
  await expect(lunch).toBeHidden();
  shop.restore('GETALL_TABLEBOOKINGTIMESLOT');
  await again.click();
  // The slot returns unpressed: the choice made for the earlier date does not carry over.
  await expect(lunch).toHaveAttribute('aria-pressed', 'false');
  await expect(again).toBeHidden();
});

test('Moribel: the footer leads to a booked table, and a wrong code books nothing', async ({ open }) => {
  const shop = await open('moribel', '/gift-meal');
  const { page } = shop;
  await page.getByRole('link', { name: 'ComingSoon' }).press('Enter');
  await expect(page).toHaveURL(/#\/$/);
  await page.getByRole('link', { name: 'BOOK A TABLE' }).press('Enter');

  const form = page.locator('app-booking-form');
  const field = (name: string) => form.getByRole('textbox', { name, exact: true });
  const book = form.getByRole('button', { name: 'Book A Table' });
  const [lunch, dinner] = ['12:00 PM - 01:30 PM', '07:00 PM - 08:30 PM'].map((name) =>
    form.getByRole('button', { name }),
  );
  // Without an outlet a slot cannot be chosen, and the form asks for the outlet instead.
  await lunch.press('Enter');
  await expect(form).toContainText('Please select the outlet.');
  await page.getByRole('button', { name: 'Terms And Condition' }).press('Enter');
  await expect(page.getByRole('dialog', { name: 'Terms And Conditions' })).toContainText('You can cancel');
  await page.keyboard.press('Escape');

  await form.getByLabel('ChooseOutlet').selectOption('Moribel Tazzolo Ferrowick');
  await form.getByLabel('Date').fill(dateIn(2));
  await lunch.press('Enter');
  await expect(lunch).toHaveAttribute('aria-pressed', 'true');
  await form.getByLabel('ChooseOutlet').selectOption('Moribel Tazzolo Lakeside');
  await expect(lunch).toBeHidden();
  await book.press('Enter');
  // The missing slot takes the focus, which leads a keyboard user straight to what is still
  // needed.
  await expect(form.getByRole('group', { name: 'ChooseSlot' })).toBeFocused();
  await expect(form).toContainText('Please Select Time Slot');
  await shop.expectAccessible();
  await tabTo(dinner);
  await page.keyboard.press('Enter');

  const values = {
    'No.Of Person': '21',
    Name: 'Asha Rao',
    Email: 'Asha@mail.my-company.example',
    Mobile: '9000012345',
  };
  for (const [name, value] of Object.entries(values)) await field(name).fill(value);
  await form.getByRole('button', { name: 'Send OTP' }).press('Enter');
  await expect(page.getByText('OTP has been sent to 9000012345')).toBeVisible();
  // Two mistakes are made at once, 21 persons and a wrong code. The message on places left comes
  // first, and the one on the code appears after the number is lowered to 2.
  await field('OTP').fill('654321');
  await book.press('Enter');
  await expect(form).toContainText(/only for \d+ number's reservation is left/);
  await field('No.Of Person').fill('2');
  await book.press('Enter');
  await expect(page.getByText('Please Enter Valid OTP!')).toBeVisible();
  expect(shop.requests('ADD_TABLEBOOKING')).toEqual([]);

  await field('OTP').fill('123456');
  // The second click must not book again; the list below allows one request.
  await book.dblclick();
  await expect(page.getByText('Table Booking Confirmed')).toBeVisible();
  // The payload holds the later choices, Lakeside and dinner, and the date set before the outlet
  // changed. The email is in lower case and '2' has become a number.
  expect(shop.requests('ADD_TABLEBOOKING').map(({ payload }) => payload?.['tablebooking_creation'])).toEqual([
    {
      name: 'Asha Rao',
      email_address: 'asha@mail.my-company.example',
      mobile_number: '9000012345',
      date: dateIn(2),
      time: '07:00 PM - 08:30 PM',
      no_of_persons: 2,
      add_outlet: 'Moribel Tazzolo Lakeside',
      optional_message: '',
      is_active: true,
      status: 'New',
    },
  ]);
  await expect(field('Name')).toHaveValue('');
  // The emptied form shows neither errors nor a pressed slot.
  await expect(form.locator('[aria-invalid], [aria-pressed="true"]')).toHaveCount(0);
});
