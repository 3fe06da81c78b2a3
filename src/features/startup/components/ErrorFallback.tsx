/*
 * Shows a full-screen error message whose one way out is the button that calls resetError,
 * supplied by the parent. On mounting it hides the splash screen and reports both the screen and
 * the exception event. The picture is positioned absolutely, so the card with the texts lies over
 * it.
 */
import { hide as hideSplash } from 'expo-splash-screen';
import { useEffect } from 'react';
import { View } from 'react-native';
import { addFirebaseEvent, addFirebaseScreen, eventName, screenName } from '#/core/analytics';
import { usePalette } from '#/core/store';
import { imgUrls, screenHeight, screenWidth } from '#/core/vocabulary';
import { Image, Text, TextButton } from '#/ui';
import { ErrorFallbackStyles } from './ErrorFallbackStyles';

/** Replaces the whole app after a render error. */
export function ErrorFallback({ resetError }: { resetError: () => void }) {
  const palette = usePalette();
  const styles = ErrorFallbackStyles(palette);
  // The empty dependency list runs this once for each mount, so a new render, for example after a
  // palette change, does not count the exception twice. An error that mounts the fallback again is
  // counted again.
  useEffect(() => {
    // The home screen normally hides the splash, but it may never have mounted.
    hideSplash();
    addFirebaseScreen(screenName.Error_Fallback);
    addFirebaseEvent(eventName.app_exception_fallback);
  }, []);
  return (
    <View style={styles.container}>
      <Image
        uri={imgUrls.errorFallback}
        width={screenWidth}
        height={screenHeight}
        resizeMode="cover"
        style={styles.picture}
      />
      <View style={styles.card}>
        <Text variant="textBold18" accessibilityRole="header" style={styles.text}>
          Oops! Something went wrong
        </Text>
        <Text variant="textRegular12" style={styles.text}>
          We faced an issue in processing your request
        </Text>
        <TextButton
          title="Try again"
          variant="contained"
          uppercase
          titleVariant="textMedium15"
          color={palette.whiteOpacitySeven}
          textColor={palette.black}
          style={styles.button}
          onPress={resetError}
        />
      </View>
    </View>
  );
}
