/*
 * Covers the screen with a prompt to update the app. The isHardUpdate flag decides what the
 * shopper can do: a soft update has a skip button and the back action does the same, while a hard
 * update has no such button and back calls leaveApp. The update button opens the store page and
 * leaves the flags as they are, so it does not dismiss the prompt.
 */
import { View } from 'react-native';
import { setShowAppUpdateScreen } from '#/core/globalSlice';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { imgUrls, screenHeight, screenWidth, stringConstants } from '#/core/vocabulary';
import { storePage } from '#/net/settings';
import { leaveApp } from '#/platform/exitApp';
import { openAddress } from '#/platform/openAddress';
import { Image, Text, TextButton } from '#/ui';
import { Gradient } from '#/ui/atoms/Gradient/Gradient';
import { FullScreen } from '#/ui/molecules/FullScreen/FullScreen';
import { AppUpdateStyles } from './AppUpdateStyles';

/** Update prompt. A hard update cannot be skipped. */
export function AppUpdate() {
  const dispatch = useAppDispatch();
  const palette = usePalette();
  const styles = AppUpdateStyles(palette);
  // checkAppUpdate sets this to true when the backend's hard version is above the installed one,
  // even if the soft version is newer still.
  const isHardUpdate = useAppSelector((state) => state.global.isHardUpdate);
  // The component does not read showAppUpdateScreen itself, so hiding the prompt after a skip is
  // up to the code that renders it.
  const skip = () => dispatch(setShowAppUpdateScreen({ showAppUpdateScreen: false, isHardUpdate: false }));

  return (
    <FullScreen
      label={stringConstants.appUpdateTitle}
      onBack={isHardUpdate ? leaveApp : skip}
      style={styles.container}
    >
      <Image
        uri={imgUrls.appUpdate}
        width={screenWidth}
        height={screenHeight}
        resizeMode="cover"
        style={styles.picture}
      />
      <View style={styles.card}>
        <Text variant="textBold18" uppercase accessibilityRole="header" style={styles.text}>
          {stringConstants.appUpdateTitle}
        </Text>
        <Text variant="textRegular12" style={styles.text}>
          {stringConstants.appUpdateDesc}
        </Text>
        <TextButton
          title={stringConstants.update}
          variant="contained"
          uppercase
          titleVariant="textMedium15"
          color={palette.black}
          textColor={palette.white}
          style={styles.update}
          onPress={() => openAddress(storePage)}
        />
      </View>
      {!isHardUpdate && (
        <>
          <Gradient colors={[palette.transparent60, palette.transparent]} style={styles.shade} />
          <TextButton
            title={stringConstants.skip}
            variant="text"
            uppercase
            titleVariant="textMedium12"
            textColor={palette.white}
            style={styles.skip}
            onPress={skip}
          />
        </>
      )}
    </FullScreen>
  );
}
