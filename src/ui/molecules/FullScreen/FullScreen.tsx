import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useModalLayer } from '#/ui/hooks/useModalLayer';

type FullScreenProps = {
  /** What a screen reader calls it. */
  label: string;
  /** What the back key, or Escape, does. */
  onBack?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Lies over the whole app: nothing behind it can be used while it is there. */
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
  /** The app ends above a phone's navigation bar; these layers go on below it, where nothing can be touched. */
  below: { position: 'absolute', top: '100%', left: 0, right: 0, height: 60, backgroundColor: 'black' },
});
