import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';
import { navigate } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { Text } from '#/ui/atoms';
import { type PromoTile } from '../types';
import { CategoryNavStyles } from './CategoryNavStyles';

const maxTiles = 12;

/** A titled grid of tiles, three in a row, each leading to its listing. */
export function CategoryNav({ data, title }: { data: PromoTile[]; title: string }) {
  const styles = CategoryNavStyles(usePalette());
  return (
    <View>
      <Text variant="textBold16" uppercase style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      <View style={styles.grid}>
        {data.slice(0, maxTiles).map((tile) => (
          <Pressable
            key={tile.id}
            accessibilityRole="link"
            accessibilityLabel={tile.name}
            style={styles.card}
            onPress={() => navigate(navigationRoutes.PLP, { [tile.type]: tile.value, title: tile.name })}
          >
            <Image source={tile.thumbnail_url ?? tile.media_url} style={StyleSheet.absoluteFill} />
            <View style={styles.shade} />
            <Text variant="textBold14" uppercase style={styles.name}>
              {tile.name}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}
