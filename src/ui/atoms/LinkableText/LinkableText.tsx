import { useMemo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useAppDispatch, usePalette } from '#/core/store';
import { parseMarkdownLinks } from '#/core/utils/markdownLinks';
import { handleLinkPress, isExternalLink, type WebViewOptions } from '#/features/links/inTextLinks';
import { Text, type TextProps } from '../Text/Text';
import { LinkableTextStyles } from './LinkableTextStyles';

export type LinkableTextProps = Omit<TextProps, 'children'> & {
  /** May contain links in the form `[label](target)`. */
  text?: string;
  linkStyle?: StyleProp<TextStyle>;
  /** Hides all links, including their labels. */
  hideLinkText?: boolean;
  removeUnderline?: boolean;
  /** Hides external links. */
  showOnlyInternalLinks?: boolean;
  /** Replaces the default link handling. */
  onLinkPress?: (url: string) => void;
  openExternalInWebView?: boolean;
  webViewOptions?: WebViewOptions;
};

/** Text with pressable Markdown links. */
export function LinkableText({
  text,
  variant,
  linkStyle,
  hideLinkText = false,
  removeUnderline = false,
  showOnlyInternalLinks = false,
  onLinkPress,
  openExternalInWebView,
  webViewOptions,
  ...rest
}: LinkableTextProps) {
  const styles = LinkableTextStyles(usePalette());
  const dispatch = useAppDispatch();
  const parts = useMemo(() => parseMarkdownLinks(text), [text]);
  const follow =
    onLinkPress ??
    ((url: string) => handleLinkPress(url, { dispatch, openExternalInWebView, webViewOptions }));
  return (
    <Text variant={variant} {...rest}>
      {parts.map((part) => {
        if (part.type === 'text') return part.content;
        if (hideLinkText || (showOnlyInternalLinks && isExternalLink(part.url))) return null;
        return (
          <Text
            key={part.key}
            variant={variant}
            accessibilityRole="link"
            style={[styles.link, !removeUnderline && styles.underlined, linkStyle]}
            onPress={() => follow(part.url)}
          >
            {part.content}
          </Text>
        );
      })}
    </Text>
  );
}
