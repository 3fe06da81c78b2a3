import { memo, useCallback, useRef } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { useLatest } from '#/core/hooks/useLatest';
import { navigate } from '#/core/navigation';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { navigationRoutes } from '#/core/vocabulary';
import { navigateToPLP2 } from '#/features/listing/openListing';
import { SectionFailed, Text } from '#/ui';
import { useInFrontDeferred } from '#/ui/hooks/useInFront';
import { useViewedRows } from '#/ui/hooks/useViewedRows';
import { logPromotionChoice, logPromotionView } from '../promotions';
import type { PromoTile } from '../types';
import { CategoryCard } from './CategoryCard';
import { CategoryNavStyles, rowHeight } from './CategoryNavStyles';

const maxTiles = 12;
const columns = 3;

const inRows = (tiles: PromoTile[]) =>
  Array.from({ length: Math.ceil(tiles.length / columns) }, (_, row) =>
    tiles.slice(row * columns, (row + 1) * columns),
  );

type CategoryNavProps = {
  /** The section's name in the analytics. */
  widget: string;
  data: PromoTile[];
  title: string;
  /** Position of a card's countdown. */
  timerPosition?: string;
  /** Rendered on the sale page. */
  isSalePage?: boolean;
  /** Videos play only while true. */
  isInViewport?: boolean;
  isLoading?: boolean;
  /** Loads the tiles again. */
  handleRefetch?: () => void;
};

/** A titled grid of tiles, three in a row, each leading to its listing. */
export const CategoryNav = memo(function CategoryNav({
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
  const inFront = useInFrontDeferred();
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

  const open = useLatest((tile: PromoTile) => {
    if (tile.is_sale_banner) {
      navigate(navigationRoutes.SaleHome);
    } else {
      const { type: key, value, name, filters } = tile;
      navigateToPLP2({ key, value, title: name, filters, fromSale: isSalePage, dispatch });
    }
    if (isSalePage) addFirebaseEvent(eventName.sale_page_offers_click);
    logPromotionChoice(promotion(isSalePage ? 'Sale' : 'Home', tile));
  });
  const press = useCallback((tile: PromoTile) => open.current(tile), [open]);

  return (
    <View>
      <Text variant="textBold16" uppercase style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      <View ref={grid} collapsable={false}>
        {rows.map((row) => (
          <View key={row[0].id} style={styles.row}>
            {row.map((tile) => (
              <CategoryCard
                key={tile.id}
                tile={tile}
                timerPosition={timerPosition}
                isPlaying={inFront && isInViewport && tile.media_type === 'video'}
                onPress={press}
              />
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
      {!rows.length && !isLoading && <SectionFailed onRetry={handleRefetch} />}
    </View>
  );
});
