import { CameraView } from 'expo-camera';
import { StatusBar } from 'expo-status-bar';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, isScreenFocused } from '#/core/navigation';
import { usePalette } from '#/core/store';
import { s } from '#/core/theme';
import { screenWidth, stringConstants, svgIconsName } from '#/core/vocabulary';
import { openAppSettings } from '#/platform/permissions';
import { IconButton, Image, type SvgIconProps, Text, TextButton } from '#/ui';
import { useCamera } from '../useCamera';
import { usePhotoFlow } from '../usePhotoFlow';
import { CameraScreenStyles, viewHeight } from './CameraScreenStyles';

function PermissionNotice() {
  const palette = usePalette();
  const styles = CameraScreenStyles(palette);
  return (
    <View style={styles.notice}>
      <Text variant="textMedium18" accessibilityRole="header" style={styles.noticeText}>
        {stringConstants.permissionTitle}
      </Text>
      <Text variant="textRegular16" style={styles.noticeText}>
        {stringConstants.permissionDescription}
      </Text>
      <TextButton
        title={stringConstants.permissionBtn}
        titleVariant="button2"
        color={palette.white}
        textColor={palette.white}
        style={styles.settings}
        onPress={openAppSettings}
      />
    </View>
  );
}

/** Takes or picks one photo, for a photo search, a return or a review. */
export function CameraScreen() {
  const palette = usePalette();
  const { white, black } = palette;
  const styles = CameraScreenStyles(palette);
  const { top } = useSafeAreaInsets();
  const isFocused = isScreenFocused();
  const camera = useCamera();
  const { photo, status } = camera;
  const handOver = usePhotoFlow();

  const icon = (name: SvgIconProps['name'], size: number) => ({
    name,
    width: s(size),
    height: s(size),
    primaryColor: white,
  });

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      {isFocused && <StatusBar style="light" />}
      <View style={styles.header}>
        <IconButton
          accessibilityLabel="Close the camera"
          svgIconProps={icon(svgIconsName.CloseSvg, 27)}
          onPress={goBack}
        />
        {!photo && status === 'live' && (
          <IconButton
            accessibilityLabel={camera.hasFlash ? 'Turn the flash off' : 'Turn the flash on'}
            svgIconProps={icon(svgIconsName.FlashSvg, 27)}
            containerStyle={[styles.flash, camera.hasFlash && styles.flashOn]}
            onPress={camera.toggleFlash}
          />
        )}
      </View>

      <View style={styles.body}>
        {photo ? (
          <Image uri={photo} width={screenWidth} height={viewHeight} accessibilityLabel="Your photo" />
        ) : (
          <>
            {status === 'live' && isFocused && (
              <CameraView
                ref={camera.view}
                facing={camera.facing}
                flash={camera.hasFlash ? 'on' : 'off'}
                style={styles.fill}
                onCameraReady={camera.onCameraReady}
                onMountError={camera.onMountError}
              />
            )}
            {status === 'unavailable' && <PermissionNotice />}
          </>
        )}
      </View>

      {photo ? (
        <View style={styles.choices}>
          <TextButton
            title={stringConstants.retakeBtn}
            titleVariant="button1"
            color={white}
            textColor={white}
            style={styles.choice}
            onPress={camera.retake}
          />
          <TextButton
            title={stringConstants.uploadBtn}
            titleVariant="button1"
            variant="contained"
            color={white}
            textColor={black}
            style={styles.choice}
            onPress={() => handOver(photo)}
          />
        </View>
      ) : (
        <View style={styles.controls}>
          <IconButton
            accessibilityLabel="Choose from your photos"
            svgIconProps={icon(svgIconsName.GallerySvg, 28)}
            onPress={camera.pick}
          />
          <IconButton
            accessibilityLabel="Take a photo"
            svgIconProps={icon(svgIconsName.CameraClickSvg, 101)}
            disabled={status !== 'live'}
            containerStyle={status !== 'live' && styles.disabled}
            onPress={camera.capture}
          />
          <IconButton
            accessibilityLabel={camera.facing === 'back' ? 'Use the front camera' : 'Use the back camera'}
            svgIconProps={icon(svgIconsName.ShuffleSvg, 28)}
            onPress={camera.turn}
          />
        </View>
      )}
    </View>
  );
}
