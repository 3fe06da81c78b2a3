import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { Shimmer, Text } from '#/ui';
import { useWeatherNotice } from '../weatherNotice';
import { WeatherNoticeStripStyles } from './WeatherNoticeStripStyles';

/** Says that deliveries are delayed, while the shop has such a notice. */
export function WeatherNoticeStrip() {
  const styles = WeatherNoticeStripStyles(usePalette());
  const { notice, isLoading } = useWeatherNotice();

  if (isLoading) return <Shimmer width="100%" height={vs(26)} />;
  if (!notice?.isEnabled) return null;
  return (
    <View style={styles.strip}>
      <Text variant="textLight12" style={styles.message}>{`${notice.emoji}  ${notice.message}`}</Text>
    </View>
  );
}
