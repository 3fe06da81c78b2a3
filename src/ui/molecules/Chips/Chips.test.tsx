import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { navigate } from '#/core/navigation';
import { getLocalStorageItem } from '#/core/storage';
import { recordedEvents } from '#/platform/analyticsRecord';
import { InApp } from '#/ui/testing';
import { Chips, type ChipsProps } from './Chips';

jest.mock('#/core/navigation', () => ({ navigate: jest.fn() }));

type Chip = { name: string; type?: string; value?: string };

const chipsData: Chip[] = [
  { name: 'Shirts' },
  { name: 'Jeans' },
  { name: 'linen', type: 'search_type', value: 'linen' },
];
const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const selected = () => screen.queryAllByRole('button', { selected: true }).length;
const show = (props: Partial<ChipsProps<Chip>> = {}) => {
  const onChange = jest.fn();
  render(<Chips chipsData={chipsData} handleChipStateChange={onChange} {...props} />, { wrapper: InApp });
  return onChange;
};

test('one chip is selected at a time', () => {
  const onChange = show({ defaultChip: 'Shirts' });
  expect(screen.getByRole('button', { name: 'Shirts', selected: true })).toBeTruthy();
  tap('Jeans');
  tap('Jeans');
  expect(screen.getByRole('button', { name: 'Jeans', selected: true })).toBeTruthy();
  expect(selected()).toBe(1);
  expect(onChange.mock.calls).toEqual([[chipsData[1]], [chipsData[1]]]);
});

test('selects and deselects chips with multipleSelect', () => {
  const onChange = show({ multipleSelect: true });
  for (const name of ['Shirts', 'Jeans', 'Shirts']) tap(name);
  expect(selected()).toBe(1);
  expect(onChange).toHaveBeenLastCalledWith(chipsData[0], { Shirts: false, Jeans: true });
});

test('a search chip navigates, is never selected, and is saved to recent searches only with fromSearch', async () => {
  const onChange = show({ multipleSelect: true });
  tap('linen');
  expect(navigate).toHaveBeenLastCalledWith('PLPSearch', expect.objectContaining({ value: 'linen' }));
  expect(await getLocalStorageItem('searchResults')).toEqual({});
  expect([onChange.mock.calls.length, selected()]).toEqual([0, 0]);
  expect(recordedEvents('search_entry_chips_tap')).toHaveLength(1);

  screen.unmount();
  show({ fromSearch: true });
  tap('linen');
  await waitFor(() => expect(navigate).toHaveBeenCalledTimes(2));
  expect(await getLocalStorageItem('searchResults')).toEqual({
    recentSearches: [{ name: 'linen', position: 1, type: 'search_type', value: 'linen' }],
  });
});
