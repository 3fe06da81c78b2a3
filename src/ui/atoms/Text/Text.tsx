import type { ReactNode } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native';
import { usePalette } from '#/core/store';
import { type TextVariant, typography } from '#/core/theme';
import { TextStyles } from './TextStyles';

export type TextProps = NativeTextProps & {
  /** A style of the typography table. */
  variant?: TextVariant;
  uppercase?: boolean;
  children?: ReactNode;
};

/** The one text element of the app: typography by name, colour by display mode. */
export function Text({ variant = 'textRegular16', uppercase = false, style, ...rest }: TextProps) {
  const styles = TextStyles(usePalette());
  return (
    <NativeText style={[typography[variant], styles.style, uppercase && styles.uppercase, style]} {...rest} />
  );
}
