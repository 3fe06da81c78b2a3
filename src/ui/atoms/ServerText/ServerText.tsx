import { useMemo } from 'react';
import { Text as NativeText, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { s, type TextVariant } from '#/core/theme';
import { openAddress } from '#/platform/openAddress';
import { Text } from '../Text/Text';
import { type Block, type Run, readMarkup } from './markup';
import { ServerTextStyles } from './ServerTextStyles';

export type ServerTextProps = {
  /** The text as the server wrote it, with its markup. */
  html?: string;
  variant?: TextVariant;
  style?: StyleProp<TextStyle>;
  /** Holds all of it in one text of so many lines. */
  numberOfLines?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

function Runs({ runs }: { runs: Run[] }) {
  const styles = ServerTextStyles(usePalette());
  return runs.map(({ text, href, color, background, ...marks }, index) => {
    const look: StyleProp<TextStyle> = [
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
    if (!look.some(Boolean)) return text;
    return (
      <NativeText
        key={key}
        style={look}
        {...(href && { accessibilityRole: 'link', onPress: () => openAddress(href) })}
      >
        {text}
      </NativeText>
    );
  });
}

const inOne = (blocks: Block[]): Run[] =>
  blocks.flatMap(({ runs, marker }, index) => [
    ...(index || marker ? [{ text: `${index ? ' ' : ''}${marker ? `${marker} ` : ''}` }] : []),
    ...runs,
  ]);

/**
 * Text that a server wrote with markup in it. A fixed list of tags, marks and colours becomes text elements; all
 * other markup is dropped, and none of it ever reaches the page as such.
 */
export function ServerText({ html = '', variant, style, numberOfLines, containerStyle }: ServerTextProps) {
  const styles = ServerTextStyles(usePalette());
  const blocks = useMemo(() => readMarkup(html), [html]);
  if (blocks.length === 0) return null;

  const [only] = blocks;
  if (numberOfLines || (blocks.length === 1 && !only.marker)) {
    return (
      <Text
        variant={variant}
        numberOfLines={numberOfLines}
        style={[only.align && { textAlign: only.align }, style, containerStyle as StyleProp<TextStyle>]}
      >
        <Runs runs={inOne(blocks)} />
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
            <Runs runs={runs} />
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
