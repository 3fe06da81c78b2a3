/*
 * Draws the home tab's links to the terms, the FAQs and creator support. Titles and descriptions
 * come from `useCreatorsCopy`, and a tap on any of the cards goes through `opens`, which logs an
 * analytics event and then navigates. The components keep no state of their own.
 */
import { View } from 'react-native';
import { addFirebaseEvent, eventName } from '#/core/analytics';
import { navigate, type PlainRouteName } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { navigationRoutes } from '#/core/vocabulary';
import { HowItWorksImage } from '#/net/settings';
import { ActionCard, Image, Text, Touchable } from '#/ui';
import { useCreatorsCopy } from '../useCreatorsCopy';
import { HomeCardsStyles } from './HomeCardsStyles';

/**
 * Returns a press handler and does nothing else yet, which is why it can be called while
 * rendering. The event type is taken from the first parameter of `addFirebaseEvent`, so an unknown
 * event name fails to compile.
 */
const opens = (route: PlainRouteName, event: Parameters<typeof addFirebaseEvent>[0]) => () => {
  // Logged before navigating, so the tap is recorded ahead of anything the new screen logs when it
  // opens.
  addFirebaseEvent(event);
  navigate(route);
};

/** Leads to the programme's terms. */
export function HowItWorks() {
  const styles = HomeCardsStyles(usePalette());
  const copy = useCreatorsCopy();
  // The text column has `flex: 1` and takes what the fixed-width picture leaves, so a long
  // description is cut after two lines and does not squeeze the picture.
  return (
    <Touchable
      activeOpacity={0.8}
      onPress={opens(navigationRoutes.CreatorsGigTermsAndConditions, eventName.cp_home_tap_t_and_c)}
      style={styles.terms}
    >
      <View style={styles.half}>
        <Text variant="textBold14">{copy.creators_gig_home_terms_and_conditions_title}</Text>
        <Text variant="textLight12" numberOfLines={2} style={styles.description}>
          {copy.creators_gig_home_terms_and_conditions_description}
        </Text>
      </View>
      <Image uri={HowItWorksImage} width={s(100)} height={vs(60)} resizeMode="cover" style={styles.image} />
    </Touchable>
  );
}

/**
 * Places two cards side by side. Both use `half`, whose `flex: 1` splits the row evenly whatever
 * the length of their texts; each description is held to one line so that the cards stay close in
 * height.
 */
export function FaqsAndHelpAndSupport() {
  const styles = HomeCardsStyles(usePalette());
  const copy = useCreatorsCopy();
  return (
    <View style={styles.pair}>
      <ActionCard
        title={copy.creators_gig_home_faqs_title}
        description={copy.creators_gig_home_faqs_description}
        numberOfLines={1}
        onPress={opens(navigationRoutes.CreatorsGigFaqs, eventName.cp_home_tap_faqs)}
        containerStyle={styles.half}
      />
      <ActionCard
        title={copy.creators_gig_home_help_and_support_title}
        description={copy.creators_gig_home_help_and_support_description}
        numberOfLines={1}
        onPress={opens(navigationRoutes.CreatorSupport, eventName.cp_home_tap_customer_support)}
        containerStyle={styles.half}
      />
    </View>
  );
}
