/*
 * Lists notes about quick delivery that come with the home screen's banners, either alone or
 * inside a bottom sheet. The list reads the store itself, so the sheet needs only its open state
 * and a way to close.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '#/core/store';
import { s, vs } from '#/core/theme';
import { stringsOf } from '#/net/shape';
import { AnimatedBottomSheet, ServerText, Text } from '#/ui';

/** What a shopper should know about quick delivery, as bullets. */
export function QuickInfoModalContent() {
  const info = useAppSelector((state) => state.home.homeStaticBanners.quick_com_info?.info);
  // Each line is also its React key, so the lines should differ from one another.
  return (
    <View style={styles.lines}>
      {stringsOf(info).map((line) => (
        <View key={line} style={styles.line}>
          <Text variant="textLight12">{'⁃ '}</Text>
          <ServerText html={line} variant="textLight12" containerStyle={styles.text} />
        </View>
      ))}
    </View>
  );
}

export const QuickInfoModal = ({ isOpen, close }: { isOpen: boolean; close: () => void }) => (
  <AnimatedBottomSheet isOpen={isOpen} backdropOnPress={close} height={vs(300)}>
    <Text variant="textBold16" accessibilityRole="header" style={styles.title}>
      More about QUELTO QUICK
    </Text>
    <ScrollView contentContainerStyle={styles.content}>
      <QuickInfoModalContent />
    </ScrollView>
  </AnimatedBottomSheet>
);

/**
 * Declared after the components, which works because they read it only when rendered.
 */
const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  content: { padding: s(16) },
  lines: { gap: vs(8) },
  line: { flexDirection: 'row', gap: s(4) },
  text: { flex: 1 },
});
