/*
 * Draws one coupon of the list with its code, its saving or what is still missing, and buttons for
 * applying it and for its details. Whether it is applied comes from the store, while availability
 * and the reactions to presses come from the parent. The card's own state concerns the hint alone:
 * whether it is open, and where its arrow must point.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants } from '#/core/vocabulary';
import { IconButton, Text, TextButton, Tooltip } from '#/ui';
import type { CouponOffer } from '../types';
import { useAppliedCode, useCouponPrice, useCouponShortfall } from '../useCoupons';
import { CouponsStyle } from './CouponsStyle';

type CouponCardProps = {
  data: CouponOffer;
  /**
   * Decides between the saving and the missing minimum, and disables the apply button when false.
   */
  isAvailable: boolean;
  /** Applies the coupon, or removes it when it is the applied one. */
  onClicked: (code: string) => void;
  onPressShowDetail: () => void;
};

/**
 * Shows one message at a time. Missing units come before a missing amount, so a coupon lacking 2
 * units and ₹300 says "Add 2 more styles to apply", and the amount appears once the units are
 * reached.
 */
function SavingLine({ data, isAvailable }: Pick<CouponCardProps, 'data' | 'isAvailable'>) {
  const styles = CouponsStyle(usePalette());
  const { price } = useCouponPrice({ coupon: data, isAvailable });
  const { units, amount } = useCouponShortfall(data);
  // Puts the highlighted figure between two plain texts. The spaces belong to the pieces passed
  // in, as nothing is added between them.
  const line = (before: string, figure: string, after = '') => (
    <Text variant="textRegular12" uppercase>
      {before}
      <Text variant="textSemiBold12" uppercase style={styles.accent}>
        {figure}
      </Text>
      {after}
    </Text>
  );
  if (isAvailable) return line('you', ` save ₹${price}`);
  if (units > 0) return line('', `Add ${units} more `, `${units > 1 ? 'styles' : 'style'} to apply`);
  // Gives false, which React renders as nothing, when no amount is missing either.
  return amount > 0 && line('', `Shop for ₹${amount}`, ' more to apply');
}

export function CouponCard({ data, isAvailable, onClicked, onPressShowDetail }: CouponCardProps) {
  const palette = usePalette();
  const styles = CouponsStyle(palette);
  // Terms must be an array, even if empty, since its first entry is read below to decide whether
  // the details button appears.
  const { code, description, Terms } = data;
  const isApplied = useAppliedCode() === code;
  // The tooltip's callback sets this back to false. Without that, another press on the icon would
  // set true over true and the hint would not open again.
  const [isHintShown, setHintShown] = useState(false);
  /** Horizontal centre of the information icon. */
  const [iconCentre, setIconCentre] = useState(0);
  // The hint's position depends on the measured icon: at x 100 and 16 wide, its centre is 108, so
  // the arrow starts at 108 - s(10) and the hint is at least 108 + s(16) wide. Until the first
  // layout the centre is 0. The measurement is relative to the row that holds the description and
  // the icon, so moving the icon into another container would shift the arrow.
  return (
    <View style={[styles.card, isApplied && styles.appliedCard, isHintShown && styles.raised]}>
      <View style={styles.row}>
        <View style={styles.fill}>
          <Text variant="textBold18">{code}</Text>
          <SavingLine data={data} isAvailable={isAvailable} />
        </View>
        <TextButton
          variant="text"
          uppercase
          title={isApplied ? stringConstants.applied : 'APPLY'}
          accessibilityLabel={isApplied ? `${code} applied. Remove it` : `Apply ${code}`}
          titleVariant="textBold14"
          titleStyle={[isApplied && styles.accent, !isAvailable && styles.muted]}
          disabled={!isAvailable}
          onPress={() => onClicked(code)}
          style={styles.textButton}
        />
      </View>
      <Tooltip
        content="Coupons can’t be used on already discounted items"
        placement="bottom"
        duration={2000}
        textVariant="textRegular10"
        arrowStyle={{ left: iconCentre - s(10) }}
        // The icon can stand beyond the end of the hint's text.
        tooltipStyle={{ minWidth: iconCentre + s(16) }}
        autoShow={isHintShown}
        callback={() => setHintShown(false)}
      >
        <View style={styles.row}>
          <View style={[styles.description, styles.fill]}>
            <Text variant="textLight12" numberOfLines={2} style={styles.shrink}>
              {description}
            </Text>
            <IconButton
              accessibilityLabel={`Which items ${code} applies to`}
              svgIconProps={{ name: 'InfoSvg', width: 16, height: 16, primaryColor: palette.grey }}
              onLayout={({ nativeEvent: { layout } }) => setIconCentre(layout.x + layout.width / 2)}
              onPress={() => setHintShown(true)}
            />
          </View>
          {!!Terms[0] && (
            <TextButton
              variant="text"
              title="Details"
              accessibilityLabel={`Details of ${code}`}
              titleVariant="textLight12"
              titleStyle={styles.underlined}
              onPress={onPressShowDetail}
              style={styles.textButton}
            />
          )}
        </View>
      </Tooltip>
    </View>
  );
}
