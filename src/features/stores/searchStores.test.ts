import { searchStores } from './searchStores';

const stores = [
  ['Pune', 'Maharashtra'],
  ['Navi Mumbai', 'Maharashtra'],
  ['Mumbai', 'Maharashtra'],
  ['Pune', 'Maharashtra'],
  ['Bengaluru', 'Karnataka'],
  ['Mysuru', 'Karnataka'],
  ['Kochi', 'Kerala'],
  ['Kolkata', 'West Bengal'],
  ['New Town', 'West Bengal'],
  ['New Delhi', 'Delhi'],
].map(([city, state], id) => ({ id, name: '', address: '', city, state }));

test.each([
  [' ', 'Delhi 1, Karnataka 2, Kerala 1, Maharashtra 4, West Bengal 2', undefined],
  ['PUNE', 'Maharashtra 2', 'Maharashtra'],
  [' Pune ', 'Maharashtra 2', 'Maharashtra'],
  ['mumbai', 'Maharashtra 2', 'Maharashtra'],
  ['navi mum', 'Maharashtra 1', 'Maharashtra'],
  ['avi', '', undefined],
  ['kar', 'Karnataka 2', 'Karnataka'],
  ['beng', 'Karnataka 2, West Bengal 2', 'West Bengal'],
  ['ko', 'Kerala 1, West Bengal 1', undefined],
  ['new', 'Delhi 1, West Bengal 1', 'Delhi'],
])('"%s" lists "%s" and opens %s', (text, listed, opened) => {
  const { sections, pickedState } = searchStores(stores, text);
  expect(sections.map((section) => `${section.state} ${section.stores.length}`).join(', ')).toBe(listed);
  expect(pickedState).toBe(opened);
});
