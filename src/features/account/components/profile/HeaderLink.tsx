import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { ProfileHeaderStyles } from './ProfileHeaderStyles';

/** An inline link on the club's dark background. */
export function HeaderLink({ title, onPress }: { title: string; onPress: () => void }) {
  const styles = ProfileHeaderStyles(usePalette());
  return (
    <Text variant="textBold12" accessibilityRole="link" onPress={onPress} style={styles.link}>
      {title}
    </Text>
  );
}
