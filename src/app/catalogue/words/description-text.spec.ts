/*
 * Checks that markup turns into one readable line and that styles and scripts leave no text
 * behind.
 */
import { descriptionText } from './description-text';

// Blocks and line breaks become spaces but `<b>` does not, so "Hand-rolled" stays whole.
it.each([
  ['Rice & dal, < 500 kcal', 'Rice & dal, < 500 kcal'],
  ['<p>Hand-<b>rolled</b>.</p><p>Serves two<br>or three.</p>', 'Hand-rolled. Serves two or three.'],
  ['With<ul><li>basil</li><li>olives</li></ul><style>p { color: red }</style>', 'With basil olives'],
  ['<style>p { color: red }</style><script>run()</script>Served <title>x</title>warm', 'Served warm'],
])('reads %s as "%s"', (description, text) => {
  expect(descriptionText({ id: 1, description: { description } })).toBe(text);
});
