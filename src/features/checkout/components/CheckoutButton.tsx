import { useAppSelector, usePalette } from '#/core/store';
import { TextButton } from '#/ui';
import { CartFooterStyles } from './CartFooterStyles';

type Props = {
  title: string;
  /** Shows a loader instead of the title and ignores presses. */
  isWorking: boolean;
  onPress: () => void;
};

/** The button that leads from one step of checkout to the next. */
export function CheckoutButton({ title, isWorking, onPress }: Props) {
  const palette = usePalette();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  return (
    <TextButton
      title={isWorking ? '' : title}
      accessibilityLabel={title}
      titleVariant="button1"
      variant={isDark ? 'outlined' : 'contained'}
      color={palette.primaryText}
      textColor={palette.white}
      showDotLoader={isWorking}
      disabled={isWorking}
      onPress={onPress}
      style={CartFooterStyles(palette).button}
    />
  );
}
