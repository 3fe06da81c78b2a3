import { Pressable } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { getRouteParams, goBack } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { PlainPageStyles } from './PlainPageStyles';

/** Placeholder for an unbuilt screen: the route name and a back button. */
export function PlainPage() {
  const { name } = getRouteParams();
  const styles = PlainPageStyles(usePalette());
  return (
    <SafeAreaView style={styles.container}>
      <Text variant="h1" accessibilityRole="header">
        {name}
      </Text>
      <Text variant="textLight14">This part of the shop is not open yet.</Text>
      <Pressable accessibilityRole="button" onPress={goBack} style={styles.button}>
        <Text variant="button1" style={styles.buttonText}>
          Go back
        </Text>
      </Pressable>
    </SafeAreaView>
  );
}
