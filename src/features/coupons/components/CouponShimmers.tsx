import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Shimmer } from '#/ui';
import { CouponsStyle } from './CouponsStyle';

const section = (
  <>
    <Shimmer width={s(140)} height={vs(20)} />
    <Shimmer width="100%" height={vs(100)} />
    <Shimmer width="100%" height={vs(100)} />
  </>
);

export function CouponShimmers() {
  const styles = CouponsStyle(usePalette());
  return (
    <View accessible role="progressbar" accessibilityLabel="Loading your coupons" style={styles.content}>
      <Shimmer width="100%" height={48} />
      {section}
      {section}
    </View>
  );
}
