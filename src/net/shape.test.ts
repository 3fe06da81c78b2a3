import { recordsOf, required, withDefaults } from './shape';

const defaults = { list: [], count: 0, name: '', info: {} };

test.each([
  [null, defaults],
  [['a list'], defaults],
  [{ list: null, count: Number.NaN, name: {}, info: [] }, defaults],
  [
    { list: [1], count: 2, name: 'a', info: { b: 1 }, extra: true },
    { list: [1], count: 2, name: 'a', info: { b: 1 }, extra: true },
  ],
])('withDefaults(%j)', (value, expected) => {
  expect(withDefaults<object>(value, defaults)).toEqual(expected);
});

test('a list keeps only its objects', () => {
  expect(recordsOf([{ id: 1 }, null, 'text', []] as object[])).toEqual([{ id: 1 }]);
  expect(recordsOf({ length: 1 } as never)).toEqual([]);
});

test('a required field may be 0 but not missing', () => {
  expect(required({ total: 0 }, 'total')).toEqual({ total: 0 });
  for (const value of [{}, { total: null }, null, []]) {
    expect(() => required(value as unknown as { total: number }, 'total')).toThrow('malformed response');
  }
});
