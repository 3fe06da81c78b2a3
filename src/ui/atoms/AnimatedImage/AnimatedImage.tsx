import { Image } from 'expo-image';
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { usePalette } from '#/core/store';
import { contentFits, type ResizeMode } from '../Image/Image';
import { ImageStyles } from '../Image/ImageStyles';
import { Spinner } from '../Image/Spinner';

export type AnimatedImageProps = {
  uri?: string;
  height?: number;
  width?: number;
  /** Container style; may be animated. The image fills the container. */
  style?: StyleProp<AnimatedStyle<ViewStyle>>;
  resizeMode?: ResizeMode;
  showLoader?: boolean;
  accessibilityLabel?: string;
};

/** Image in a container that the parent can animate. */
export function AnimatedImage({
  uri,
  height,
  width,
  style,
  resizeMode = 'contain',
  showLoader = false,
  accessibilityLabel,
}: AnimatedImageProps) {
  const styles = ImageStyles(usePalette());
  const [isLoaded, setIsLoaded] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  return (
    <Animated.View style={[!isLoaded && styles.container, style, { height, width }]}>
      <Image
        source={uri}
        style={StyleSheet.absoluteFill}
        contentFit={contentFits[resizeMode]}
        accessibilityLabel={accessibilityLabel}
        onLoad={() => setIsLoaded(true)}
        onError={() => setHasFailed(true)}
      />
      {showLoader && !isLoaded && !hasFailed && <Spinner height={height} width={width} />}
    </Animated.View>
  );
}
