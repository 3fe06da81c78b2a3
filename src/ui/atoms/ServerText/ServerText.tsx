import { useMemo } from 'react';
import { Text as NativeText, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { s, type TextVariant } from '#/core/theme';
import { openAddress } from '#/platform/openAddress';
import { Text } from '../Text/Text';
import type { Block, Run } from './markup';
import { ServerTextStyles } from './ServerTextStyles';
import { useMarkupReader } from './useMarkupReader';

export type ServerTextProps = {
  /** HTML string from the server. */
  html?: string;
  variant?: TextVariant;
  style?: StyleProp<TextStyle>;
  /** Merges all blocks into one text, truncated to this many lines. */
  numberOfLines?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

function renderRuns(runs: Run[], styles: ReturnType<typeof ServerTextStyles>) {
  return runs.map(({ text, href, color, background, ...marks }, index) => {
    const runStyle: StyleProp<TextStyle> = [
      marks.bold && styles.bold,
      marks.italic && styles.italic,
      marks.small && styles.small,
      marks.strike && styles.strike,
      marks.underline && styles.underline,
      href && styles.link,
      color && { color },
      background && { backgroundColor: background },
    ];
    const key = `${index}${text}`;
    if (!runStyle.some(Boolean)) return text;
    return (
      <NativeText
        key={key}
        style={runStyle}
        {...(href && { accessibilityRole: 'link', onPress: () => openAddress(href) })}
      >
        {text}
      </NativeText>
    );
  });
}

const mergeBlocks = (blocks: Block[]): Run[] =>
  blocks.flatMap(({ runs, marker }, index) => [
    ...(index || marker ? [{ text: `${index ? ' ' : ''}${marker ? `${marker} ` : ''}` }] : []),
    ...runs,
  ]);

const emphasisTags = /<\/?(b|strong|i|em|u)>/gi;
const markup = /[<&]/;

/** Plain strings do not load the parser. While it loads, a line with emphasis only is shown without it. */
function useBlocks(html: string) {
  const hasMarkup = markup.test(html);
  const readMarkup = useMarkupReader(hasMarkup);
  return useMemo((): Block[] => {
    if (hasMarkup && readMarkup) return readMarkup(html);
    const text = html.replace(emphasisTags, '').replace(/\s+/g, ' ').trim();
    return text && !markup.test(text) ? [{ runs: [{ text }], depth: 0 }] : [];
  }, [html, hasMarkup, readMarkup]);
}

/**
 * Renders server HTML as text elements. Only an allowlist of tags, styles and colours is applied; other
 * markup is dropped, and no HTML is ever injected into the page.
 */
export function ServerText({ html = '', variant, style, numberOfLines, containerStyle }: ServerTextProps) {
  const styles = ServerTextStyles(usePalette());
  const blocks = useBlocks(html);
  if (blocks.length === 0) return null;

  const [only] = blocks;
  if (numberOfLines || (blocks.length === 1 && !only.marker)) {
    return (
      <Text
        variant={variant}
        numberOfLines={numberOfLines}
        style={[only.align && { textAlign: only.align }, style, containerStyle as StyleProp<TextStyle>]}
      >
        {renderRuns(mergeBlocks(blocks), styles)}
      </Text>
    );
  }
  return (
    <View style={[styles.blocks, containerStyle]}>
      {blocks.map(({ runs, marker, heading, depth, align }, index) => {
        const key = `${index}${runs[0].text}`;
        const text = (
          <Text
            key={key}
            variant={variant}
            accessibilityRole={heading ? 'header' : undefined}
            style={[style, heading && styles.heading, align && { textAlign: align }, marker && styles.entry]}
          >
            {renderRuns(runs, styles)}
          </Text>
        );
        if (!marker) return text;
        return (
          <View key={key} style={[styles.row, { marginLeft: s(12) * (depth - 1) }]}>
            <Text variant={variant} style={[style, styles.marker]}>
              {marker}
            </Text>
            {text}
          </View>
        );
      })}
    </View>
  );
}
