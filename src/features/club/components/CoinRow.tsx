import { memo } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { Shimmer, SvgIcon, Text, TextButton } from '#/ui';
import type { CoinEntry } from '../types';
import { markerSize, QueltoXHistoryStyles } from './QueltoXHistoryStyles';

type CoinRowProps = {
  entry: CoinEntry;
  isLast: boolean;
  /** Given for coins on the way. */
  onRedeem?: (orderNumber: string) => void;
};

function Marker({ type }: { type: string }) {
  const palette = usePalette();
  const styles = QueltoXHistoryStyles(palette);
  const isFilled = type === 'credit' || type === 'expiry';
  return (
    <View style={[styles.marker, isFilled && styles.filledMarker]}>
      {isFilled && (
        <SvgIcon
          name={svgIconsName.PlusSvg}
          width={s(12)}
          height={s(12)}
          primaryColor={palette.secondaryTabIcon}
        />
      )}
    </View>
  );
}

export const CoinRow = memo(function CoinRow({ entry, isLast, onRedeem }: CoinRowProps) {
  const palette = usePalette();
  const styles = QueltoXHistoryStyles(palette);
  const { type, points, reason, date, order_number, expiry_date } = entry;
  const sign = type === 'credit' ? '+ ' : '- ';

  return (
    <View style={[styles.row, type === 'expiry' && styles.expired]}>
      <View style={styles.timeline}>
        {onRedeem ? (
          <SvgIcon name={svgIconsName.QueltoXSvg} width={markerSize} height={markerSize} />
        ) : (
          <Marker type={type} />
        )}
        {!isLast && <View style={styles.line} />}
      </View>
      <View style={styles.texts}>
        <Text variant="textBold16">{`${onRedeem ? '' : sign}${points} Points`}</Text>
        <Text variant="textLight14" numberOfLines={2}>
          {reason}
        </Text>
        {!!order_number && <Text variant="textLight12">{`Order Number : ${order_number}`}</Text>}
        {type === 'credit' && !!expiry_date && (
          <Text variant="textRegular10" style={styles.accent}>{`Expiring on ${expiry_date}`}</Text>
        )}
      </View>
      <View style={styles.side}>
        <Text variant="textLight12">{date}</Text>
        {onRedeem && !!order_number && (
          <TextButton
            title={stringConstants.redeem}
            accessibilityLabel={`Redeem the coins of order ${order_number}`}
            uppercase
            titleVariant="textBold12"
            color={palette.primaryText}
            textColor={palette.primaryText}
            onPress={() => onRedeem(order_number)}
            style={styles.redeem}
          />
        )}
      </View>
    </View>
  );
});

export function QueltoXItemShimmer() {
  const styles = QueltoXHistoryStyles(usePalette());
  return (
    <View role="progressbar" aria-label="Loading your coins">
      {[1, 2, 3, 4, 5].map((row) => (
        <View key={row} style={styles.row}>
          <Shimmer width={markerSize} height={markerSize} style={styles.round} />
          <View style={styles.texts}>
            <Shimmer width={s(100)} height={vs(20)} />
            <Shimmer width={s(160)} height={vs(16)} />
            <Shimmer width={s(130)} height={vs(14)} />
          </View>
          <Shimmer width={s(70)} height={vs(14)} />
        </View>
      ))}
    </View>
  );
}
