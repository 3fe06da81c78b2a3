/*
 * Draws one notification entry, which may stand for several grouped events. The read flag picks
 * the colours, the type decides the wording and the count adds a second card edge. The same parts
 * are joined into one label for screen readers, and a tap anywhere on the entry calls `onPress`.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { formatTimestampRelative } from '#/core/utils';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon, Text, Touchable } from '#/ui';
import { NotificationCardStyles } from './NotificationCardStyles';

type NotificationCardProps = {
  title: string;
  /** ISO time of the latest event. */
  date: string;
  description: string;
  /**
   * Selects the background and, when false, puts "Unread" at the front of the spoken label, since
   * colour alone would not reach screen readers.
   */
  isRead: boolean;
  /** How many events the entry groups. */
  count: number;
  /**
   * Only 'comment' is treated specially; any other value shows the plain description.
   */
  type: string;
  onPress: () => void;
};

export function NotificationCard({
  title,
  date,
  description,
  isRead,
  count,
  type,
  onPress,
}: NotificationCardProps) {
  const palette = usePalette();
  const styles = NotificationCardStyles(palette);
  const isComment = type === 'comment';
  // Shared by the card and the stacked edge beneath it, so the two match in both states.
  const fill = isRead ? styles.read : styles.unread;
  // A date that cannot be parsed gives an empty age, which leaves the corner blank and drops out
  // of the label.
  const age = Number.isNaN(Date.parse(date)) ? '' : formatTimestampRelative(date);
  // The card already shows one comment, so the count is reduced by one: 2 gives "+ 1 more comment"
  // and 5 gives "+ 4 more comments". A count of 1, or any other type, gives an empty string and
  // hides the line. The stacked edge depends on the count alone, so it also appears for other
  // grouped types.
  const more = isComment && count > 1 ? `+ ${count - 1} more ${count > 2 ? 'comments' : 'comment'}` : '';
  // `filter(Boolean)` removes the `false` of a read entry and any empty text, so the label has no
  // stray commas.
  return (
    <Touchable
      activeOpacity={0.8}
      accessibilityLabel={[!isRead && 'Unread', title, description, more, age].filter(Boolean).join(', ')}
      onPress={onPress}
      style={styles.entry}
    >
      <View style={[styles.card, fill]}>
        <View style={styles.row}>
          <SvgIcon
            name={svgIconsName.MyGigsSvg}
            primaryColor={palette.brandPurpleText}
            width={vs(12)}
            height={vs(12)}
          />
          <Text variant="textLight10" numberOfLines={1} style={styles.text}>
            {title}
          </Text>
          <Text variant="textLight10">{age}</Text>
        </View>
        <View style={styles.row}>
          <View style={styles.avatar}>
            <Text allowFontScaling={false} variant="textBold12" style={styles.initial}>
              Q
            </Text>
          </View>
          <Text variant="textLight12" numberOfLines={2} style={styles.text}>
            {isComment && 'Commented: '}
            {isComment ? <Text variant="textBold12">{description}</Text> : description}
          </Text>
        </View>
        {!!more && (
          <Text variant="textBold10" style={styles.more}>
            {more}
          </Text>
        )}
      </View>
      {count > 1 && <View style={[styles.stack, fill]} />}
    </Touchable>
  );
}
