import { readMarkup } from './markup';

const shown = (html: string) =>
  readMarkup(html).map(({ runs, marker = '' }) => marker + runs.map(({ text }) => text).join(''));

describe('server HTML', () => {
  it.each([
    ['plain text', 'Free delivery', ['Free delivery']],
    ['marks', '<b>60 minutes</b> from store to door', ['60 minutes from store to door']],
    [
      'paragraphs and lists',
      '<p>Two-ply oxford.</p><ul><li>Soft</li><li>Washed</li></ul><p>SKU:<span>Q-1</span></p>',
      ['Two-ply oxford.', '•Soft', '•Washed', 'SKU:Q-1'],
    ],
    [
      'numbers, one list inside the other',
      '<ol><li>One<ul><li>in it</li></ul></li><li>Two</li></ol>',
      ['1.One', '•in it', '2.Two'],
    ],
    ['entries that nobody closed', '<ul><li>A<li>B</ul>', ['•A', '•B']],
    ['line breaks and blanks', '  <p>\n A  <b> b</b><br/> c </p> ', ['A b\nc']],
    [
      'special letters',
      'A&nbsp;&amp;&nbsp;B &#8377;500 &#x2713; &unknown; &#0;',
      ['A\u00a0&\u00a0B ₹500 ✓ &unknown;'],
    ],
    [
      'what is no text',
      '<meta charset="x"><style>p{}</style><script>alert("<p>1</p>")</script>Hi<!-- no -->',
      ['Hi'],
    ],
    ['a script that never ends', 'Hi<script>alert(1)', ['Hi']],
    ['any named entity', '&euro;5 &rarr; caf&eacute; &lt;b&gt;', ['€5 → café <b>']],
    ['an angle inside an attribute', '<a title="a > b">Link</a>', ['Link']],
    ['a tag that is cut off', 'Hi <b>you</b><a href="', ['Hi you']],
    [
      'a whole document',
      '<!doctype html><html><head><title>T</title></head><body><h1>A</h1><svg><title>x</title></svg>B</body></html>',
      ['A', 'B'],
    ],
    ['a bare angle', 'size < 40 and > 30', ['size < 40 and > 30']],
    ['nothing', '<p> </p><br>', []],
  ])('parses %s', (_, html, expected) => {
    expect(shown(html)).toEqual(expected);
  });

  it('keeps supported styles and rejects invalid colours', () => {
    const [{ runs }] = readMarkup(
      `<span style='color:#FFF;position:fixed'>a</span><span style="color:url(x);font-weight:700">b</span><a href="https://x.example/?a=1&amp;b=2" onclick="c()"><i>d</i></a>`,
    );
    expect(runs).toEqual([
      { text: 'a', color: '#FFF'.toLowerCase() },
      { text: 'b', bold: true },
      { text: 'd', href: 'https://x.example/?a=1&b=2', italic: true },
    ]);
  });
});
