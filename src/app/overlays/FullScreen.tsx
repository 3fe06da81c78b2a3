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
    </View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, outlineWidth: 0 } });
