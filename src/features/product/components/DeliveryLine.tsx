import { View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { isIos, stringConstants, svgIconsName } from '#/core/vocabulary';
import { useQuickService } from '#/features/delivery/useQuickService';
import { SvgIcon, Text, Touchable } from '#/ui';
import { isLow, stockOfSize } from '../sizes';
import type { SizeVariant } from '../types';
import { SizesStyles } from './SizesStyles';

type DeliveryLineProps = {
  selectedSize?: SizeVariant | null;
  /** Opens the sheet in which the pincode is changed. */
  onPressPincode?: () => void;
  /** Rendered in the added-to-bag sheet. */
  inAddedToBag?: boolean;
};

/** Delivery estimate for the selected size. */
export function DeliveryLine({ selectedSize, onPressPincode, inAddedToBag = false }: DeliveryLineProps) {
  const palette = usePalette();
  const styles = SizesStyles(palette);
  const pinCode = useAppSelector((state) => state.global.pinCode);
  const days = useAppSelector((state) => Number(state.clickPost.defaultEDD || 0));
  const qcServiceable = useAppSelector((state) => state.clickPost.qcServiceable);
  const { isQcAvailable } = useQuickService();

  const isQuick = qcServiceable && (selectedSize?.total_quick_com_inventory ?? 0) > 0;
  const isFew = !inAddedToBag && !!selectedSize && isLow(stockOfSize(selectedSize, qcServiceable));
  const prefix = inAddedToBag ? stringConstants.addedToBag : '';
  const canChange = isQuick && !inAddedToBag && !!onPressPincode;

  const line = (
    <>
      {!isQuick && (isIos || !isFew) && (
        <SvgIcon name={svgIconsName.DeliverySvg} width={s(18)} height={vs(18)} />
      )}
      <Text variant="textLight12" style={inAddedToBag ? styles.addedLine : styles.line}>
        {prefix}
        {isQuick && (
          <>
            Enjoy{' '}
            <Text variant="textBold12">
              {isQcAvailable ? '60 mins delivery ' : 'delivery by 11\u00a0AM '}
            </Text>
            on{' '}
            {inAddedToBag ? (
              'this style'
            ) : (
              <Text variant="textBold12" style={styles.link}>
                {pinCode}
              </Text>
            )}
          </>
        )}
        {!isQuick && !!days && `Enjoy FREE ${days} ${days === 1 ? 'day' : 'days'} delivery `}
        {!isQuick && !!days && !isFew && 'on this style'}
        {!isQuick && !days && stringConstants.defaultDeliveryMsg}
      </Text>
    </>
  );
  const style = [styles.delivery, inAddedToBag && styles.addedDelivery];
  if (!canChange) return <View style={style}>{line}</View>;
  return (
    <Touchable accessibilityHint="Changes the pincode" onPress={onPressPincode} style={style}>
      {line}
    </Touchable>
  );
}
