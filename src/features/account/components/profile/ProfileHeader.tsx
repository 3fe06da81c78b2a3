import { Image as Backdrop } from 'expo-image';
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { type RootState, useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { formatRupees } from '#/core/utils';
import { navigationRoutes, screenWidth, svgIconsName } from '#/core/vocabulary';
import { appAssetsBaseUrl } from '#/net/settings';
import { BannerCard, ProgressBar, SvgIcon, Text, TextButton } from '#/ui';
import { HeaderLink } from './HeaderLink';
import { MemberCards, StreakCard } from './MemberCards';
import { coverHeight, ProfileHeaderStyles } from './ProfileHeaderStyles';

type Props = { onJoin: () => void; onShowCode: () => void; onShowStreakTerms: () => void };

const xIncentiveInfo = [svgIconsName.CommunitySvg, svgIconsName.CashSvg, svgIconsName.GiftBoxNotRoundSvg];

function selectHeaderKind({ cart: { xEligibility, profileThreshold } }: RootState) {
  const { is_active, is_eligible, net_spent } = xEligibility;
  if (is_active) return is_eligible ? 'member' : 'default';
  if (!net_spent || net_spent < profileThreshold) return 'default';
  return is_eligible ? 'join' : 'progress';
}

const selectFirstName = (state: RootState) => state.profileUpdate.customerData?.first_name;

function openPerks() {
  addFirebaseEvent(eventName.profile_view_membership_perks);
  navigate(navigationRoutes.XPerks);
}

function DefaultHeader() {
  const styles = ProfileHeaderStyles(usePalette());
  const name = useAppSelector(selectFirstName);
  const cover = useAppSelector((state) => state.profileLanding.profileList.cover_image);
  return (
    <View style={styles.cover}>
      {!!cover && (
        <BannerCard
          url={appAssetsBaseUrl + cover}
          height={coverHeight}
          mediaType="image"
          resizeMode="cover"
          needOverlay
          isInViewport
          isVideoInViewport
        />
      )}
      {!!name && (
        <Text
          variant="textBold21"
          uppercase
          numberOfLines={2}
          accessibilityRole="header"
          style={styles.greeting}
        >
          {`Hi ${name}!`}
        </Text>
      )}
    </View>
  );
}

function WelcomeLine() {
  const styles = ProfileHeaderStyles(usePalette());
  const name = useAppSelector(selectFirstName);
  return (
    <View style={styles.welcome}>
      <Text variant="textLight14" numberOfLines={2} accessibilityRole="header" style={styles.welcomeText}>
        Welcome{' '}
        <Text variant="textBold18" style={styles.white}>
          {name}
        </Text>
      </Text>
      <Text variant="textBold18" style={styles.white}>
        QUELTO
      </Text>
      <SvgIcon name={svgIconsName.BigQueltoXSvg} />
    </View>
  );
}

function Incentives() {
  const palette = usePalette();
  const styles = ProfileHeaderStyles(palette);
  const benefits = useAppSelector((state) => state.cart.xEligibility.membership_benefits) ?? [];
  return xIncentiveInfo.slice(0, benefits.length).map((icon, index) => (
    <View key={icon} style={styles.incentive}>
      <SvgIcon name={icon} width={s(18)} height={s(18)} primaryColor={palette.white} />
      <Text variant="textLight14" style={styles.welcomeText}>
        {benefits[index]}
      </Text>
    </View>
  ));
}

function JoinButton({ onPress }: { onPress: () => void }) {
  const palette = usePalette();
  const isJoining = useAppSelector((state) => state.queltoXHistory.memberShipLoading);
  return (
    <TextButton
      variant="contained"
      accessibilityLabel="JOIN QUELTOX"
      title={isJoining ? '' : 'JOIN QUELTOX'}
      titleVariant="button1"
      color={palette.cartQueltoXBackground}
      textColor={palette.black}
      showDotLoader={isJoining}
      showBlackDotLoader
      onPress={onPress}
      style={ProfileHeaderStyles(palette).joinButton}
    />
  );
}

function Progress() {
  const palette = usePalette();
  const styles = ProfileHeaderStyles(palette);
  const left = useAppSelector((state) => state.cart.xEligibility.amount_left) ?? 0;
  const goal = useAppSelector((state) => state.cart.xEligibility.membership_amount) || left;
  if (left <= 0) return null;
  return (
    <View style={styles.progress}>
      <Text variant="textLight12" style={styles.white}>
        {`Shop ${formatRupees(left)} more to become a X member. `}
        <HeaderLink title="More Details" onPress={openPerks} />
      </Text>
      <View style={styles.spread}>
        <ProgressBar xLoader barLength={((goal - left) * (screenWidth - s(56))) / goal} />
        <SvgIcon
          name={svgIconsName.GiftBoxNotRoundSvg}
          width={s(18)}
          height={vs(18)}
          primaryColor={palette.white}
        />
      </View>
      <View style={styles.spread}>
        <Text variant="textLight12" style={styles.white}>
          ₹0
        </Text>
        <Text variant="textLight12" style={styles.white}>
          {formatRupees(goal)}
        </Text>
      </View>
    </View>
  );
}

/** One of four headers, by the shopper's standing with the club. */
export function ProfileHeader({ onJoin, onShowCode, onShowStreakTerms }: Props) {
  const styles = ProfileHeaderStyles(usePalette());
  const kind = useAppSelector(selectHeaderKind);
  const background = useAppSelector((state) => state.cart.profileBackground);
  if (kind === 'default') return <DefaultHeader />;

  return (
    <View style={styles.club}>
      {!!background && (
        <Backdrop
          source={background}
          contentFit="cover"
          contentPosition="bottom left"
          accessibilityLabel=""
          style={styles.backdrop}
        />
      )}
      <WelcomeLine />
      {kind === 'member' ? (
        <>
          <Text variant="textLight12" style={styles.perks}>
            {'X members enjoy cashback on every order and win exciting gifts for order streaks. '}
            <HeaderLink title="View Details" onPress={openPerks} />
          </Text>
          <MemberCards onShowCode={onShowCode} onShowPerks={openPerks} />
          <StreakCard onShowTerms={onShowStreakTerms} />
        </>
      ) : (
        <>
          <Incentives />
          {kind === 'join' ? <JoinButton onPress={onJoin} /> : <Progress />}
        </>
      )}
    </View>
  );
}
