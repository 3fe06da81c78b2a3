import { useEffect, useState } from 'react';
import { useAppSelector } from '#/core/store';
import { logFailure } from '#/net';
import { NewAddressApi } from './NewAddressApi';
import type { PlaceResult } from './types';

export const minQueryLength = 4;
const typingPause = 500;

export class SearchCache<Data> {
  private readonly entries = new Map<string, { data: Data; timestamp: number }>();

  constructor(private readonly ttl = 300_000) {}

  get(query: string) {
    const entry = this.entries.get(query);
    return entry && Date.now() - entry.timestamp <= this.ttl ? entry.data : null;
  }

  set(query: string, data: Data) {
    this.entries.set(query, { data, timestamp: Date.now() });
  }
}

/** An equal name first, then a name that starts with the query, then a name and an address that contain it. */
export function rankSearchResults(results: PlaceResult[], query: string) {
  const wanted = query.toLowerCase();
  const score = (place: PlaceResult) => {
    const name = place.name.toLowerCase();
    const matches = [
      name === wanted,
      name.startsWith(wanted),
      name.includes(wanted),
      place.address.toLowerCase().includes(wanted),
    ];
    return matches.reduce((sum, isMatch) => sum * 2 + Number(isMatch), 0);
  };
  return [...results].sort((a, b) => score(b) - score(a));
}

type Search = { status: 'idle' | 'loading' | 'done' | 'failed'; results: PlaceResult[] };
const idle: Search = { status: 'idle', results: [] };

/** Searches after a pause in typing, or at once through `searchNow`. Only the newest text's response counts. */
export function usePlaceSearch() {
  const token = useAppSelector((state) => state.login.loginAccessToken);
  const [cache] = useState(() => new SearchCache<PlaceResult[]>());
  const [query, setQuery] = useState({ text: '', delay: 0 });
  const [search, setSearch] = useState(idle);

  useEffect(() => {
    const { text, delay } = query;
    if (text.trim().length < minQueryLength) return setSearch(idle);
    let isCurrent = true;
    const timer = setTimeout(async () => {
      setSearch(({ results }) => ({ status: 'loading', results }));
      try {
        let places = cache.get(text);
        if (!places) {
          places = await NewAddressApi.searchPlace(text, token);
          cache.set(text, places);
        }
        if (isCurrent) setSearch({ status: 'done', results: rankSearchResults(places, text) });
      } catch (error) {
        logFailure('place search', error);
        if (isCurrent) setSearch({ status: 'failed', results: [] });
      }
    }, delay);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [query, token, cache]);

  return {
    ...search,
    text: query.text,
    setText: (text: string) => setQuery({ text, delay: typingPause }),
    searchNow: (text = query.text) => setQuery({ text, delay: 0 }),
  };
}
