import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { type AppDispatch, useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui/atoms';
import { CategoryNav } from '../components/CategoryNav';
import { fetchFeaturedCategories, fetchHeroCarouselData } from '../homeApi';
import { setFeaturedCategories, setHeroCarouselData } from '../homeSlice';
import { HomeStyles } from './HomeStyles';

async function loadHome(dispatch: AppDispatch) {
  const [tiles, categories] = await Promise.all([fetchHeroCarouselData(), fetchFeaturedCategories()]);
  dispatch(setHeroCarouselData(tiles));
  dispatch(setFeaturedCategories({ data: categories }));
}

export function Home() {
  const dispatch = useAppDispatch();
  const styles = HomeStyles(usePalette());
  const tiles = useAppSelector((state) => state.home.heroCarouselData);
  const categories = useAppSelector((state) => state.home.featuredCategories);
  const [failed, setFailed] = useState(false);

  const load = () => {
    setFailed(false);
    loadHome(dispatch).catch(() => setFailed(true));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(load, []);

  if (failed) {
    return (
      <View style={styles.message}>
        <Text>Could not load the content</Text>
        <Pressable accessibilityRole="button" onPress={load} style={styles.retry}>
          <Text variant="textBold14">Try again</Text>
        </Pressable>
      </View>
    );
  }
  return (
    <ScrollView style={styles.container}>
      <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
        {tiles.map((tile) => (
          <Image key={tile.id} source={tile.thumbnail_url ?? tile.media_url} style={styles.hero} />
        ))}
      </ScrollView>
      <CategoryNav data={categories} title={stringConstants.featuredCategories} />
    </ScrollView>
  );
}
