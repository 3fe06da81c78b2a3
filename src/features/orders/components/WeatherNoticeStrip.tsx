import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { Shimmer, Text } from '#/ui';
import { useWeatherNotice } from '../weatherNotice';
import { WeatherNoticeStripStyles } from './WeatherNoticeStripStyles';

type Props = {
  /** Lies over the host's content instead of in its flow. */
  isSticky?: boolean;
  /** Sticky form: starts below a header, unless `customTopOffset` is given. */
  needHeader?: boolean;
  customTopOffset?: number;
  style?: StyleProp<ViewStyle>;
};

const headerOffset = 120;

/** Says that deliveries are delayed, while the shop has such a notice. */
export function WeatherNoticeStrip({ isSticky, needHeader, customTopOffset, style }: Props) {
  const styles = WeatherNoticeStripStyles(usePalette());
  const { notice, isLoading } = useWeatherNotice();
  const top = customTopOffset ?? (needHeader ? headerOffset : 0);

  if (isLoading) return isSticky ? null : <Shimmer width="100%" height={vs(26)} />;
  if (!notice?.isEnabled) return null;
  return (
    <View style={[styles.strip, isSticky && [styles.sticky, { top }], style]}>
      <Text variant="textLight12" style={styles.message}>{`${notice.emoji}  ${notice.message}`}</Text>
    </View>
  );
}
