import { Image } from 'expo-image';
import { Pressable, ScrollView, View } from 'react-native';
import { useSplashScreen } from '#/core/startup';
import { useAppSelector, usePalette } from '#/core/store';
import { imgUrls, stringConstants } from '#/core/vocabulary';
import { Text } from '#/ui/atoms';
import { CategoryNav } from '../components/CategoryNav';
import { HomeStyles } from './HomeStyles';

export function Home() {
  const { isHomePageLoading, fetchInitialData } = useSplashScreen();
  const styles = HomeStyles(usePalette());
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  const isStoreLoading = useAppSelector((state) => state.home.isHomeLoading);
  const tiles = useAppSelector((state) => state.home.heroCarouselData);
  const categories = useAppSelector((state) => state.home.featuredCategories);

  if (isHomePageLoading || isStoreLoading) {
    return (
      <View style={styles.message}>
        <Image
          source={isDark ? imgUrls.logoDarkLoader : imgUrls.logoLoader}
          style={styles.logo}
          accessibilityLabel="Loading"
        />
      </View>
    );
  }
  if (!tiles.length) {
    return (
      <View style={styles.message}>
        <Text>Could not load the content</Text>
        <Pressable accessibilityRole="button" onPress={fetchInitialData} style={styles.retry}>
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
