import { usePalette } from '#/core/store';
import { TextButton, type TextButtonProps } from '#/ui';
import { GiftCardBuyStyles } from './GiftCardBuyStyles';

/** The main button of a gift-card screen: filled, unless `variant` is "outlined". */
export function GiftCardButton({ variant = 'contained', style, ...rest }: TextButtonProps) {
  const palette = usePalette();
  const isFilled = variant === 'contained';
  return (
    <TextButton
      variant={variant}
      titleVariant={isFilled ? 'button1' : 'button'}
      numberOfLines={1}
      color={palette.primaryText}
      textColor={isFilled ? palette.buttonTitle : palette.primaryText}
      style={[GiftCardBuyStyles(palette).button, style]}
      {...rest}
    />
  );
}
