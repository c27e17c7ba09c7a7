import { sanitised } from './markup.directive';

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
])('shows %s as %s', (served, shown) => {
  const host = document.createElement('div');
  host.append(sanitised(served, ['https://films.example/embed/']));
  expect(host.innerHTML).toBe(shown);
});
