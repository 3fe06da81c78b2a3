/*
 * Shows `Chips` with single and multiple selection, as wrapped searches and while loading, next to
 * `ChipsShimmers` on its own.
 */
import { Chips } from '#/ui/molecules/Chips/Chips';
import { ChipsShimmers } from '#/ui/molecules/Chips/ChipsShimmers';
import type { Example } from '../types';

const types = ['All', 'Shirts', 'T-Shirts', 'Trousers', 'Overshirt', 'Jeans', 'Sweaters', 'Shoes'];
/**
 * Positions count from 1: `All` gets 1 and `Shoes` gets 8.
 */
const chipsData = types.map((name, index) => ({ name, position: index + 1, value: '' }));
/**
 * Searches all share position 1, so only `name` and `value`, which are equal, tell them apart.
 */
const searches = ['white shirt', 'cargo', 'linen', 'polo', 'black jeans', 'new'].map((name) => ({
  name,
  position: 1,
  type: 'search_type',
  value: name,
}));

export const title = 'Chips';
export const examples: Example[] = [
  { name: 'Single selection', Show: () => <Chips chipsData={chipsData} defaultChip="All" /> },
  { name: 'Multiple selection', Show: () => <Chips chipsData={chipsData} multipleSelect showBottomBorder /> },
  {
    name: 'Searches with a title, in lines',
    Show: () => <Chips chipsData={searches} headerTitle="Trending searches" capitalizeChips wrap />,
  },
  { name: 'Loading', Show: () => <Chips chipsData={[]} isChipsLoading /> },
  { name: 'ChipsShimmers', Show: () => <ChipsShimmers /> },
];
