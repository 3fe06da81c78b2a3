/*
 * Lays out a full-screen gift card: the cover image, an optional greeting and the facts scroll
 * together, while the footer and the back button stay outside the scroll view. All card data comes
 * in as props, except the sender's first name, which is read from the login state.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { toTitleCase } from '#/core/utils/text';
import { screenWidth } from '#/core/vocabulary';
import { Image, Text } from '#/ui';
import { giftCardStyles } from '../giftCardTables';
import { FloatingBackButton } from './FloatingBackButton';
import { coverHeight, GiftCardBuyStyles } from './GiftCardBuyStyles';
import { type Facts, GiftCardFacts } from './GiftCardFacts';

type Props = {
  /**
   * Missing or empty, it gives way to the first built-in design.
   */
  image?: string;
  recipientName: string;
  /**
   * Decides on the whole greeting: with a note of spaces only, the recipient's name and the sender
   * go too.
   */
  note?: string;
  facts: Facts;
  handleOnClickBack: () => void;
  /** Fixed below the card. */
  footer?: ReactNode;
};

/** A card as its recipient sees it, before or after it is issued. */
export function GiftCardPreview({ image, recipientName, note, facts, handleOnClickBack, footer }: Props) {
  const styles = GiftCardBuyStyles(usePalette());
  // The "From" line is left out while this is empty.
  const sender = useAppSelector((state) => state.login.customersData.first_name);
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Image
          uri={image || giftCardStyles[0].url}
          width={screenWidth}
          height={coverHeight}
          resizeMode="cover"
          highPriority
          accessibilityLabel="Gift card"
        />
        {!!note?.trim() && (
          <View style={styles.greeting}>
            <Text variant="textSemiBold16">{`Hey ${toTitleCase(recipientName.trim())},`}</Text>
            <Text variant="textLight14">{note.trim()}</Text>
            {!!sender && <Text variant="textMedium14">{`From ${sender}`}</Text>}
          </View>
        )}
        <GiftCardFacts {...facts} />
      </ScrollView>
      {!!footer && <View style={styles.footer}>{footer}</View>}
      <FloatingBackButton onPress={handleOnClickBack} />
    </View>
  );
}
