/*
 * Renders one entry of a gig's conversation as an avatar beside a bubble. Whose entry it is gets
 * decided once, and that result sets the side, the avatar's initial and the text colours.
 * Attachments that count as media are drawn in place, while others become links that open their
 * address.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { formatTimestamp } from '#/core/utils/dates';
import { openAddress } from '#/platform/openAddress';
import { Text } from '#/ui';
import type { GigFeedItem } from '../types';
import { GigCommentsStyles } from './GigCommentsStyles';
import { GigMedia, isMedia } from './GigMedia';

/** Staff entries are aligned left, the creator's right. */
export function CommentItem({ comment }: { comment: GigFeedItem }) {
  const styles = GigCommentsStyles(usePalette());
  // The default covers an entry without attachments, so the length check and the map below need no
  // guard of their own.
  const { actor, isAdmin, itemType, description, content = [], timestamp } = comment;
  // Either sign is enough to make an entry staff: the admin flag, or this actor name in any letter
  // case. An entry with isAdmin false and actor 'QUELTO' is therefore still shown on the staff
  // side.
  const isOwn = !isAdmin && actor.toLowerCase() !== 'quelto';
  // Attachments are keyed by URL, so URLs should be distinct within one entry.
  return (
    <View style={[styles.entry, isOwn && styles.ownEntry]}>
      <View style={styles.avatar}>
        <Text allowFontScaling={false} variant="textBold10" style={styles.initial}>
          {isOwn ? 'Me' : 'Q'}
        </Text>
      </View>
      <View style={styles.bubble}>
        <Text
          variant={itemType === 'activity' ? 'textSemiBold12' : 'textRegular12'}
          style={isOwn && styles.own}
        >
          {description}
        </Text>
        {content.length > 0 && (
          <View style={styles.attachments}>
            {content.map(({ type, url }) =>
              isMedia(type) ? (
                <GigMedia key={url} type={type} url={url} />
              ) : (
                <Text
                  key={url}
                  variant="textRegular12"
                  accessibilityRole="link"
                  onPress={() => openAddress(url)}
                  style={styles.link}
                >
                  {url}
                </Text>
              ),
            )}
          </View>
        )}
        {!!timestamp && (
          <Text variant="textLight10" style={isOwn && styles.own}>
            {formatTimestamp(timestamp)}
          </Text>
        )}
      </View>
    </View>
  );
}
