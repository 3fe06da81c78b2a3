import { View } from 'react-native';
import { recordLog } from '#/core/analytics';
import { useAppSelector, usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { useQuickService } from '#/features/delivery/useQuickService';
import { SvgIcon, Text, Touchable } from '#/ui';
import { isLow, isQuick, sizeLabel, stockOfSize } from '../sizes';
import type { SizeInfo, SizeVariant } from '../types';
import { DeliveryLine } from './DeliveryLine';
import { OutOfStock, QuickStrip } from './SizeNotes';
import { SizesStyles } from './SizesStyles';
import { SizesTitle } from './SizesTitle';

type SizesProps = {
  sizeInfo: SizeInfo;
  productType: string;
  selectedSize?: SizeVariant | null;
  setSelectedSize: (size: SizeVariant | null) => void;
  /** The selected size is sold out or, without a selection, the whole product. */
  isSoldOut: boolean;
  onPressSizeChart: () => void;
  onPressNotifyMe: () => void;
  onPressPincode?: () => void;
};

/** Size selector with stock notes and the selected size's delivery estimate. */
export function Sizes({
  sizeInfo,
  productType,
  selectedSize,
  setSelectedSize,
  isSoldOut,
  onPressSizeChart,
  onPressNotifyMe,
  onPressPincode,
}: SizesProps) {
  const palette = usePalette();
  const styles = SizesStyles(palette);
  const qcServiceable = useAppSelector((state) => state.clickPost.qcServiceable);
  const { isQcAvailable } = useQuickService();
  const hasQuick = qcServiceable && isQcAvailable && (sizeInfo.total_quick_com_inventory ?? 0) > 0;

  const press = (variant: SizeVariant) => {
    setSelectedSize(variant.size === selectedSize?.size ? null : variant);
    recordLog('PDP', 'clicked on size');
  };

  return (
    <View style={styles.section}>
      <SizesTitle productType={productType}>
        <Touchable style={styles.chartLink} onPress={onPressSizeChart}>
          <Text isTight variant="textLight12" style={styles.link}>
            {stringConstants.sizeChart}
          </Text>
        </Touchable>
      </SizesTitle>
      <View style={styles.grid} accessibilityRole="radiogroup">
        {sizeInfo.variants.map((variant) => (
          <SizeButton
            key={variant.variant_id}
            variant={variant}
            stock={stockOfSize(variant, qcServiceable)}
            isChosen={variant.size === selectedSize?.size}
            onPress={press}
          />
        ))}
      </View>
      {selectedSize && !isSoldOut && (
        <DeliveryLine selectedSize={selectedSize} onPressPincode={onPressPincode} />
      )}
      {isSoldOut && <OutOfStock onPressNotifyMe={onPressNotifyMe} />}
      {hasQuick && <QuickStrip text="Shows the sizes eligible for 60 mins delivery to your location" />}
    </View>
  );
}

type SizeButtonProps = {
  variant: SizeVariant;
  stock: number;
  isChosen: boolean;
  onPress: (variant: SizeVariant) => void;
};

function SizeButton({ variant, stock, isChosen, onPress }: SizeButtonProps) {
  const palette = usePalette();
  const styles = SizesStyles(palette);
  const isAvailable = stock > 0;
  const left = isLow(stock) ? `${stock} left` : '';
  return (
    <View style={styles.place}>
      <Touchable
        accessibilityRole="radio"
        aria-checked={isChosen}
        accessibilityLabel={sizeLabel(`Size ${variant.size}`, variant, stock)}
        onPress={() => onPress(variant)}
        style={[styles.size, isChosen && styles.chosen, !isAvailable && styles.unavailable]}
      >
        {isQuick(variant) && (
          <SvgIcon
            name={svgIconsName.QCLogo}
            primaryColor={isChosen ? palette.whiteOpacity60 : palette.blackOpacity60}
            height={ms(12)}
            width={ms(12)}
          />
        )}
        <Text
          isTight
          variant="textMedium14"
          style={[isChosen && styles.chosenLabel, !isAvailable && styles.struck]}
          numberOfLines={1}
        >
          {variant.size}
        </Text>
      </Touchable>
      <Text variant="textLight10" style={styles.left}>
        {isChosen ? left : ''}
      </Text>
    </View>
  );
}
