import { useEffect } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { type RootState, useAppSelector, useAppStore, usePalette } from '#/core/store';
import { SvgIcon, Text } from '#/ui';
import { fetchLuckySizeItems } from '../luckySizeSlice';
import { AddOnRail, AddOnShimmers, useNotInBag } from './AddOnRail';
import { AddOnsStyles } from './AddOnsStyles';
import { cartStyles } from './cartStyles';

export const selectHasLuckySizes = (state: RootState) => state.luckySize.luckySizeProductList.length > 2;

/** Deals in the shopper's sizes. While there are none, they are requested again at each change of the bag. */
export function LuckySize({ onPressAddToCart }: { onPressAddToCart: () => void }) {
  const palette = usePalette();
  const styles = cartStyles(palette);
  const store = useAppStore();
  const deals = useAppSelector((state) => state.luckySize);
  const products = useNotInBag(deals.luckySizeProductList);
  const hasEnough = useAppSelector(selectHasLuckySizes);
  const userId = useAppSelector((state) => state.global.userId);
  const units = useAppSelector((state) => state.cart.quantity);

  useEffect(() => {
    const isWanted = units > 0 || !!userId;
    if (isWanted && !store.getState().luckySize.luckySizeProductList.length) {
      store.dispatch(fetchLuckySizeItems());
    }
  }, [store, userId, units]);

  if (deals.isLoading) return <AddOnShimmers />;
  if (!hasEnough || !products.length) return null;
  return (
    <>
      <Text variant="h2" accessibilityRole="header" style={styles.heading}>
        STEAL DEALS
      </Text>
      <View style={AddOnsStyles(palette).deal}>
        <SvgIcon name="LuckySizeSVG" width={40} height={40} />
        <View style={styles.rowTexts}>
          <Text variant="textBold12" style={styles.accent}>
            Special rewards unlocked
          </Text>
          <Text variant="textRegular12">
            {deals.topwearSize || deals.bottomwearSize
              ? 'Your preferred sizes are available'
              : 'Pick any one of these items'}
          </Text>
        </View>
      </View>
      <AddOnRail
        data={products}
        onPressProduct={() => addFirebaseEvent(eventName.cart_lucky_size_product_tap)}
        onPressAddToCart={onPressAddToCart}
      />
    </>
  );
}
