/*
 * Shows a coloured band with one of two texts, depending on the shopper's membership in the store.
 * Members get a touchable band with icons that opens a tooltip, and others get centred text that
 * does nothing when tapped. The tooltip's visibility is the one piece of state kept here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent } from '#/core/analytics';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { stringConstants, svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Tooltip, Touchable } from '#/ui';
import { ClubBandStyles } from './ClubBandStyles';

/** Invites reviews. A club member can tap it to see what photos earn, which logs `tapEvent`. */
export function ClubBand({ tapEvent }: { tapEvent: string }) {
  const palette = usePalette();
  const styles = ClubBandStyles(palette);
  // Both flags must hold, so a shopper who is eligible but not active gets the plain band.
  const isMember = useAppSelector(({ cart }) => cart.xEligibility.is_eligible && cart.xEligibility.is_active);
  // The tooltip's callback sets this back to false. Without that, a later tap would set true over
  // true and change nothing.
  const [showTooltip, setShowTooltip] = useState(false);

  if (!isMember) {
    return (
      <View style={styles.band}>
        <Text variant="textRegular12" style={[styles.text, styles.centred]}>
          {stringConstants.ugcPageTopTitleNonX}
        </Text>
      </View>
    );
  }
  return (
    <Tooltip
      autoShow={showTooltip}
      callback={() => setShowTooltip(false)}
      content={stringConstants.ugcIncentiveText}
      placement="bottom"
      position="right"
      duration={3000}
    >
      <Touchable
        style={styles.band}
        onPress={() => {
          // Logged on each tap, even while the tooltip is showing. The event comes from the
          // parent, so each place that uses the band can be told apart.
          addFirebaseEvent(tapEvent);
          setShowTooltip(true);
        }}
      >
        <SvgIcon
          name={svgIconsName.GiftBoxNotRoundSvg}
          width={s(18)}
          height={s(18)}
          primaryColor={palette.tertiaryColor}
        />
        <Text variant="textRegular12" style={styles.text}>
          {stringConstants.ugcPageTopTitle}
        </Text>
        <View style={styles.info}>
          <SvgIcon name={svgIconsName.InfoSvg} width={s(12)} height={s(12)} primaryColor={palette.black} />
        </View>
      </Touchable>
    </Tooltip>
  );
}
