import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { Text } from '#/ui';
import { loadWeatherNotice, type WeatherNotice } from '../weatherNotice';
import { WeatherNoticeStripStyles } from './WeatherNoticeStripStyles';

/** Says that deliveries are delayed, while the shop has such a notice. */
export function WeatherNoticeStrip() {
  const styles = WeatherNoticeStripStyles(usePalette());
  const [notice, setNotice] = useState<WeatherNotice>();
  useEffect(() => void loadWeatherNotice().then(setNotice), []);

  if (!notice?.isEnabled) return null;
  return (
    <View style={styles.strip}>
      <Text variant="textLight12" style={styles.message}>{`${notice.emoji}  ${notice.message}`}</Text>
    </View>
  );
}
