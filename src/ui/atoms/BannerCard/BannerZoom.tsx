import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { isIos, svgIconsName } from '#/core/vocabulary';
import { CustomImageZoom } from '../CustomImageZoom/CustomImageZoom';
import { IconButton } from '../IconButton/IconButton';
import { ModalWindow } from '../ModalWindow/ModalWindow';
import { BannerCardStyles } from './BannerCardStyles';

type BannerZoomProps = { url: string; accessibilityLabel?: string; onClose: () => void };

/** Full-screen zoom view of a banner image. */
export function BannerZoom({ url, accessibilityLabel, onClose }: BannerZoomProps) {
  const styles = BannerCardStyles(usePalette());
  return (
    <ModalWindow transparent animationType="slide" onClose={onClose}>
      <View style={[styles.close, { top: vs(isIos ? 56 : 36) }]}>
        <IconButton
          accessibilityLabel="Close"
          svgIconProps={{ name: svgIconsName.BorderCloseSvg }}
          onPress={onClose}
        />
      </View>
      <CustomImageZoom url={url} accessibilityLabel={accessibilityLabel} singleTapCallback={onClose} />
    </ModalWindow>
  );
}
