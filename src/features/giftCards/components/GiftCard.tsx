import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text, TextButton } from '#/ui';
import { GiftCardRedeemStyles } from './GiftCardRedeemStyles';

/** A strip that offers to redeem a card. Only the gallery shows it. */
export function GiftCard({ callback }: { callback: () => void }) {
  const palette = usePalette();
  const styles = GiftCardRedeemStyles(palette);
  return (
    <View style={styles.strip}>
      <Text variant="textMedium14" style={styles.stripText}>
        {stringConstants.haveGiftCard}
      </Text>
      <TextButton
        variant="text"
        title={stringConstants.redeem}
        titleVariant="textBold14"
        titleStyle={styles.stripAction}
        textColor={palette.primaryText}
        onPress={callback}
        style={styles.stripButton}
      />
    </View>
  );
}
