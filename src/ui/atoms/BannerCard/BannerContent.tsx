import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { Text } from '../Text/Text';
import { TextButton } from '../TextButton/TextButton';
import { SoundButton } from '../Video/Video';
import type { BannerCardProps } from './BannerCard';
import { BannerCardStyles } from './BannerCardStyles';

type BannerContentProps = Pick<
  BannerCardProps,
  'title' | 'buttonTitle' | 'onPress' | 'showAudio' | 'fromPDP' | 'fromNewArrivals'
> & { isVideo: boolean; hasSound: boolean };

/** Banner overlay: sound button, title and call to action. */
export function BannerContent({
  isVideo,
  hasSound,
  showAudio,
  title,
  buttonTitle,
  onPress,
  fromPDP,
  fromNewArrivals,
}: BannerContentProps) {
  const styles = BannerCardStyles(usePalette());
  return (
    <View
      pointerEvents="box-none"
      style={[
        styles.content,
        hasSound && !fromPDP && styles.spreadContent,
        isVideo && fromPDP && styles.productContent,
      ]}
    >
      {hasSound && showAudio && (
        <SoundButton
          style={[styles.sound, fromPDP && styles.productSound, fromNewArrivals && styles.arrivalsSound]}
        />
      )}
      {!!title && (
        <View pointerEvents="box-none" style={styles.titles}>
          <Text variant="h1" uppercase style={styles.title}>
            {title}
          </Text>
          {!!buttonTitle && onPress && (
            <TextButton
              variant="underline"
              titleVariant="textLight10"
              title={buttonTitle}
              hitSlop={{ top: vs(14), bottom: vs(14), left: s(16), right: s(16) }}
              onPress={onPress}
            />
          )}
        </View>
      )}
    </View>
  );
}
