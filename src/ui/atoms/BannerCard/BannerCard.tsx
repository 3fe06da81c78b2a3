import { useEffect, useRef, useState } from 'react';
import { AppState, type StyleProp, View, type ViewStyle } from 'react-native';
import { setSound } from '#/core/globalSlice';
import { useAppDispatch, useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { screenWidth } from '#/core/vocabulary';
import { getPositionStyle } from '#/ui/molecules/ImageCard/pillPosition';
import type { Tag } from '#/ui/molecules/Tags/Tags';
import { Timer, type TimerProps } from '#/ui/organisms/Timer/Timer';
import type { FilmHandle } from '../Film/types';
import { Gradient } from '../Gradient/Gradient';
import { Image, type ResizeMode } from '../Image/Image';
import { Touchable } from '../Touchable/Touchable';
import { BannerCardStyles } from './BannerCardStyles';
import { BannerContent } from './BannerContent';
import { BannerFilm } from './BannerFilm';
import { BannerZoom } from './BannerZoom';
import { getOverlay } from './overlays';
import { RestartVeil } from './RestartVeil';

export type BannerCardProps = {
  /** "video" plays `url`; any other value renders it as an image. */
  mediaType?: string;
  url?: string;
  /** Shown until the video has loaded. */
  thumbnailUrl?: string;
  height?: number;
  width?: number;
  resizeMode?: ResizeMode;
  style?: StyleProp<ViewStyle>;
  /** Mounts the media, whether image or video. */
  isVideoInViewport?: boolean;
  /** Plays the video, or renders the image. */
  isInViewport?: boolean;
  /** Rewinds the video when it becomes true. */
  restartPlay?: boolean;
  autoRepeat?: boolean;
  showLoader?: boolean;
  /** A tap toggles playback. */
  allowVideoControls?: boolean;
  /** Enables audio and shows the button for the app-wide sound setting. */
  allowAudioControls?: boolean;
  /** Set to false when the parent renders its own sound button. */
  showAudio?: boolean;
  /** Shows a restart button after the video ends or fails, or the app goes to the background. */
  retry?: boolean;
  /** Also called at the end of each loop. */
  onVideoEnd?: () => void;
  /** Darkens the lower half; `needTopOverlay` darkens both top and bottom. */
  needOverlay?: boolean;
  needTopOverlay?: boolean;
  fromReels?: boolean;
  /** Uses a larger timer pill and a darker overlay. */
  isHomeCarousal?: boolean;
  title?: string;
  /** Label of the button under the title, which also calls `onPress`. */
  buttonTitle?: string;
  onPress?: () => void;
  /** Product page: a tap on an image also opens the zoom view. */
  fromPDP?: boolean;
  fromNewArrivals?: boolean;
  showTimer?: boolean;
  /** A position name accepted by `getPositionStyle`. */
  timerPosition?: string;
  timerEndDate?: TimerProps['endDate'];
  showDropsIn?: boolean;
  showEnds?: boolean;
  tags?: readonly Tag[];
  /** Overrides the other timer props. */
  timerProps?: TimerProps;
  /** Describes the tap target, or the image if the banner is not pressable. */
  accessibilityLabel?: string;
};

/** Full-width image or video with an optional title, button and countdown. */
export function BannerCard({
  mediaType,
  url,
  thumbnailUrl,
  height = vs(600),
  width = screenWidth,
  resizeMode = 'cover',
  style,
  isVideoInViewport = false,
  isInViewport = false,
  restartPlay = false,
  autoRepeat = false,
  showLoader = false,
  allowVideoControls = false,
  allowAudioControls = false,
  showAudio = true,
  retry = false,
  onVideoEnd,
  needOverlay = false,
  needTopOverlay = false,
  fromReels = false,
  isHomeCarousal = false,
  title,
  buttonTitle,
  onPress,
  fromPDP = false,
  fromNewArrivals = false,
  showTimer = false,
  timerPosition,
  timerEndDate,
  showDropsIn,
  showEnds,
  tags,
  timerProps,
  accessibilityLabel = title,
}: BannerCardProps) {
  const styles = BannerCardStyles(usePalette());
  const dispatch = useAppDispatch();
  const isSoundOn = useAppSelector((state) => state.global.isSoundOn);
  const isVideo = mediaType === 'video';
  const size = { width, height };

  const player = useRef<FilmHandle>(null);
  const [isPlaying, setPlaying] = useState(isInViewport);
  const [isRestartShown, setRestartShown] = useState(false);
  /** A failed player cannot recover, so a retry remounts it with a new key. */
  const [attempt, setAttempt] = useState({ count: 0, isFailed: false });
  const [isZoomOpen, setZoomOpen] = useState(false);

  useEffect(() => setPlaying(isInViewport), [isInViewport]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of media type also restarts playback
  useEffect(() => {
    if (restartPlay) player.current?.restart();
  }, [restartPlay, mediaType]);
  useEffect(() => {
    if (!isInViewport || !retry) return;
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'background') return;
      setPlaying(false);
      setRestartShown(true);
    });
    return () => listener.remove();
  }, [isInViewport, retry]);

  const restart = () => {
    setRestartShown(false);
    if (attempt.isFailed) setAttempt({ count: attempt.count + 1, isFailed: false });
    else if (isPlaying) player.current?.restart();
    setPlaying(true);
  };
  const press = () => {
    if (isVideo && allowVideoControls) return setPlaying(!isPlaying);
    if (!isVideo && fromPDP) setZoomOpen(true);
    onPress?.();
  };
  const playLabel = isPlaying ? 'Pause the film' : 'Play the film';
  const isPressable = !!onPress || (isVideo ? allowVideoControls : fromPDP);

  return (
    <View style={[styles.banner, size]}>
      {isVideoInViewport && (
        <View style={size}>
          {isVideo ? (
            <BannerFilm
              key={`${attempt.count} ${url}`}
              ref={player}
              uri={url}
              thumbnailUrl={thumbnailUrl}
              size={size}
              style={style}
              resizeMode={resizeMode}
              playing={isPlaying}
              muted={!allowAudioControls || !isSoundOn}
              loop={autoRepeat}
              showLoader={showLoader}
              showPlayMark={allowVideoControls && !isPlaying}
              onError={() => {
                setAttempt(({ count }) => ({ count, isFailed: true }));
                setRestartShown(true);
              }}
              onInterrupted={() => dispatch(setSound(false))}
              onEnd={() => {
                if (!autoRepeat) setRestartShown(true);
                onVideoEnd?.();
              }}
            />
          ) : (
            isInViewport && (
              <Image
                uri={url && withQuality(url, 50)}
                {...size}
                resizeMode={resizeMode}
                style={style}
                showLoader={showLoader}
                accessibilityLabel={isPressable ? undefined : accessibilityLabel}
              />
            )
          )}
        </View>
      )}
      <Gradient
        colors={getOverlay(needTopOverlay, needOverlay, fromReels, isHomeCarousal)}
        pointerEvents="none"
        style={styles.layer}
      />
      {isVideoInViewport && showTimer && (
        <View pointerEvents="none" style={[styles.pill, getPositionStyle(timerPosition, isHomeCarousal)]}>
          <Timer
            endDate={timerEndDate}
            isHomeCarousal={isHomeCarousal}
            showDropsIn={showDropsIn}
            showEnds={showEnds}
            tags={tags}
            {...timerProps}
          />
        </View>
      )}
      {/* A sibling below the other buttons, not their parent, so that a press triggers only one. */}
      {isPressable && (
        <Touchable
          accessibilityLabel={isVideo && allowVideoControls ? playLabel : accessibilityLabel}
          activeOpacity={1}
          onPress={press}
          style={styles.layer}
        />
      )}
      <BannerContent
        isVideo={isVideo}
        hasSound={isVideo && allowAudioControls}
        showAudio={showAudio}
        title={title}
        buttonTitle={buttonTitle}
        onPress={onPress}
        fromPDP={fromPDP}
        fromNewArrivals={fromNewArrivals}
      />
      {retry && isRestartShown && <RestartVeil onPress={restart} />}
      {isZoomOpen && !!url && (
        <BannerZoom url={url} accessibilityLabel={accessibilityLabel} onClose={() => setZoomOpen(false)} />
      )}
    </View>
  );
}
