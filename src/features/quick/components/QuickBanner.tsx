/*
 * Draws the two quick-delivery parts of the listing page, a full-width picture and a strip of
 * rotating lines with a link. Both take their content from useQuickService and switch it on the
 * same isQcAvailable flag, so picture and text change over together.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { screenWidth } from '#/core/vocabulary';
import { useQuickService } from '#/features/delivery/useQuickService';
import { Image, SocialBanner, Text, Touchable } from '#/ui';
import { QuickBannerStyles } from './QuickBannerStyles';

/** The image above the listing, one for the opening hours and one for the rest of the day. */
export function QuickBanner() {
  const { isQcAvailable, quickComInfo } = useQuickService();
  // A missing or empty address for the current state yields null, not an image without a source.
  const uri = isQcAvailable ? quickComInfo?.banner_url : quickComInfo?.unavailable_banner_url;
  return uri ? <Image uri={uri} width={screenWidth} height={vs(150)} resizeMode="cover" /> : null;
}

/** The rotating lines below the banner. */
export function QuickNotes({ onKnowMore }: { onKnowMore: () => void }) {
  const styles = QuickBannerStyles(usePalette());
  const { isQcAvailable, quickComInfo } = useQuickService();
  // Only the opening-hours lines are tested: an empty description removes the strip and its link
  // outside the hours as well.
  if (!quickComInfo?.description?.length) return null;
  return (
    <View style={styles.strip}>
      <SocialBanner
        data={isQcAvailable ? quickComInfo.description : quickComInfo.unavailable_reason}
        flipTimer={5000}
        flipDuration={500}
        centerAlign
        containerStyle={styles.lines}
        textStyle={styles.line}
      />
      <Touchable onPress={onKnowMore} style={styles.link}>
        <Text variant="textMedium12" style={styles.linkText}>
          Know More
        </Text>
      </Touchable>
    </View>
  );
}
