import { getCities, getStates } from '#/core/utils/places';
import type { StoreFacility } from './types';

export type StateSection = { state: string; stores: StoreFacility[] };

const wordsOf = (name: string) => name.toLowerCase().split(' ');

/** One word matches the start of any word of the name; several must match the start of the whole name. */
function matches(name: string, query: string) {
  return query.includes(' ')
    ? name.toLowerCase().startsWith(query)
    : wordsOf(name).some((word) => word.startsWith(query));
}

/** The sections and cities that a search text leaves, and the state whose section starts open. */
export function searchStores(stores: readonly StoreFacility[], text: string) {
  const query = text.trim().toLowerCase();
  const states = getStates(stores).filter((state) => matches(state, query));
  const cities = getCities(stores).filter((city) => matches(city, query));
  const inCities = stores.filter(({ city }) => cities.includes(city));

  // Once the text names a state, every section lists all its stores.
  const listed = states.length ? stores : inCities;
  const sections = [...new Set([...states, ...getStates(inCities)])]
    .sort()
    .map((state): StateSection => ({ state, stores: listed.filter((store) => store.state === state) }));

  function pickState() {
    if (!query) return undefined;
    if (sections.length === 1) return sections[0].state;
    const named = cities.find((city) => city.toLowerCase() === query || wordsOf(city).includes(query));
    return states.at(0) ?? stores.find(({ city }) => city === named)?.state;
  }

  return { sections, cities, pickedState: pickState() };
}
