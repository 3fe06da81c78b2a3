import { View } from 'react-native';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Tooltip } from '#/ui';
import { setShowOOSErrorToast } from '../cartSlice';
import { cartStyles } from './cartStyles';

/** Says why the pay button did nothing. Belongs right above the footer. */
export function StockNotice() {
  const styles = cartStyles(usePalette());
  const dispatch = useAppDispatch();
  const isShown = useAppSelector((state) => state.cart.showOOSErrorToast);
  return (
    <View>
      <Tooltip
        content={stringConstants.outOfStockDesc}
        placement="bottom"
        position="right"
        showArrow={false}
        autoShow={isShown}
        callback={() => dispatch(setShowOOSErrorToast(false))}
        containerStyle={styles.notice}
      />
    </View>
  );
}
