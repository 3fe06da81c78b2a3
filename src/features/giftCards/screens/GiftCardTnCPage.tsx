import { ScrollView } from 'react-native';
import { usePalette } from '#/core/store';
import { GiftCardTerms } from '../components/GiftCardTerms';
import { GiftCardTnCStyles } from '../components/GiftCardTnCStyles';

export function GiftCardTnCPage() {
  const styles = GiftCardTnCStyles(usePalette());
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page}>
      <GiftCardTerms />
    </ScrollView>
  );
}
