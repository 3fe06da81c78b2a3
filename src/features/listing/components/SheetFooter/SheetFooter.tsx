import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { TextButton } from '#/ui';
import { SheetFooterStyles } from './SheetFooterStyles';

type SheetFooterProps = {
  clearTitle: string;
  onClear: () => void;
  applyTitle: string;
  onApply: () => void;
  canApply: boolean;
  isLoading?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Clear and apply buttons of a filter sheet. */
export function SheetFooter({
  clearTitle,
  onClear,
  applyTitle,
  onApply,
  canApply,
  isLoading,
  style,
}: SheetFooterProps) {
  const palette = usePalette();
  const styles = SheetFooterStyles(palette);
  return (
    <View style={[styles.footer, style]}>
      <TextButton
        title={clearTitle}
        uppercase
        titleVariant="button2Caps"
        color={palette.primaryText}
        textColor={palette.primaryText}
        onPress={onClear}
        style={styles.button}
      />
      <TextButton
        title={applyTitle}
        variant="contained"
        titleVariant="button2Caps"
        color={palette.primaryText}
        textColor={palette.primaryBackground}
        showLoader={isLoading}
        disabled={!canApply}
        onPress={onApply}
        style={[styles.button, !canApply && styles.disabled]}
      />
    </View>
  );
}
