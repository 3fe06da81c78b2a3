import type { ReactNode } from 'react';
import { Text as NativeText, type TextProps as NativeTextProps } from 'react-native';
import { usePalette } from '#/core/store';
import { type TextVariant, typography } from '#/core/theme';
import { TextStyles } from './TextStyles';

export type TextProps = NativeTextProps & {
  /** Key of the typography table. */
  variant?: TextVariant;
  uppercase?: boolean;
  children?: ReactNode;
};

/** The app's base text component: applies a typography variant and the theme's text colour. */
export function Text({ variant = 'textRegular16', uppercase = false, style, ...rest }: TextProps) {
  const styles = TextStyles(usePalette());
  return (
    <NativeText style={[typography[variant], styles.style, uppercase && styles.uppercase, style]} {...rest} />
  );
}
