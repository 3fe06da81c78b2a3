import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { formatRupees } from '#/core/utils';
import { navigationRoutes, svgIconsName } from '#/core/vocabulary';
import { openStreaks, StreaksSliderInfo } from '#/features/club/components/StreaksSliderInfo';
import { SvgIcon, Text, Touchable } from '#/ui';
import { HeaderLink } from './HeaderLink';
import { ProfileHeaderStyles } from './ProfileHeaderStyles';

export function MemberCards({
  onShowCode,
  onShowPerks,
}: {
  onShowCode: () => void;
  onShowPerks: () => void;
}) {
  const styles = ProfileHeaderStyles(usePalette());
  const coins = useAppSelector((state) => state.cart.xEligibility.coins_balance) ?? 0;
  const saved = useAppSelector((state) => state.cart.xEligibility.amount_saved) ?? 0;

  const openCoins = () => {
    addFirebaseEvent(eventName.profile_view_coins_transaction);
    navigate(navigationRoutes.XCoins);
  };
  const openFaqs = () => {
    addFirebaseEvent(eventName.profile_view_x_faqs);
    navigate(navigationRoutes.XFAQs);
  };
  const cards = [
    { icon: svgIconsName.WalletXSvg, title: `${coins}`, text: 'X Coins', onPress: openCoins },
    { icon: svgIconsName.PiggySvg, title: formatRupees(saved), text: 'saved so far', onPress: onShowPerks },
    { icon: svgIconsName.BarCodeSvg, title: 'BAR CODE', text: 'Scan here', onPress: onShowCode },
    { icon: svgIconsName.FAQsSvg, title: 'FAQs', text: 'Get answers', onPress: openFaqs },
  ];

  return (
    <View style={styles.cards}>
      {cards.map(({ icon, title, text, onPress }) => (
        <Touchable key={text} accessibilityLabel={`${title}, ${text}`} onPress={onPress} style={styles.card}>
          <SvgIcon name={icon} />
          <View>
            <Text isTight variant="textBold16" style={styles.white}>
              {title}
            </Text>
            <Text isTight variant="textLight12" style={styles.white}>
              {text}
            </Text>
          </View>
        </Touchable>
      ))}
    </View>
  );
}

function useStreakMessage() {
  const styles = ProfileHeaderStyles(usePalette());
  const hasGift = useAppSelector((state) => state.cart.xEligibility.gift_eligibility);
  const ordersLeft = useAppSelector((state) => state.cart.xEligibility.next_order_dif) - 1;
  if (hasGift) return 'Congrats! You are now eligible for a free gift. ';
  if (ordersLeft === 0)
    return 'Congrats! Unlock a free gift on your next order once your last free gift order is delivered. ';
  if (!(ordersLeft > 0)) return 'There are no more gifts in this streak. ';
  return (
    <Text variant="textLight12" style={styles.white}>
      {'You are '}
      <Text
        variant="textBold12"
        style={styles.white}
      >{`${ordersLeft} order${ordersLeft > 1 ? 's' : ''}`}</Text>
      {' away from receiving a free gift. '}
    </Text>
  );
}

export function StreakCard({ onShowTerms }: { onShowTerms: () => void }) {
  const styles = ProfileHeaderStyles(usePalette());
  const message = useStreakMessage();
  return (
    // Not one accessible element: a screen reader has to reach the link and the slider inside.
    <Touchable holdsButtons accessible={false} onPress={openStreaks} style={styles.streak}>
      <Text variant="textBold14" uppercase style={styles.white}>
        Win gift for Order Streak
      </Text>
      <Text variant="textLight12" style={styles.white}>
        {message}
        <HeaderLink title="T&C" onPress={onShowTerms} />
      </Text>
      <StreaksSliderInfo />
    </Touchable>
  );
}
