import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { imgUrls, navigationRoutes } from '#/core/vocabulary';
import { Image, SocialBanner, Touchable } from '#/ui';
import { PDPStyles } from '../screens/PDPStyles';

const queltoXPdpData = [
  'Assured cashback on every order',
  'Free & extended returns for 30 days',
  'Get free shipping on every order',
  'Win exclusive gifts for order streaks',
];

/** Club benefits, or other `lines`; renders nothing for non-members. */
export function ClubStrip({ lines }: { lines?: string[] }) {
  const styles = PDPStyles(usePalette());
  const isMember = useAppSelector(
    ({ cart: { xEligibility } }) => xEligibility.is_eligible && xEligibility.is_active,
  );
  if (!isMember) return null;
  return (
    <Touchable
      accessibilityLabel="See what the club gives you"
      onPress={() => {
        if (!lines) addFirebaseEvent(eventName.pdp_view_membership_perks);
        navigate(navigationRoutes.XPerks);
      }}
      style={styles.club}
    >
      <Image uri={imgUrls.noCoinsX} height={53} width={53} resizeMode="cover" />
      <SocialBanner
        data={lines ?? queltoXPdpData}
        flipDuration={1000}
        centerAlign
        containerStyle={styles.clubLines}
        textStyle={styles.clubText}
      />
    </Touchable>
  );
}
