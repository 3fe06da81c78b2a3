/*
 * Tests the section group with a real store and the recorded analytics events. A test renders it
 * through show, which returns a function that rerenders the same group with changed props, then
 * presses headers by title and reads which bodies are visible. The cases cover opening and
 * closing, default expansion and long value lists.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { createStore } from '#/app/store';
import { forgetEvents, recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import { CollapsibleGroup, type CollapsibleGroupProps } from './CollapsibleGroup';

type Row = { name: string; GAEventName: string };
const rows: Row[] = ['Details', 'Reviews', 'Returns'].map((name) => ({ name, GAEventName: `open ${name}` }));

function show<Entry extends object>(props: CollapsibleGroupProps<Entry>) {
  // Uses the store declared below, which is set by the time of the first call. Rerenders share
  // that store.
  const group = (more: Partial<CollapsibleGroupProps<Entry>> = {}) => (
    <InApp store={store}>
      <CollapsibleGroup {...props} {...more} />
    </InApp>
  );
  const store = createStore();
  const { rerender } = render(group());
  return (more: Partial<CollapsibleGroupProps<Entry>>) => rerender(group(more));
}

const body = ({ name }: Row) => <Text>About {name}</Text>;
/**
 * The JSX text yields two children, "About " and the name, so index 1 is the name alone.
 */
const bodies = () => screen.queryAllByText(/^About/).map(({ children }) => children[1]);
const tap = (title: string) => fireEvent.press(screen.getByRole('button', { name: title }));

beforeEach(forgetEvents);

// The taps are Details, Reviews, Reviews. Without accordion only the two openings are logged; in
// accordion mode the closing tap counts too, which makes three.
it.each([
  { accordion: false, open: [['Details'], ['Details', 'Reviews'], ['Details']], events: 2 },
  { accordion: true, open: [['Details'], ['Reviews'], []], events: 3 },
])('opens and closes sections, accordion: $accordion', ({ accordion, open, events }) => {
  const seen: Record<string, boolean>[] = [];
  show({
    data: rows,
    titleKey: 'name',
    children: body,
    accordion,
    logExpansions: true,
    handleOnCollapseOpen: (map) => seen.push(map),
  });
  expect(bodies()).toEqual([]);
  expect(seen).toEqual([{ Details: false, Reviews: false, Returns: false }]);

  const after = ['Details', 'Reviews', 'Reviews'].map((title) => {
    tap(title);
    return bodies();
  });
  expect(after).toEqual(open);
  expect(recordedEvents()).toHaveLength(events);
  // One call on mount plus one for each of the three taps makes 4. Accordion mode keeps its open
  // section in separate state, so the map never changes after mount.
  expect(seen).toHaveLength(accordion ? 1 : 4);
});

it.each([
  { accordion: false, open: ['Reviews', 'Returns'] },
  { accordion: true, open: ['Returns'] },
])('expands default sections without collapsing any, accordion: $accordion', ({ accordion, open }) => {
  const by = (...names: string[]) => ({ getExpandedByDefault: ({ name }: Row) => names.includes(name) });
  const change = show({
    data: rows,
    titleKey: 'name',
    children: body,
    accordion,
    expandByDefault: true,
    ...by('Reviews', 'Returns'),
  });
  // Both sections ask to open; in accordion mode the later one, Returns, replaces Reviews.
  expect(bodies()).toEqual(open);
  // Withdrawing the defaults and restoring one must not toggle what is already open.
  change(by());
  change(by('Returns'));
  expect(bodies()).toEqual(open);
});

it('shows View More for long value lists, except prices', () => {
  const values = Array.from({ length: 11 }, (_, index) => `${index}`);
  // Only the first pair qualifies for View More: it has 11 values, the second has exactly the 10
  // allowed, and prices are exempt.
  const data: [string, string[]][] = [
    ['occassion', values],
    ['color', values.slice(1)],
    ['price', values],
  ];
  const toggleExpandList = jest.fn();
  const change = show({
    data,
    titleKey: 0,
    children: ([, all], isListExpanded) => <Text>{isListExpanded ? all.length : 'some'}</Text>,
    displayCount: true,
    // Differs from the list length on purpose: 11 values give 7, shown as (07).
    getCount: ([, all]) => all.length - 4,
    isViewAll: true,
    toggleExpandList,
  });
  expect(screen.getAllByText(/^\(\d+\)$/).map(({ children }) => children.join(''))).toEqual([
    '(07)',
    '(06)',
    '(07)',
  ]);
  for (const title of ['occasion, 7', 'color, 6', 'price, 7']) tap(title);
  fireEvent.press(screen.getByText('View More'));
  // The callback gets the raw title, not the corrected spelling in the header, so it matches the
  // keys of expandedLists.
  expect(toggleExpandList).toHaveBeenCalledWith('occassion');
  change({ expandedLists: { occassion: true } });
  expect(screen.getByText('View Less')).toBeTruthy();
  expect(screen.getByText('11')).toBeTruthy();
});
