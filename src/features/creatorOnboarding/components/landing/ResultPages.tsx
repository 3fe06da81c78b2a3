/*
 * Shows the outcome of a creator application, as either a rejection with a button or a short
 * welcome. Both pages take their texts from selectCreatorMetaData and print them through Verdict.
 * The rejection waits for the shopper to press its button, while the acceptance page moves on to
 * the creator tabs by a timer.
 */
import { View } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';
import { isScreenFocused, navigate, pop } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { Celebration } from '#/features/checkout/components/thankYou/Celebration';
import { SvgIcon, Text, TextButton } from '#/ui';
import { selectCreatorMetaData } from '../../creatorMetaData';
import { creatorLandingPageStyles } from './CreatorLandingPageStyles';

const welcomeTime = 4000;

/**
 * Returns a fragment, so both texts are direct children of the caller's result view and get its
 * gap and centring.
 */
function Verdict({ title, description }: { title: string; description: string }) {
  const styles = creatorLandingPageStyles(usePalette());
  return (
    <>
      <Text variant="textBold21" accessibilityRole="header" style={styles.centred}>
        {title}
      </Text>
      <Text variant="textLight14" style={styles.centred}>
        {description}
      </Text>
    </>
  );
}

export function CreatorsRejectionPage() {
  const styles = creatorLandingPageStyles(usePalette());
  const { title, description, button_title } = useAppSelector(selectCreatorMetaData).rejection_page;
  return (
    <>
      <View style={styles.result}>
        <View style={styles.illustration}>
          <SvgIcon name="CreatorRejectionSvg" />
        </View>
        <Verdict title={title} description={description} />
      </View>
      <TextButton
        title={button_title}
        uppercase
        variant="contained"
        onPress={() => pop(2)}
        style={styles.button}
      />
    </>
  );
}

export function CreatorsAcceptancePage() {
  const palette = usePalette();
  // Spread into Verdict below, so this object has to supply both title and description.
  const texts = useAppSelector(selectCreatorMetaData).acceptance_page;
  const isFocused = isScreenFocused();

  function openTabs() {
    // The welcome is popped before the tabs are opened, so that it does not stay beneath them for
    // a later step back.
    pop(1);
    navigate(routes.CreatorsBottomTab);
  }
  useTimeout(openTabs, welcomeTime, isFocused);

  return (
    <View style={creatorLandingPageStyles(palette).result}>
      <Celebration size={s(220)} tickColor={palette.brandPurple} />
      <Verdict {...texts} />
    </View>
  );
}
