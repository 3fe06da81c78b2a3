import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { roundOff } from '#/core/utils/prices';
import { Text } from '../Text/Text';
import { PriceViewStyles } from './PriceViewStyles';

export type PriceViewProps = {
  /** List price in rupees; 0 is treated as absent. */
  productPrice?: number | null;
  /** Selling price; 0 is treated as absent. */
  discountedPrice?: number | null;
  textVariant?: TextVariant;
  discountTextVariant?: TextVariant;
  /** White text, for use over images and videos. */
  showWhiteTheme?: boolean;
  showFreePrice?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

const inRupees = (amount: number) => `₹${roundOff(amount)}`;

/** Selling price, preceded by the struck-through list price if the two differ. */
export function PriceView({
  productPrice,
  discountedPrice,
  textVariant = 'tabIcon',
  discountTextVariant = 'textMedium16',
  showWhiteTheme = false,
  showFreePrice = false,
  containerStyle,
}: PriceViewProps) {
  const styles = PriceViewStyles(usePalette());
  const colour = showWhiteTheme && styles.white;
  const listPrice = productPrice || discountedPrice;
  const isListPriceShown = showFreePrice || (!!productPrice && productPrice !== discountedPrice);
  const isStruck = showFreePrice || !!discountedPrice;
  return (
    <View style={[styles.container, containerStyle]}>
      {isListPriceShown && !!listPrice && (
        <Text
          variant={textVariant}
          accessibilityLabel={isStruck ? `List price ${inRupees(listPrice)}` : undefined}
          style={[styles.listPrice, isStruck && styles.struck, colour]}
        >
          {inRupees(listPrice)}
        </Text>
      )}
      {!!discountedPrice && (
        <Text variant={discountTextVariant} style={colour}>
          {showFreePrice ? 'FREE' : inRupees(discountedPrice)}
        </Text>
      )}
    </View>
  );
}
