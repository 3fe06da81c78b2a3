/**
 * Checks that importing the kit leaves `Timer` unloaded until its export is read; the mock factory
 * records the load.
 */
const loaded: string[] = [];
jest.mock('./organisms/Timer/Timer', () => {
  loaded.push('Timer');
  return { Timer: () => null };
});

it('loads a component when it is first used', () => {
  const kit = require('#/ui') as typeof import('#/ui');
  expect(Object.keys(kit)).toContain('Timer');
  expect(loaded).toEqual([]);
  expect(kit.Timer).toBe(require('./organisms').Timer);
  expect(loaded).toEqual(['Timer']);
});
