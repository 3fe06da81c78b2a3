import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { useTurns } from '#/ui/hooks/useTurns';
import { TagsStyles } from './TagsStyles';

/** A short string or a custom element. */
export type Tag = ReactNode;

export type TagsProps = {
  tags?: readonly Tag[];
  /** Uses the narrow pill with inverted colours. */
  removebackground?: boolean;
  /** Keeps the default colours on the narrow pill. */
  flipBckColor?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Renders the text without a pill. */
  inline?: boolean;
};

const none: readonly Tag[] = [];

/** Pill over an image that cycles through short tags. */
export function Tags({
  tags = none,
  removebackground = false,
  flipBckColor = false,
  containerStyle,
  inline = false,
}: TagsProps) {
  const styles = TagsStyles(usePalette());
  // The last tag stays for two intervals.
  const { turn, isFading } = useTurns(tags.length > 1 ? tags.length + 1 : 1, 400);
  const tag = tags[Math.min(turn, tags.length - 1)];
  const isNarrowLight = removebackground && !flipBckColor;
  return (
    <View
      style={[
        inline ? styles.inline : styles.pill,
        !inline && removebackground && styles.narrow,
        !inline && isNarrowLight && styles.light,
        containerStyle,
      ]}
    >
      <View style={isFading && styles.gone}>
        {typeof tag === 'string' ? (
          <Text
            allowFontScaling={false}
            numberOfLines={1}
            style={[styles.text, removebackground && styles.largerText, isNarrowLight && styles.textOnLight]}
          >
            {tag}
          </Text>
        ) : (
          tag
        )}
      </View>
    </View>
  );
}
