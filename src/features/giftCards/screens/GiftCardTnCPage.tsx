import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { GiftCardTerms } from '../components/GiftCardTerms';
import { GiftCardTnCStyles } from '../components/GiftCardTnCStyles';

export function GiftCardTnCPage() {
  const styles = GiftCardTnCStyles(usePalette());
  return (
    <View style={styles.screen}>
      <GiftCardTerms isPage />
    </View>
  );
}
