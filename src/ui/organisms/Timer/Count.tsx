/*
 * Draws a label followed by either a day text or the time left, cell by cell. Screen readers get
 * the whole row as one timer element with a spoken sentence in place of the separate cells. The
 * component holds no clock: the caller passes new `left` values as time goes by.
 */
import { type StyleProp, type TextStyle, View } from 'react-native';
import type { TimeLeft } from '#/core/hooks/useCountDown';
import { usePalette } from '#/core/store';
import type { TextVariant } from '#/core/theme';
import { Text } from '#/ui/atoms/Text/Text';
import { TimerStyles } from './TimerStyles';

type CountProps = {
  /**
   * May be empty, in which case the margin before the digits is dropped too.
   */
  label: string;
  labelVariant: TextVariant;
  left: TimeLeft;
  /** Shown instead of the digits. */
  day?: string;
  variant: TextVariant;
  style: StyleProp<TextStyle>;
};

/**
 * `Number` strips the padding: "02", "02" and "00" are read as "2 days 2 hours 0 minutes". Seconds
 * are left out.
 */
const toSpokenTime = ({ days, hours, minutes }: TimeLeft) =>
  `${days ? `${Number(days)} days ` : ''}${Number(hours)} hours ${Number(minutes)} minutes`;

/**
 * Countdown label and digits. Each part has its own cell, so that changing digits do not shift the layout.
 */
export function Count({ label, labelVariant, left, day, variant, style }: CountProps) {
  const styles = TimerStyles(usePalette());
  // `days` can be undefined, and then neither its cell nor its colon is drawn.
  const parts = [left.days, left.hours, left.minutes, left.seconds].filter((part) => part !== undefined);
  // Puts a colon before each part but the first: "05", "00", "00" becomes five cells.
  const cells = parts.flatMap((part, index) => (index ? [':', part] : [part]));
  return (
    <View
      accessible
      accessibilityRole="timer"
      accessibilityLabel={`${label} ${day || toSpokenTime(left)}`}
      style={styles.row}
    >
      <Text
        allowFontScaling={false}
        variant={labelVariant}
        numberOfLines={1}
        style={[style, !!label && styles.label]}
      >
        {label}
      </Text>
      {day ? (
        <Text allowFontScaling={false} variant={variant} numberOfLines={1} style={style}>
          {day}
        </Text>
      ) : (
        cells.map((cell, index) => (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: cells are identified by position
            key={index}
            allowFontScaling={false}
            variant={variant}
            style={[style, cell !== ':' && styles.digits]}
          >
            {cell}
          </Text>
        ))
      )}
    </View>
  );
}
