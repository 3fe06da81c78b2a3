/*
 * Draws a filled button in inverted palette colours, with the text colour as its fill and the
 * background colour as its label. The caller supplies only the title, the disabled flag and the
 * press handler.
 */
import { usePalette } from '#/core/store';
import { TextButton, type TextButtonProps } from '#/ui';
import { GigPLPStyles } from '../screens/GigPLPStyles';

/** The button at the bottom of the gig order's screens. */
export function GigOrderButton(props: Pick<TextButtonProps, 'title' | 'disabled' | 'onPress'>) {
  const palette = usePalette();
  // The disabled look comes from the product list screen's styles. `props` is spread last in the
  // button, but its type admits no `style` or colour, so typed callers cannot override these.
  const styles = GigPLPStyles(palette);
  return (
    <TextButton
      variant="contained"
      uppercase
      titleVariant="textBold16"
      color={palette.primaryText}
      textColor={palette.primaryBackground}
      style={props.disabled && styles.disabled}
      {...props}
    />
  );
}
