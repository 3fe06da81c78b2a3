import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { closeScreens, getRouteName, onScreenFocus } from '#/core/navigation';
import { useAppSelector, usePalette } from '#/core/store';
import { toTitleCase } from '#/core/utils/text';
import { navigationRoutes as routes } from '#/core/vocabulary';
import { Celebration } from '#/features/checkout/components/thankYou/Celebration';
import { Text, TextButton } from '#/ui';
import { GiftCardButton } from '../components/GiftCardButton';
import { factsOf, GiftCardFacts } from '../components/GiftCardFacts';
import { giftCardTexts } from '../giftCardTexts';
import { GiftCardPaymentStyles } from './GiftCardPaymentStyles';

export function GiftCardPaymentSuccess() {
  const palette = usePalette();
  const styles = GiftCardPaymentStyles(palette);
  const { top } = useSafeAreaInsets();
  const card = useAppSelector((state) => state.giftCard.giftCardSuccessResponse);
  const close = () => closeScreens([routes.GiftCardSuccessPage]);

  // Without a card it was opened by a link.
  onScreenFocus(() => void (card || close()));
  if (!card) return null;

  const { name, email } = card.recipient_details;
  const params = { id: card.gift_card_reference_id ?? card.id };
  const viewDetails = () =>
    getRouteName() === routes.GiftCardSuccessPage &&
    closeScreens([routes.GiftCardSuccessPage], { name: routes.GiftCardDetailsPage, params });

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.column}>
          <Celebration size={250} tickColor={palette.success} />
          <Text variant="title1" uppercase accessibilityRole="header">
            {giftCardTexts.issued}
          </Text>
          {!!email && (
            <Text variant="textLight14" style={styles.centred}>
              We have sent the Gift Card to <Text variant="textBold14">{toTitleCase(name)}</Text> on{' '}
              <Text variant="textBold14">{email}</Text>
            </Text>
          )}
          <TextButton
            title="View Details"
            variant="text"
            titleVariant="textMedium14"
            titleStyle={styles.underlined}
            onPress={viewDetails}
            style={styles.details}
          />
        </View>
        <GiftCardFacts {...factsOf(card)} />
      </ScrollView>
      <GiftCardButton title="Continue Shopping" onPress={close} style={styles.continue} />
    </View>
  );
}
