/*
 * Checks which URLs count as first-party, then executes a generated script to prove that its
 * values survive escaping.
 */
import { isOwnPage, ownOrigins } from '#/core/utils/ownSite';
import { pageScript } from './pageScript';

const [own] = ownOrigins;

it.each([
  ['a page of the shop', `${own}/account`, true],
  ['its second site', 'https://www.quelto-it.example/', true],
  ['a name that begins like it', `${own}.evil.example/`, false],
  ['a page that names it', `https://pay.example/?back=${own}/`, false],
  ['the same without its lock', 'http://www.quelto.example/', false],
])('classifies %s', (_, url, isOwn) => expect(isOwnPage(url)).toBe(isOwn));

it('passes values unchanged and runs only on first-party pages', () => {
  // Combines quotes, a comment, a closing tag, a line separator, a backslash and template syntax.
  const token = `"); alert('1') // </script>\u2028 \\ \${x}`;
  const script = pageScript('({ token }) => seen.push(token)', { token });
  const seen: string[] = [];
  // The `location` parameter shadows the global one, so each run can pretend to be on another
  // origin.
  const runAt = (origin: string) => new Function('location', 'seen', script)({ origin }, seen);
  runAt('https://evil.example');
  expect(seen).toEqual([]);
  runAt(own);
  expect(seen).toEqual([token]);
  expect(script).not.toContain('</script>');
});
