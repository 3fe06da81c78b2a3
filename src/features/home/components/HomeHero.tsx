import { Image } from 'expo-image';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { DeliveryPromise } from './DeliveryPromise';
import { HomeHeroStyles } from './HomeHeroStyles';
import { LoadFailed } from './LoadFailed';

type HomeHeroProps = {
  isPlaying: boolean;
  isInViewport: boolean;
  isLoading: boolean;
  onRetry: () => void;
};

/** The carousel that the home tab opens with. Without it the shopper still finds the search and the delivery promise. */
export function HomeHero({ isLoading, onRetry }: HomeHeroProps) {
  const palette = usePalette();
  const styles = HomeHeroStyles(palette);
  const tiles = useAppSelector((state) => state.home.heroCarouselData);

  if (tiles.length) {
    return (
      <ScrollView horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
        {tiles.map((tile) => (
          <Image key={tile.id} source={tile.thumbnail_url ?? tile.media_url} style={styles.hero} />
        ))}
        <View style={{ position: 'absolute', width: 412, padding: 16, backgroundColor: '#0008' }}>
          <DeliveryPromise />
        </View>
      </ScrollView>
    );
  }
  return (
    <View style={styles.fallback}>
      <DeliveryPromise />
      {isLoading ? <ActivityIndicator color={palette.white} /> : <LoadFailed onRetry={onRetry} />}
    </View>
  );
}
