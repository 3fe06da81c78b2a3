import { createStore } from '#/app/store';
import { setIsPlusStore } from '#/core/globalSlice';
import { testBackend } from '../../../backend/testing';
import { loadCarousel, loadCategories } from './loadTiles';

const backend = testBackend();

test('tiles that arrive after a store switch are dropped', async () => {
  const store = createStore();
  const load = (isPlusStore: boolean) =>
    Promise.all([loadCarousel(store, isPlusStore), loadCategories(store, isPlusStore)]);
  const paths = ['/admin/v5/home/carousel/', '/admin/v4/home/featured-category/'];
  const releases = paths.map((path) => backend.fail(path, { held: true }));

  const late = load(false);
  store.dispatch(setIsPlusStore(true));
  await load(true);
  const { heroCarouselData, featuredCategories } = store.getState().home;
  expect(heroCarouselData).not.toEqual([]);
  expect(featuredCategories).not.toEqual([]);
  await Promise.all(releases.map((release) => release()));
  await late;
  expect(store.getState().home).toMatchObject({ heroCarouselData, featuredCategories });
});
