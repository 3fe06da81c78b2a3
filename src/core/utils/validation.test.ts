/*
 * Checks the field rules and the URL matcher with accepted and rejected values, then times both
 * patterns on very long input.
 */
import { validateInput, validateURL } from './validation';

// Printable ASCII is required before a field's own rule runs, so "José" fails despite its letters.
// No rule exists for "province", which therefore takes any such text, even an empty one.
test.each([
  ['name', ['Ravi', 'r2'], ['', '123', 'José']],
  ['phone', ['9876543210'], ['98765 43210', '+919876543210', '987654321']],
  ['email', ['a.b+c@shop.co.in'], ['write to a@b.in', 'a@b', 'a@b.in ', '@b.in', 'a@b..in']],
  ['zip', ['400001'], ['40000', '4000011', '40000a']],
  ['city', ['Pune'], ['']],
  ['address1', ['x'.repeat(100)], ['', 'x'.repeat(101), '5 मार्ग']],
  ['insta', ['some_one.1'], ['', 'some one', '@some']],
  ['url', ['shop.in'], ['shop']],
  ['province', ['', 'anything'], ['line\nbreak', '₹']],
])('a field for %s', (kind, valid, invalid) => {
  // Filtering for the wrongly judged values makes a failure list exactly those.
  expect(valid.filter((value) => !validateInput(kind, value))).toEqual([]);
  expect(invalid.filter((value) => validateInput(kind, value))).toEqual([]);
});

test('empty input is valid only for optional fields', () => {
  expect([validateInput('city', undefined), validateInput('province', undefined)]).toEqual([false, true]);
});

test.each([
  ['https://www.example.com/reel/Ab-1_/?igsh=x%3D&n=1#top', true],
  ['HTTP://sub.Example.com:8080/a/b', true],
  ['192.168.0.1/x', true],
  ['ftp://example.com', false],
  ['https://a--1.example.com', true],
  ['https://-example.com', false],
  ['https://example-.com', false],
  ['https://example.c', false],
  ['https://example.com/a b', false],
  ['javascript:alert(1)//example.com', false],
])('%s is a valid URL: %p', (url, valid) => {
  expect(validateURL(url)).toBe(valid);
});

test.each([
  ['https://www.example.com/reel/1', true],
  ['example.com', true],
  ['https://m.example.com/reel/1', false],
  ['https://Example.com/reel/1', false],
  ['example.com?x=1', false],
  ['https://other.com/example.com', false],
])('%s is a URL of example.com: %p', (url, valid) => {
  expect(validateURL(url, 'example.com')).toBe(valid);
});

test('long input is validated quickly', () => {
  const long = 100_000;
  const started = Date.now();
  // The closing "!" or second "@" rules out a match only at the end of the long text, which is
  // where a backtracking pattern would become slow.
  for (const piece of ['a', 'a.', 'a-', '-', '/', '1.', '@', '@a.', '.']) {
    const text = piece.repeat(long);
    expect(validateURL(`https://${text}!`)).toBe(false);
    expect(validateInput('email', `a@${text}@`)).toBe(false);
  }
  expect(Date.now() - started).toBeLessThan(2000);
});
