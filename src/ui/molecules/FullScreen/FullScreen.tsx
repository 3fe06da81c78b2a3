import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useModalLayer } from '#/ui/hooks/useModalLayer';

type FullScreenProps = {
  /** Accessibility label. */
  label: string;
  /** Called on the back button or Escape. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Modal layer that covers the whole app. */
export function FullScreen({ label, onBack, style, children }: FullScreenProps) {
  const layer = useRef<View>(null);
  useModalLayer(layer, true, onBack);
  return (
    <View ref={layer} role="dialog" aria-modal aria-label={label} tabIndex={-1} style={[styles.layer, style]}>
      {children}
      <View style={styles.below} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, outlineWidth: 0 },
  /**
   * Fills the area behind the system navigation bar, which is outside the app's layout. A phone does not count the
   * layer's padding in `top: '100%'`, so the last button would be covered.
   */
  below: { position: 'absolute', bottom: -60, left: 0, right: 0, height: 60, backgroundColor: 'black' },
});
