/*
 * Presents the membership's perks on one scrolling page: a repeating video, a card for each row of
 * `displayTexts`, and links built from `otherXInfo`. Both tables stand outside the component, so a
 * further perk or link takes a new row and no new markup. Scrolling updates the offset that is
 * handed to the top bar, and pressing a link logs its event before it navigates.
 */
import { ScrollView, View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { imgUrls, navigationRoutes, queltoXPerks, stringConstants, svgIconsName } from '#/core/vocabulary';
import { BannerCard, SvgIcon, Text, Touchable } from '#/ui';
import { useInFront } from '#/ui/hooks/useInFront';
import { FadingTopBar, useScrollOffset } from '../components/FadingTopBar';
import { QueltoXPerksStyles } from './QueltoXPerksStyles';

/**
 * Used for the video's height and, less `vs(150)`, for the offset where the top bar starts. At a
 * scale of 1 that is 450 - 150 = 300, a point reached while the last 150 of the video are still in
 * view.
 */
const profilePictureHeight = vs(450);

/**
 * Header, text and icon of a perk, in the order in which the cards destructure them. The header is
 * also the React key, so two rows must not share one.
 */
const displayTexts = [
  ['Cashback Rewards', 'Earn cashback on every order', svgIconsName.PercentageXSvg],
  [
    'Extended Returns & Exchanges',
    'Extended 30 days return & exchange window on all X orders',
    svgIconsName.ReturnsXSvg,
  ],
  ['Welcome Bonus', 'Earn assured bonus coins on joining the program', svgIconsName.QueltoXSvg],
  ['Order Streaks', 'Win gifts everytime you hit order streak', svgIconsName.SmileXSvg],
  ['Free Shipping', 'Enjoy free shipping on all orders', svgIconsName.ShippingXSvg],
  ['Exclusive Perks', 'Member only perks and exclusive events', svgIconsName.PerksXSvg],
] as const;

/**
 * Label, route and analytics event of a link. The label serves as React key and accessibility
 * label too, so it must be unique; `as const` keeps each position's own type for `navigate` and
 * `addFirebaseEvent`.
 */
const otherXInfo = [
  ['FAQs', navigationRoutes.XFAQs, eventName.x_landing_page_view_x_faqs],
  [
    stringConstants.termsAndConditions,
    navigationRoutes.XTermsConditions,
    eventName.x_landing_page_view_tAndc,
  ],
] as const;

/**
 * Dispatches nothing itself: what changes here is the theme, the scroll offset and whether the
 * screen is in front.
 */
export function QueltoXPerks() {
  const palette = usePalette();
  const styles = QueltoXPerksStyles(palette);
  // `perk` already has a palette colour; in dark mode `darkPerk` follows it in the style array and
  // so replaces the background.
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  // Tells the video card whether it is in view, since this page can stay mounted beneath a screen
  // opened from its links.
  const isInFront = useInFront();
  const { offset, onScroll } = useScrollOffset();

  return (
    <View style={styles.container}>
      <ScrollView showsVerticalScrollIndicator={false} scrollEventThrottle={16} onScroll={onScroll}>
        <BannerCard
          mediaType="video"
          url={queltoXPerks}
          thumbnailUrl={imgUrls.queltoXPerksThumbnail}
          height={profilePictureHeight}
          needOverlay
          autoRepeat
          isVideoInViewport
          isInViewport={isInFront}
        />
        <Text variant="textBold16" accessibilityRole="header" style={styles.heading}>
          {stringConstants.membershipPerks}
        </Text>
        <View style={styles.perks}>
          {displayTexts.map(([header, subheader, icon]) => (
            <View key={header} style={[styles.perk, isDark && styles.darkPerk]}>
              <SvgIcon name={icon} width={s(41)} height={vs(42)} />
              <View style={styles.texts}>
                <Text variant="textBold14">{header}</Text>
                <Text variant="textLight12">{subheader}</Text>
              </View>
            </View>
          ))}
        </View>
        {otherXInfo.map(([name, route, event]) => (
          <Touchable
            key={name}
            accessibilityLabel={name}
            onPress={() => {
              addFirebaseEvent(event);
              navigate(route);
            }}
            style={styles.link}
          >
            <Text variant="textRegular14">{name}</Text>
            <SvgIcon name={svgIconsName.ChevronRightSvg} primaryColor={palette.primaryText} />
          </Touchable>
        ))}
      </ScrollView>
      <FadingTopBar offset={offset} from={profilePictureHeight - vs(150)} />
    </View>
  );
}
