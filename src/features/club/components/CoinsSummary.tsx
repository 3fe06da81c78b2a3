import { useState } from 'react';
import { View } from 'react-native';
import { setShowLoginModal } from '#/core/globalSlice';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { imgUrls, stringConstants } from '#/core/vocabulary';
import { ActionButton } from '#/features/account/components/ActionButton';
import { Collapsible, Image, Text } from '#/ui';
import { navigateToShop } from '#/ui/organisms/ErrorScreen/errorScreens';
import { allPointsBannerDimensions, QueltoXHistoryStyles } from './QueltoXHistoryStyles';

export function BalanceBanner() {
  const styles = QueltoXHistoryStyles(usePalette());
  const image = useAppSelector((state) => state.cart.profileBackground);
  const balance = useAppSelector((state) =>
    state.login.loginAccessToken ? state.cart.xEligibility.coins_balance : 0,
  );
  return (
    <View style={styles.banner}>
      {!!image && <Image uri={image} {...allPointsBannerDimensions} resizeMode="cover" />}
      <View style={styles.balance}>
        <Text variant="textBold30" style={styles.white}>
          {balance ?? '–'}
        </Text>
        <Text variant="textLight14" style={styles.white}>
          {stringConstants.queltoXAvailable}
        </Text>
      </View>
    </View>
  );
}

export function ExpiringSoon() {
  const palette = usePalette();
  const styles = QueltoXHistoryStyles(palette);
  const expiring = useAppSelector((state) => state.queltoXHistory.allPointsExpiringSoon);
  const [isExpanded, setExpanded] = useState(false);
  if (!expiring || expiring.expiry_points <= 0) return null;
  return (
    <Collapsible
      title={`${expiring.expiry_points} X coins are expiring soon`}
      titleVariant="textRegular14"
      expandedTitleVariant="textRegular14"
      isUpperCase={false}
      isAnimatedTitle={false}
      backgrdColor={palette.primaryText}
      titleColor={palette.primaryBackground}
      titleContainerStyle={styles.expiringTitle}
      isExpanded={isExpanded}
      callback={() => setExpanded(!isExpanded)}
    >
      <View style={styles.expiringList}>
        {expiring.expiry_info.map(({ points, date }) => (
          <View key={`${date} ${points}`}>
            <Text variant="textBold14" style={styles.inverted}>{`${points} Coins`}</Text>
            <Text variant="textRegular12" style={styles.accent}>{`Expiring on ${date}`}</Text>
          </View>
        ))}
      </View>
    </Collapsible>
  );
}

export function NoCoins({ isAllPoints }: { isAllPoints: boolean }) {
  const styles = QueltoXHistoryStyles(usePalette());
  const dispatch = useAppDispatch();
  // A link opens this page for a signed-out member too.
  const isGuest = useAppSelector((state) => !state.login.loginAccessToken);
  const signIn = () => dispatch(setShowLoginModal({ open: true, type: '' }));
  return (
    <View style={styles.empty}>
      <Image uri={imgUrls.noCoinsX} width={s(120)} height={s(120)} />
      <Text variant="textBold16" accessibilityRole="header">
        {stringConstants.noCoinsHeader}
      </Text>
      <Text variant="textLight14" style={styles.centred}>
        {isAllPoints ? stringConstants.noCoinsSubHeader : stringConstants.noCoinsSubHeader2}
      </Text>
      <ActionButton
        title={isGuest ? 'Login to view' : 'Start Shopping'}
        onPress={isGuest ? signIn : navigateToShop}
        style={styles.shop}
      />
    </View>
  );
}
