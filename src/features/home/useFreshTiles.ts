import { useRef } from 'react';
import { useOnReturn } from '#/core/hooks/useOnReturn';
import { freshFor, useAppStore } from '#/core/store';
import { attempt, loadMessageBar } from '#/features/startup/stages';
import { loadCarousel, loadCategories } from './loadTiles';

/** Renews the tiles when Home comes back to the front after a few minutes. The old ones stay until the new ones arrive. */
export function useFreshTiles() {
  const store = useAppStore();
  const loadedAt = useRef(Date.now());
  useOnReturn(() => {
    if (Date.now() - loadedAt.current < freshFor) return;
    loadedAt.current = Date.now();
    const { isPlusStore } = store.getState().global;
    attempt('carousel', loadCarousel(store, isPlusStore));
    attempt('message bar', loadMessageBar(store));
    attempt('categories', loadCategories(store, isPlusStore));
  });
}
