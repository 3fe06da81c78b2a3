import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { Image } from '../Image/Image';
import { Text } from '../Text/Text';
import { Touchable } from '../Touchable/Touchable';
import { imageSize, ShopTheLookPreviewStyles } from './ShopTheLookPreviewStyles';

export type ShopTheLookPreviewProps = {
  title?: string;
  images?: readonly string[];
  /** Shows or hides the card whenever the value changes. */
  visible?: boolean;
  /** Shows the card when it becomes true. */
  autoOpen?: boolean;
  autoHideMs?: number;
  /** Called with false when the card auto-hides. */
  onVisibleChange?: (visible: boolean) => void;
  onPress?: () => void;
};

const maxImages = 4;

/** Auto-hiding card over the product images that previews the rest of the look. */
export function ShopTheLookPreview({
  title,
  images = [],
  visible = false,
  autoOpen = false,
  autoHideMs = 4000,
  onVisibleChange,
  onPress,
}: ShopTheLookPreviewProps) {
  const styles = ShopTheLookPreviewStyles(usePalette());
  const [isShown, setIsShown] = useState(visible || autoOpen);
  const onVisibleChangeRef = useLatest(onVisibleChange);

  useEffect(() => setIsShown(visible), [visible]);
  useEffect(() => {
    if (autoOpen) setIsShown(true);
  }, [autoOpen]);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => {
      setIsShown(false);
      onVisibleChangeRef.current?.(false);
    }, autoHideMs);
    return () => clearTimeout(timer);
  }, [isShown, autoHideMs, onVisibleChangeRef]);

  if (!isShown) return null;
  return (
    <Touchable accessibilityLabel={title ?? 'Shop the look'} onPress={onPress} style={styles.card}>
      <Text variant="textBold13" style={styles.title}>
        {title}
      </Text>
      <View style={styles.images}>
        {images.slice(0, maxImages).map((uri) => (
          <Image key={uri} uri={uri} {...imageSize} resizeMode="cover" isProduct style={styles.image} />
        ))}
      </View>
      <View style={styles.tail} />
    </Touchable>
  );
}
