import { LinearGradient } from 'expo-linear-gradient';
import { useRef } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { navigateToPLP2 } from '#/core/utils/listings';
import { navigationRoutes } from '#/core/vocabulary';
import { Text } from '#/ui/atoms';
import { BannerCard } from '#/ui/atoms/BannerCard/BannerCard';
import { logPromotionChoice, logPromotionView } from '../promotions';
import { type PromoTile } from '../types';
import { useViewedRows } from '../useViewedRows';
import { CategoryNavStyles, categoryCard, rowHeight } from './CategoryNavStyles';
import { LoadFailed } from './LoadFailed';

const maxTiles = 12;
const columns = 3;

/** Names stand on garments of any colour, white ones too. */
const nameShade = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.6)'] as const;

const inRows = (tiles: PromoTile[]) =>
  Array.from({ length: Math.ceil(tiles.length / columns) }, (_, row) =>
    tiles.slice(row * columns, (row + 1) * columns),
  );

type CategoryNavProps = {
  /** The section's name in the analytics. */
  widget: string;
  data: PromoTile[];
  title: string;
  /** Where the countdown of a card stands. */
  timerPosition?: string;
  /** It stands on the sale's page. */
  isSalePage?: boolean;
  /** Films are there only while this holds. Pictures stay: they would be missed at the edge of the screen. */
  isInViewport?: boolean;
  isLoading?: boolean;
  /** Loads the tiles again. */
  handleRefetch?: () => void;
};

/** A titled grid of tiles, three in a row, each leading to its listing. */
export function CategoryNav({
  widget,
  data,
  title,
  timerPosition,
  isSalePage = false,
  isInViewport = false,
  isLoading = false,
  handleRefetch,
}: CategoryNavProps) {
  const palette = usePalette();
  const styles = CategoryNavStyles(palette);
  const dispatch = useAppDispatch();
  const isPlusStore = useAppSelector((state) => state.global.isPlusStore);
  const rows = inRows(data.slice(0, maxTiles));

  const promotion = (page: string, { name, value }: PromoTile) => ({
    name: `${page}_${widget}_${name || value}`,
    slot: widget,
  });
  const grid = useRef<View>(null);
  useViewedRows(grid, { count: rows.length, height: rowHeight }, (viewed) => {
    const page = isPlusStore ? 'Plus_Home' : 'Home';
    for (const tile of viewed.flatMap((row) => rows[row] ?? [])) {
      logPromotionView(promotion(isSalePage ? 'Sale' : page, tile));
    }
  });

  const open = (tile: PromoTile) => {
    if (tile.is_sale_banner) {
      navigate(navigationRoutes.SaleHome);
    } else {
      const { type: key, value, name, filters } = tile;
      navigateToPLP2({ key, value, title: name, filters, fromSale: isSalePage, dispatch });
    }
    if (isSalePage) addFirebaseEvent(eventName.sale_page_offers_click);
    logPromotionChoice(promotion(isSalePage ? 'Sale' : 'Home', tile));
  };

  return (
    <View>
      <Text variant="textBold16" uppercase style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      <View ref={grid} collapsable={false}>
        {rows.map((row) => (
          <View key={row[0].id} style={styles.row}>
            {row.map((tile) => (
              <View key={tile.id}>
                <BannerCard
                  {...categoryCard}
                  mediaType={tile.media_type}
                  url={tile.media_url}
                  thumbnailUrl={tile.thumbnail_url}
                  needOverlay
                  showTimer={!!tile.sale_end_time}
                  timerEndDate={tile.sale_end_time}
                  timerPosition={timerPosition}
                  isInViewport
                  isVideoInViewport={isInViewport || tile.media_type !== 'video'}
                  onPress={() => open(tile)}
                  accessibilityLabel={tile.name || tile.value}
                />
                <LinearGradient colors={nameShade} aria-hidden style={styles.foot}>
                  <Text variant="textBold14" uppercase numberOfLines={2} style={styles.name}>
                    {tile.name}
                  </Text>
                </LinearGradient>
              </View>
            ))}
          </View>
        ))}
      </View>
      {!rows.length && isLoading && (
        <ActivityIndicator
          accessibilityLabel={`Loading ${title}`}
          color={palette.primaryText}
          style={styles.loading}
        />
      )}
      {!rows.length && !isLoading && <LoadFailed onRetry={handleRefetch} />}
    </View>
  );
}
