/*
 * Runs `sanitised` on short pieces of markup and checks what is left once the fragment stands in a
 * detached `div`. The table compares the whole HTML, so the order of attributes and the spaces in
 * a style count; the two tests after it look only at which controls, forms and text remain.
 */
import { sanitised } from './markup.directive';

// Each row is the served markup and the HTML expected from it. A style that is changed comes back
// as the browser writes it, with a final semicolon, while an untouched `color:red` keeps its
// spelling.
it.each([
  ['<ul><li><b>Strong</b></li></ul>', '<ul><li><b>Strong</b></li></ul>'],
  ['<img src="a.png" onerror="x()"><script>x()</script>', '<img src="a.png" alt="">'],
  ['<a href="javascript:x()">a</a><iframe src="https://a.example"></iframe>', '<a>a</a>'],
  ['<p style="color:red" class="lead">a</p>', '<p style="color:red" class="lead">a</p>'],
  [
    '<iframe src="https://films.example/embed/a1?x=1" srcdoc="<b>a</b>"></iframe>',
    '<iframe src="https://films.example/embed/a1" title="Video"></iframe>',
  ],
  ['<a href="https://a.example/">a</a>', '<a href="https://a.example/" target="_blank" rel="noopener">a</a>'],
  ['<a href="/about-us">a</a><a href="tel:1">b</a>', '<a href="#/about-us">a</a><a href="tel:1">b</a>'],
  [
    '<svg><a xlink:href="/\\a.example">a</a></svg>',
    '<svg><a href="/\\a.example" target="_blank" rel="noopener">a</a></svg>',
  ],
  ['<math><mi href="//a.example">a</mi></math>', '<math><mi>a</mi></math>'],
  ['<svg onload="x()"><script>x()</script><a href="javascript:x()"></a></svg>', '<svg><a></a></svg>'],
  ['<base href="//a.example"><meta http-equiv="refresh" content="0"><embed src="a"><object data="a"></object>', ''],
  [
    '<form action="//a.example"><button formaction="javascript:x()" form="ours">a</button></form>',
    '<form action="//a.example" target="_blank" rel="noopener"><button>a</button></form>',
  ],
  ['<button popovertarget="a" commandfor="b">a</button>', '<button>a</button>'],
  [
    '<table><tbody><tr><td><table></table></td></tr></tbody></table>',
    '<div class="table-frame"><table><tbody><tr><td><table></table></td></tr></tbody></table></div>',
  ],
  [
    '<p style="position: absolute; height: 9px">a</p><p style="position: relative"><i style="position: absolute">a</i></p>',
    '<p style="position: static; min-height: 9px;">a</p><p style="position: relative"><i style="position: absolute">a</i></p>',
  ],
  ['<input type="radio" name="paymentMethod">', '<input type="radio" name="markup-1-paymentMethod">'],
])('shows %s as %s', (served, shown) => {
  const host = document.createElement('div');
  // Only a frame whose address fits this one player stays. The 1 is the box number that turns up
  // in `markup-1-paymentMethod`.
  host.append(sanitised(served, 1, { players: ['https://films.example/embed/'] }));
  expect(host.innerHTML).toBe(shown);
});

it('keeps forms without a field for a password, and none at all where they are not wanted', () => {
  // Three of the four inputs ask for a password: by a type in mixed case, by one word among
  // several in `autocomplete`, and from inside a drawing.
  const served = `<form action="/\\a.example"><p>Join</p><input name="mail"><input type="PassWord"><input autocomplete="section-a current-password">
    <svg><foreignObject><input type="password"></foreignObject></svg><button>Go</button></form><select><option>a</option></select>`;
  const shown = (forms: boolean) => {
    const host = document.createElement('div');
    host.append(sanitised(served, 1, { forms }));
    // Gives the names in document order, so one string shows both what is left and how often.
    return Array.from(host.querySelectorAll('form, p, input, button, select'), ({ localName }) => localName).join(' ');
  };
  expect(shown(true)).toBe('form p input button select');
  // The form is unwrapped, not deleted with its content, so its paragraph survives.
  expect(shown(false)).toBe('p');
});

it('keeps forms in the phone app only if they open a URL', () => {
  vi.stubGlobal('Capacitor', { isNativePlatform: () => true });
  const host = document.createElement('div');
  // The method is also the text of the form, which shows below whose words and button were kept.
  const form = (method: string) => `<form method="${method}" action="//a.example">${method}<button>Go</button></form>`;
  host.append(sanitised(form('POST') + form('get'), 1));
  // Undone before the checks: a failing `expect` throws, and the stub would leak into later tests.
  vi.unstubAllGlobals();
  // The posted form loses its button but not its text; the other keeps both. `POST` in capitals
  // must match too.
  expect(host.textContent).toBe('POSTgetGo');
  expect(host.querySelectorAll('form')).toHaveLength(1);
});
