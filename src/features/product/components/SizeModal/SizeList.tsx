import { View } from 'react-native';
import { setShowLoginModal } from '#/core/globalSlice';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { ms } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { useQuickService } from '#/features/delivery/useQuickService';
import { isLow, isQuick, sizeLabel, stockOfSize } from '#/features/product/sizes';
import type { SizeVariant } from '#/features/product/types';
import { SvgIcon, Text, Touchable } from '#/ui';
import { OutOfStock, QuickStrip } from '../SizeNotes';
import type { SizeModalProps } from './SizeModal';
import { SizeModalStyles } from './SizeModalStyles';

type SizeListProps = Pick<
  SizeModalProps,
  'subtitle' | 'isStandardDelivery' | 'showNotifyMe' | 'setIsOpenNotifyMe'
> & {
  variants: readonly SizeVariant[];
  onPick: (variant: SizeVariant) => void;
};

const withoutQuickStock = (variant: SizeVariant) => ({ ...variant, total_quick_com_inventory: 0 });

/** Sizes in two columns, with their stock status. */
export function SizeList(props: SizeListProps) {
  const { subtitle, isStandardDelivery, showNotifyMe, setIsOpenNotifyMe, onPick } = props;
  const variants = isStandardDelivery ? props.variants.map(withoutQuickStock) : props.variants;
  const palette = usePalette();
  const styles = SizeModalStyles(palette);
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.global.userId);
  const qcServiceable = useAppSelector((state) => state.clickPost.qcServiceable);
  const { isQcAvailable } = useQuickService();
  const hasQuick = variants.some(isQuick);

  const notify = () => {
    if (userId) setIsOpenNotifyMe?.(true);
    else dispatch(setShowLoginModal({ open: true, type: 'NOTIFY_ME' }));
  };

  return (
    <View>
      <Text isTight variant="h3" uppercase accessibilityRole="header" style={styles.title}>
        {stringConstants.selectASize}
      </Text>
      {!!subtitle && (
        <Text isTight variant="textLight12" numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </Text>
      )}
      <View style={styles.cells}>
        {variants.map((variant, index) => (
          <SizeCell
            key={variant.variant_id}
            variant={variant}
            stock={stockOfSize(variant, qcServiceable)}
            isFirstRow={index < 2}
            isLeft={index % 2 === 0}
            onPick={onPick}
          />
        ))}
        {variants.length % 2 === 1 && (
          <View style={[styles.cell, variants.length === 1 && styles.firstRow]} />
        )}
      </View>
      {showNotifyMe && <OutOfStock onPressNotifyMe={notify} />}
      {hasQuick && qcServiceable && (
        <QuickStrip
          text={isQcAvailable ? 'Eligible for 60 min delivery ' : 'Eligible for delivery by 11\u00a0AM'}
          iconSize={12}
        />
      )}
    </View>
  );
}

type SizeCellProps = {
  variant: SizeVariant;
  stock: number;
  isFirstRow: boolean;
  isLeft: boolean;
  onPick: (variant: SizeVariant) => void;
};

function SizeCell({ variant, stock, isFirstRow, isLeft, onPick }: SizeCellProps) {
  const palette = usePalette();
  const styles = SizeModalStyles(palette);
  const left = isLow(stock) ? `${stock} left` : '';
  const name = variant.size ?? 'One size';
  return (
    <Touchable
      accessibilityLabel={sizeLabel(name, variant, stock)}
      disabled={stock <= 0}
      onPress={() => onPick(variant)}
      style={[styles.cell, isFirstRow && styles.firstRow, isLeft && styles.leftCell]}
    >
      {isQuick(variant) && (
        <SvgIcon
          name={svgIconsName.QCLogo}
          primaryColor={palette.primaryText}
          height={ms(12)}
          width={ms(12)}
        />
      )}
      <Text variant="textRegular14" uppercase style={stock <= 0 && styles.soldOut}>
        {name}
      </Text>
      {!!left && (
        <Text variant="textLight10" style={styles.left}>
          {left}
        </Text>
      )}
    </Touchable>
  );
}
