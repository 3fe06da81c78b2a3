import { ActivityIndicator, View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { fetchSizeInfo } from '#/features/product/pdpSlice';
import type { SizeVariant } from '#/features/product/types';
import { SectionFailed, Text, Touchable } from '#/ui';
import { SheetStyles } from './SheetStyles';

type Props = {
  productId: number;
  selected?: SizeVariant;
  onSelect: (variantId: SizeVariant['variant_id']) => void;
};

export function ExchangeSizes({ productId, selected, onSelect }: Props) {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = SheetStyles(palette);
  const variants = useAppSelector((state) => state.pdp.sizeInfoData[productId]?.variants);
  const isLoading = useAppSelector((state) => state.pdp.sizeInfoStatus[productId] === 'loading');

  if (!variants && isLoading) return <ActivityIndicator color={palette.primaryText} />;
  if (!variants) return <SectionFailed onRetry={() => dispatch(fetchSizeInfo(productId))} />;
  return (
    <View role="radiogroup" style={styles.sizes}>
      {variants.map(({ variant_id, size, total_omni_inventory }) => {
        const isSoldOut = !(total_omni_inventory > 0);
        const isChosen = variant_id === selected?.variant_id;
        const label = size ?? 'One size';
        return (
          <Touchable
            key={variant_id}
            accessibilityRole="radio"
            accessibilityLabel={`Size ${label}${isSoldOut ? ', sold out' : ''}`}
            aria-checked={isChosen}
            disabled={isSoldOut}
            onPress={() => onSelect(variant_id)}
            style={[styles.size, isChosen && styles.chosenSize, isSoldOut && styles.soldOut]}
          >
            <Text
              variant="textLight14"
              uppercase
              style={[isChosen && styles.chosenSizeLabel, isSoldOut && styles.soldOutLabel]}
            >
              {label}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}
