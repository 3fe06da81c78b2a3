import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { useTurns } from '#/ui/hooks/useTurns';
import { TagsStyles } from './TagsStyles';

/** A short text, or a small drawing of the caller's own. */
export type Tag = ReactNode;

export type TagsProps = {
  tags?: readonly Tag[];
  /** The narrow pill in the other pair of colours. */
  removebackground?: boolean;
  /** Swaps that pair. */
  flipBckColor?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** The text alone, without a pill. */
  inline?: boolean;
};

const none: readonly Tag[] = [];

/** A pill over a picture whose short texts take turns. */
export function Tags({
  tags = none,
  removebackground = false,
  flipBckColor = false,
  containerStyle,
  inline = false,
}: TagsProps) {
  const styles = TagsStyles(usePalette());
  // The last one stays for a second turn.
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
