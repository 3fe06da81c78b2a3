import { useAppSelector, usePalette } from '#/core/store';
import { TextButton, type TextButtonProps } from './TextButton';

type Props = TextButtonProps & {
  title: string;
  /** Shows a loader instead of the title and ignores presses. */
  isWorking?: boolean;
};

/** The main button of a page or sheet: filled in the light mode, outlined in the dark one. */
export function MainButton({ title, isWorking = false, ...rest }: Props) {
  const palette = usePalette();
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  return (
    <TextButton
      title={isWorking ? '' : title}
      accessibilityLabel={title}
      variant={isDark ? 'outlined' : 'contained'}
      color={palette.primaryText}
      textColor={palette.white}
      showDotLoader={isWorking}
      disabled={isWorking}
      {...rest}
    />
  );
}
