import { SafeAreaView } from 'react-native-safe-area-context';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { ComingSoonStyles } from './ComingSoonStyles';

export function ComingSoon() {
  const styles = ComingSoonStyles(usePalette());
  return (
    <SafeAreaView style={styles.container}>
      <Text variant="textRegular16" style={styles.text}>
        Coming Soon...
      </Text>
    </SafeAreaView>
  );
}
