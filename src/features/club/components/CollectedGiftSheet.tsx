import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { ActionButton } from '#/features/account/components/ActionButton';
import { AnimatedBottomSheet, SvgIcon, Text } from '#/ui';
import type { StreakOrder } from '../types';
import { OrderTile, TileRow } from './ProductTiles';
import { QueltoXRedeemStyles } from './QueltoXRedeemStyles';

/** The order that a gift came with; closed without `order`. */
export function CollectedGiftSheet({ order, onClose }: { order?: StreakOrder; onClose: () => void }) {
  const palette = usePalette();
  const styles = QueltoXRedeemStyles(palette);
  return (
    <AnimatedBottomSheet isOpen={!!order} backdropOnPress={onClose} height={vs(360)}>
      <View style={styles.sheet}>
        <View style={styles.head}>
          <SvgIcon
            name={svgIconsName.GiftBoxNotRoundSvg}
            width={s(18)}
            height={s(18)}
            primaryColor={palette.tertiaryColor}
          />
          <Text variant="textBold16" uppercase accessibilityRole="header">
            {stringConstants.freeGiftCollected}
          </Text>
        </View>
        <Text variant="textLight14" style={styles.centred}>{`on order : ${order?.order_number}`}</Text>
        <View style={styles.body}>
          <TileRow>
            {order?.line_items_info.map(({ product_id, price }, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: two sizes of one product are two lines, and lines never move
              <OrderTile key={index} productId={product_id}>
                <Text
                  variant="textBold12"
                  style={price === 0 && styles.accent}
                >{`₹ ${price || 'FREE'}`}</Text>
              </OrderTile>
            ))}
          </TileRow>
        </View>
        <ActionButton title={stringConstants.close} onPress={onClose} />
      </View>
    </AnimatedBottomSheet>
  );
}
