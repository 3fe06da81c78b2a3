import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { usePalette } from '#/core/store';
import { Text } from '../Text/Text';
import { Touchable } from '../Touchable/Touchable';
import { ShopTheLookPreviewStyles } from './ShopTheLookPreviewStyles';

export type ShopTheLookPreviewProps = {
  title?: string;
  images?: readonly string[];
  /** Opens and closes the card at each change. */
  visible?: boolean;
  /** Opens the card when it turns on. */
  autoOpen?: boolean;
  autoHideMs?: number;
  /** Told when the card has hidden itself. */
  onVisibleChange?: (visible: boolean) => void;
  onPress?: () => void;
};

const maxImages = 4;

/** A small card over a product's pictures: what completes the look, for a few seconds. */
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
  const tellOwner = useLatest(onVisibleChange);

  useEffect(() => setIsShown(visible), [visible]);
  useEffect(() => {
    if (autoOpen) setIsShown(true);
  }, [autoOpen]);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => {
      setIsShown(false);
      tellOwner.current?.(false);
    }, autoHideMs);
    return () => clearTimeout(timer);
  }, [isShown, autoHideMs, tellOwner]);

  if (!isShown) return null;
  return (
    <Touchable accessibilityLabel={title ?? 'Shop the look'} onPress={onPress} style={styles.card}>
      <Text variant="textBold13" style={styles.title}>
        {title}
      </Text>
      <View style={styles.images}>
        {images.slice(0, maxImages).map((uri) => (
          <Image key={uri} source={uri} contentFit="cover" style={styles.image} />
        ))}
      </View>
      <View style={styles.tail} />
    </Touchable>
  );
}
