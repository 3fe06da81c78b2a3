/*
 * Draws a gig's history as a collapsible list of entries, each with a description, a time and
 * optional media below. The actor decides which way an entry's row runs.
 */
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { formatTimestamp } from '#/core/utils/dates';
import { Text } from '#/ui';
import { CreatorsCollapsible } from '../components/CreatorsCollapsible';
import type { GigFeedItem } from '../types';
import { GigActivityStyles } from './GigActivityStyles';
import { GigMedia } from './GigMedia';

/**
 * Just the fields that an entry draws, so a caller need not supply the rest of a feed item.
 */
type Entry = Pick<GigFeedItem, 'actor' | 'description' | 'timestamp' | 'content'>;

function ActivityEntry({ actor, description, timestamp, content = [] }: Entry) {
  const styles = GigActivityStyles(usePalette());
  // The match is exact, including the capital. The style goes on both the outer and the inner row:
  // the first moves the avatar to the right, the second puts the time to the left of the text. For
  // other actors the value is false, which React Native ignores in a style list.
  const side = actor === 'Creator' && styles.own;
  return (
    <View style={styles.entry}>
      <View style={[styles.row, side]}>
        <View style={styles.avatar} />
        <View style={[styles.row, styles.shrink, side]}>
          <Text variant="textRegular12" style={styles.shrink}>
            {description}
          </Text>
          <Text variant="textLight10" style={styles.time}>
            {formatTimestamp(timestamp)}
          </Text>
        </View>
      </View>
      {content.length > 0 && (
        <View style={styles.media}>
          {content.map(({ type, url }) => (
            <GigMedia key={url} type={type} url={url} isStill />
          ))}
        </View>
      )}
    </View>
  );
}

/** A gig's timeline, with the creator's entries at the right. No screen shows it yet. */
export function GigActivity({ gigActivity }: { gigActivity: Entry[] }) {
  // Time and description together form the key, so two entries must not share both.
  return (
    <CreatorsCollapsible title="Activity">
      {gigActivity.map((entry) => (
        <ActivityEntry key={`${entry.timestamp} ${entry.description}`} {...entry} />
      ))}
    </CreatorsCollapsible>
  );
}
