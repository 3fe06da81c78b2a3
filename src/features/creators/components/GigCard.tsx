import { memo } from 'react';
import { View } from 'react-native';
import { useAppDispatch, usePalette } from '#/core/store';
import { svgIconsName } from '#/core/vocabulary';
import { Image, SvgIcon, Text, Touchable } from '#/ui';
import { Gradient } from '#/ui/atoms/Gradient/Gradient';
import { bannerOf, isComingSoon } from '../gigCardData';
import { getStatus, isShareAndEarn } from '../gigStatus';
import { openGig } from '../openGig';
import type { Gig, GigApplication } from '../types';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { bannerSize, GigCardStyles, ribbonSize } from './GigCardStyles';
import { GigHeader } from './GigHeader';

type GigCardProps = {
  gigItem: Gig;
  /** Absent for a gig that has not been applied for. */
  gigApplicationData?: GigApplication;
};

/** Darkest behind the header's white text. */
const veil = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.35)', 'rgba(0, 0, 0, 0.85)'] as const;

export const GigCard = memo(function GigCard({ gigItem, gigApplicationData }: GigCardProps) {
  const dispatch = useAppDispatch();
  const styles = GigCardStyles(usePalette());
  const copy = useCreatorsCopy();
  const banner = bannerOf(gigApplicationData);
  return (
    <Touchable
      activeOpacity={isComingSoon(gigItem) ? 1 : 0.8}
      onPress={() => openGig(dispatch, gigItem, gigApplicationData?.id)}
      style={styles.card}
    >
      <View style={!!banner && styles.withBanner}>
        {!!banner && (
          <>
            {/* Uploads are upright photos of people in their clothes. */}
            <Image uri={banner} {...bannerSize} resizeMode="cover" top={20} style={styles.banner} />
            <Gradient colors={veil} style={styles.veil} />
          </>
        )}
        <GigHeader
          gigItem={gigItem}
          status={getStatus(gigApplicationData?.status, isShareAndEarn(gigItem))}
          hasBanner={!!banner}
          isComingSoon={isComingSoon(gigItem)}
        />
      </View>
      {!!gigItem.short_description && (
        <View style={[styles.summary, !!banner && styles.belowBanner]}>
          <Text variant="textLight12" numberOfLines={2} style={styles.description}>
            {gigItem.short_description}
          </Text>
          {gigItem.is_exclusive && (
            <View style={ribbonSize}>
              <SvgIcon name={svgIconsName.ExclusiveSvg} {...ribbonSize} />
              <Text variant="textBold10" numberOfLines={1} style={[styles.ribbonText, styles.inverted]}>
                {copy.creators_gig_exclusive_title}
              </Text>
            </View>
          )}
        </View>
      )}
    </Touchable>
  );
});
