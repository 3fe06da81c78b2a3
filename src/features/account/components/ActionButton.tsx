import { usePalette } from '#/core/store';
import { TextButton, type TextButtonProps } from '#/ui';

type Props = TextButtonProps & {
  /** The fill, the same in both display modes; the border keeps the button visible on a page of its own colour. */
  tone?: 'black' | 'white';
};

export function ActionButton({ tone = 'black', style, ...rest }: Props) {
  const palette = usePalette();
  return (
    <TextButton
      variant="contained"
      uppercase
      color={palette[tone]}
      textColor={tone === 'black' ? palette.white : palette.black}
      style={[
        { borderColor: palette.primaryTabIcon, borderWidth: 1, minHeight: 44, paddingVertical: 0 },
        style,
      ]}
      {...rest}
    />
  );
}
