// Components shared by the home tab's two gig sections.

import { ActivityIndicator, View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { LoadFailed, SvgIcon, Text } from '#/ui';
import { GigListStyles } from './GigListStyles';

/**
 * The header role lets screen readers jump between the home tab's sections.
 */
export function GigsTitle({ title }: { title: string }) {
  const styles = GigListStyles(usePalette());
  return (
    <Text variant="textBold16" uppercase accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
  );
}

/**
 * `isTall` changes three things together: the minimum height of the box, the size of the picture
 * and the text variant.
 */
type NoGigsCardProps = { text: string; isLoading: boolean; uppercase?: boolean; isTall?: boolean };

/**
 * Shows either a spinner or the picture with its text, inside the same box. Sharing the box keeps
 * its minimum height the same when loading ends with no gigs, so the content below does not jump.
 */
export function NoGigsCard({ text, isLoading, uppercase, isTall }: NoGigsCardProps) {
  const palette = usePalette();
  const styles = GigListStyles(palette);
  // The picture is square and sized to leave room for the text: vs(150) in a box at least vs(300)
  // high, or vs(100) in one at least vs(150) high.
  const size = vs(isTall ? 150 : 100);
  return (
    <View style={[styles.box, isTall && styles.tallBox]}>
      {isLoading ? (
        <ActivityIndicator color={palette.primaryText} />
      ) : (
        <>
          <SvgIcon name={svgIconsName.NoActiveGigsSvg} width={size} height={size} />
          <Text variant={isTall ? 'textBold14' : 'textBold16'} uppercase={uppercase} style={styles.centred}>
            {text}
          </Text>
        </>
      )}
    </View>
  );
}

/**
 * Puts the load error in the same box as the empty state, so a failed section takes up the same
 * kind of space. Both props go straight through to `LoadFailed`; the caller decides what a retry
 * does.
 */
export function GigsFailed(props: { message: string; onRetry: () => void }) {
  const styles = GigListStyles(usePalette());
  return (
    <View style={styles.box}>
      <LoadFailed {...props} />
    </View>
  );
}
