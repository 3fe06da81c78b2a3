/*
 * Plays a video in a fixed-size box and layers a thumbnail, spinner, gradients and sound button
 * over it. Load, error and end events from the player set local flags that decide which layers
 * remain. Whether sound is heard depends on the props together with a setting in the store, which
 * the sound button shares with other users of the same hook.
 */
import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { setSound } from '#/core/globalSlice';
import { updateLocalStorageItem } from '#/core/storage';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { keysOfAsyncStorage, screenHeight, screenWidth, svgIconsName } from '#/core/vocabulary';
import { Film } from '../Film/Film';
import { Gradient } from '../Gradient/Gradient';
import { IconButton } from '../IconButton/IconButton';
import { Image, type ResizeMode } from '../Image/Image';
import { Spinner } from '../Image/Spinner';
import { VideoStyles } from './VideoStyles';

export type VideoProps = {
  uri?: string;
  /** Shown until the video has loaded. */
  thumbnailUrl?: string;
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
  resizeMode?: ResizeMode;
  /** Plays only while true. */
  isInViewport?: boolean;
  /** Enables audio and shows the button for the app-wide sound setting. */
  needAudio?: boolean;
  /** Mutes the video regardless of the app's sound setting. */
  muted?: boolean;
  autoRepeat?: boolean;
  showLoader?: boolean;
  /** Darkens the lower half to keep overlaid text readable. */
  needOverlay?: boolean;
  /** Also darkens the top; requires `needOverlay`. */
  needTopOverlay?: boolean;
  /** Unmounts the video when it ends, if `handleOnUnmountOnEnd` returns true. */
  unMountOnEnd?: boolean;
  /**
   * Asked when the video ends, and only with `unMountOnEnd`. Without this callback the video stays
   * mounted.
   */
  handleOnUnmountOnEnd?: () => boolean;
  videoIconStyle?: StyleProp<ViewStyle>;
};

/**
 * The same black as `shade` at zero alpha, so a gradient between them changes opacity and not hue.
 */
const clear = 'rgba(0, 0, 0, 0)';
const shade = 'rgba(0, 0, 0, 0.35)';

/** The app-wide sound setting, and a function that toggles and persists it. */
export function useSound() {
  const dispatch = useAppDispatch();
  const isSoundOn = useAppSelector((state) => state.global.isSoundOn);
  // Store and storage receive the same negated value, taken from the render that created this
  // function.
  const toggle = () => {
    dispatch(setSound(!isSoundOn));
    updateLocalStorageItem(keysOfAsyncStorage.app, keysOfAsyncStorage.sound, !isSoundOn);
  };
  return { isSoundOn, toggle };
}

export function SoundButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const styles = VideoStyles(usePalette());
  const { isSoundOn, toggle } = useSound();
  // The icon shows the present state, while the label names what a press will do. `style` comes
  // last so that a caller can move the button.
  return (
    <IconButton
      accessibilityLabel={isSoundOn ? 'Turn sound off' : 'Turn sound on'}
      svgIconProps={{ name: isSoundOn ? svgIconsName.SoundOnSvg : svgIconsName.SoundOffSvg }}
      containerStyle={[styles.sound, style]}
      onPress={toggle}
    />
  );
}

/** Standalone video; muted and looping by default. */
export function Video({
  uri,
  thumbnailUrl,
  height = screenHeight,
  width = screenWidth,
  style,
  resizeMode = 'cover',
  isInViewport = false,
  needAudio = false,
  muted = false,
  autoRepeat = true,
  showLoader = true,
  needOverlay = false,
  needTopOverlay = false,
  unMountOnEnd = false,
  handleOnUnmountOnEnd,
  videoIconStyle,
}: VideoProps) {
  const styles = VideoStyles(usePalette());
  // Used when the player reports an interruption: sound goes off in the store, but the persisted
  // setting is left alone, unlike with `toggle`.
  const dispatch = useAppDispatch();
  // Sound is heard only if this is true, `needAudio` is set and `muted` is not. With the default
  // props the video is silent whatever the setting.
  const isSoundOn = useAppSelector((state) => state.global.isSoundOn);
  const [loaded, setLoaded] = useState(false);
  // A failure hides the spinner but not the thumbnail, which depends on `loaded` alone.
  const [failed, setFailed] = useState(false);
  const [removed, setRemoved] = useState(false);
  // Must stay below the hooks, because React needs the same hook calls in each render. Nothing
  // resets `removed`, so the video returns only when the component is mounted anew.
  if (removed) return null;

  // Shared by the box, player, thumbnail and spinner so that they coincide. `style` is applied
  // after it on the box alone.
  const size = { width, height };
  return (
    <View style={[styles.container, size, style]}>
      <Film
        uri={uri}
        playing={isInViewport}
        muted={muted || !needAudio || !isSoundOn}
        loop={autoRepeat}
        resizeMode={resizeMode}
        style={size}
        onLoad={() => setLoaded(true)}
        onError={() => setFailed(true)}
        onInterrupted={() => dispatch(setSound(false))}
        onEnd={() => {
          if (unMountOnEnd && handleOnUnmountOnEnd?.()) setRemoved(true);
        }}
      />
      {!loaded && !!thumbnailUrl && (
        <Image uri={thumbnailUrl} {...size} resizeMode={resizeMode} style={styles.thumbnail} />
      )}
      {!loaded && !failed && showLoader && <Spinner {...size} />}
      {needOverlay && needTopOverlay && (
        <Gradient colors={[shade, clear]} style={styles.topGradient} pointerEvents="none" />
      )}
      {needOverlay && <Gradient colors={[clear, shade]} style={styles.gradient} pointerEvents="none" />}
      {needAudio && <SoundButton style={videoIconStyle} />}
    </View>
  );
}
