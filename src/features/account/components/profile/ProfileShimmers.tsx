import { StyleSheet, View } from 'react-native';
import { s, vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { Shimmer } from '#/ui';

/** Lies over the header, so that the rows below keep their place. */
export const ProfileHeaderShimmer = () => (
  <Shimmer width={screenWidth} height="100%" style={StyleSheet.absoluteFill} />
);

const ProfileItemShimmer = () => (
  <View style={styles.row}>
    <Shimmer width={s(91)} height={vs(14)} />
    <Shimmer width={s(12)} height={vs(12)} />
  </View>
);

export const ProfileShimmer = () => [1, 2, 3, 4, 5, 6, 7, 8].map((row) => <ProfileItemShimmer key={row} />);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: vs(52),
    paddingHorizontal: s(16),
  },
});
