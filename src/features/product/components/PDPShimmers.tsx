import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { screenHeight, screenWidth, svgIconsName } from '#/core/vocabulary';
import { IconButton, Shimmer } from '#/ui';
import { PDPStyles } from '../screens/PDPStyles';

/** Same height as the carousel. */
export const mediaHeight = screenHeight - vs(205);

const PDPImageShimmers = () => (
  <Shimmer width={screenWidth} height={mediaHeight} style={{ marginBottom: vs(21) }} />
);

function PDPDescriptionShimmers() {
  const styles = PDPStyles(usePalette());
  return (
    <View style={styles.descriptionShimmers}>
      <Shimmer width={s(292)} height={vs(14)} style={{ marginBottom: vs(6) }} />
      <Shimmer width={s(137)} height={vs(14)} style={{ marginBottom: vs(11) }} />
      <Shimmer width={s(114)} height={vs(16)} style={{ marginBottom: vs(10) }} />
      <Shimmer width={screenWidth - s(32)} height={vs(54)} />
    </View>
  );
}

export function PDPShimmers() {
  const styles = PDPStyles(usePalette());
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.page} accessibilityLabel="Loading the product" accessibilityState={{ busy: true }}>
      <PDPImageShimmers />
      <PDPDescriptionShimmers />
      <IconButton
        accessibilityLabel="Go back"
        svgIconProps={{ name: svgIconsName.BorderChevronLeftSvg }}
        containerStyle={[styles.back, { top }]}
        onPress={goBack}
      />
    </View>
  );
}

/** Placeholder for the rating line. */
export const PDPReviewsShimmers = () => <Shimmer width={s(200)} height={vs(16)} />;
