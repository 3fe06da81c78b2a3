import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import type { LocalFile } from '#/net/upload';
import { IconButton, Image, Video } from '#/ui';
import { shieldSecondTap } from '#/ui/hooks/TapShield';
import { UploadPreviewStyles } from './UploadPreviewStyles';

type Props = {
  mediaData?: LocalFile | null;
  removeMedia: () => void;
  /** Anything but "image" is shown as a video. */
  type: string;
  dimension?: { width: number; height: number };
  /** Names the item for screen readers; `type` by default. */
  label?: string;
};

/** A picked photo or video with a button that removes it. */
export function RenderUploadPreview({
  mediaData,
  removeMedia,
  type,
  dimension = { width: s(46), height: vs(56) },
  label = type,
}: Props) {
  const palette = usePalette();
  const styles = UploadPreviewStyles(palette);
  if (!mediaData?.uri) return null;
  const media = { uri: mediaData.uri, ...dimension, resizeMode: 'cover', style: styles.media } as const;
  return (
    <View style={dimension}>
      {type === 'image' ? (
        <Image {...media} accessibilityLabel={`Picked ${label}`} />
      ) : (
        <Video {...media} isInViewport muted autoRepeat />
      )}
      <IconButton
        accessibilityLabel={`Remove ${label}`}
        svgIconProps={{
          name: svgIconsName.CloseSvg,
          width: 14,
          height: 14,
          strokeWidth: 2.5,
          primaryColor: palette.primaryBackground,
        }}
        onPress={() => {
          removeMedia();
          // Another tile moves into this place.
          shieldSecondTap();
        }}
        style={styles.close}
      />
    </View>
  );
}
