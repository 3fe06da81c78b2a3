import type { ReactNode } from 'react';
import {
  Text as NativeText,
  type TextProps as NativeTextProps,
  PixelRatio,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { usePalette } from '#/core/store';
import { type TextVariant, typography } from '#/core/theme';
import { ownElements } from './ownElements';
import { TextStyles } from './TextStyles';

export type TextProps = NativeTextProps & {
  /** Key of the typography table. */
  variant?: TextVariant;
  uppercase?: boolean;
  /** Enlarges the text by 30 % at most, for places that cannot grow. */
  isTight?: boolean;
  children?: ReactNode;
};

const tightScale = 1.3;

/** Android applies `maxFontSizeMultiplier` to the font size but not to the line height, so this sets both. */
function tightSize(style: StyleProp<TextStyle>) {
  const { fontSize = 0, lineHeight } = StyleSheet.flatten(style);
  return { fontSize: fontSize * tightScale, lineHeight: lineHeight && lineHeight * tightScale };
}

/** The app's base text component: applies a typography variant and the theme's text colour. */
export function Text({
  variant = 'textRegular16',
  uppercase = false,
  isTight = false,
  style,
  ...rest
}: TextProps) {
  const styles = TextStyles(usePalette());
  const props = {
    // Android announces live regions, but not the role "alert".
    ...(rest.role === 'alert' && { accessibilityLiveRegion: 'assertive' as const }),
    ...rest,
    children: ownElements(rest.children),
  };
  const look = [typography[variant], styles.style, uppercase && styles.uppercase, style];
  if (isTight && PixelRatio.getFontScale() > tightScale) {
    return <NativeText allowFontScaling={false} style={[look, tightSize(look)]} {...props} />;
  }
  return <NativeText style={look} {...props} />;
}
