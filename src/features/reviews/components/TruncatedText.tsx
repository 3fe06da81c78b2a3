/*
 * Shows a review text and, if it is long, folds it to three lines with a toggle below. Each
 * instance keeps its own state and starts folded.
 */
import { useState } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { usePalette } from '#/core/store';
import { stringConstants } from '#/core/vocabulary';
import { Text, Touchable } from '#/ui';
import { truncateTextPageStyles } from './TruncatedTextStyles';

/** Reviews with more characters than this are collapsible. */
const foldedLength = 156;

export function TruncatedText({ review, style }: { review: string; style?: StyleProp<TextStyle> }) {
  const styles = truncateTextPageStyles(usePalette());
  const [isCollapsed, setCollapsed] = useState(true);
  // Decided by character count, not by measured lines: 157 characters get the toggle, while 156
  // are shown in full even if they wrap past three lines.
  const canFold = review.length > foldedLength;
  return (
    <View>
      <Text variant="textLight12" numberOfLines={canFold && isCollapsed ? 3 : undefined} style={style}>
        {review}
      </Text>
      {canFold && (
        <Touchable
          onPress={() => setCollapsed(!isCollapsed)}
          aria-expanded={!isCollapsed}
          hitSlop={{ top: 12, bottom: 12, left: 16, right: 16 }}
          style={styles.toggle}
        >
          <Text variant="textRegular13" style={[styles.toggleText, style]}>
            {isCollapsed ? stringConstants.viewMore : stringConstants.viewLess}
          </Text>
        </Touchable>
      )}
    </View>
  );
}
