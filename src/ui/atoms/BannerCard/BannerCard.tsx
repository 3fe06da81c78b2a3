import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { AppState, type StyleProp, View, type ViewStyle } from 'react-native';
import { useAppSelector, usePalette } from '#/core/store';
import { vs } from '#/core/theme';
import { withQuality } from '#/core/utils/pictures';
import { screenWidth } from '#/core/vocabulary';
import { getPositionStyle } from '#/ui/molecules/ImageCard/pillPosition';
import type { Tag } from '#/ui/molecules/Tags/Tags';
import { Timer, type TimerProps } from '#/ui/organisms/Timer/Timer';
import type { FilmHandle } from '../Film/types';
import { Image, type ResizeMode } from '../Image/Image';
import { Touchable } from '../Touchable/Touchable';
import { BannerCardStyles } from './BannerCardStyles';
import { BannerContent } from './BannerContent';
import { BannerFilm } from './BannerFilm';
import { BannerZoom } from './BannerZoom';
import { getOverlay } from './overlays';
import { RestartVeil } from './RestartVeil';

export type BannerCardProps = {
  /** "video" plays `url`; anything else shows it as a picture. */
  mediaType?: string;
  url?: string;
  /** Stands in for a film until it has loaded. */
  thumbnailUrl?: string;
  height?: number;
  width?: number;
  resizeMode?: ResizeMode;
  style?: StyleProp<ViewStyle>;
  /** There is a picture or a film at all. */
  isVideoInViewport?: boolean;
  /** The film plays; the picture is drawn. */
  isInViewport?: boolean;
  /** Turning on, it takes the film back to its start. */
  restartPlay?: boolean;
  autoRepeat?: boolean;
  showLoader?: boolean;
  /** A tap plays and pauses the film. */
  allowVideoControls?: boolean;
  /** The film may be heard, and has the button that turns the app's sound on and off. */
  allowAudioControls?: boolean;
  /** False leaves that button to the owner. */
  showAudio?: boolean;
  /** Offers to start the film again when it has ended, failed, or was left for another app. */
  retry?: boolean;
  /** At each end of the film, when it loops too. */
  onVideoEnd?: () => void;
  /** Darkens the lower half; `needTopOverlay` both ends. */
  needOverlay?: boolean;
  needTopOverlay?: boolean;
  fromReels?: boolean;
  /** Larger pill, darker ends. */
  isHomeCarousal?: boolean;
  title?: string;
  /** Under the title; does what a tap on the banner does. */
  buttonTitle?: string;
  onPress?: () => void;
  /** Product page: a tap on a picture also opens it for a closer look. */
  fromPDP?: boolean;
  fromNewArrivals?: boolean;
  showTimer?: boolean;
  /** A name that `getPositionStyle` knows. */
  timerPosition?: string;
  timerEndDate?: TimerProps['endDate'];
  showDropsIn?: boolean;
  showEnds?: boolean;
  tags?: readonly Tag[];
  /** Goes over all of the countdown's other inputs. */
  timerProps?: TimerProps;
  /** Where a tap leads, or what the picture says. */
  accessibilityLabel?: string;
};

/** A picture or a film from edge to edge, with what is said and offered on it. */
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
  const isSoundOn = useAppSelector((state) => state.global.isSoundOn);
  const isFilm = mediaType === 'video';
  const size = { width, height };

  const film = useRef<FilmHandle>(null);
  const [isPlaying, setPlaying] = useState(isInViewport);
  const [isRestartShown, setRestartShown] = useState(false);
  /** A failed film does not recover; the next try is another player. */
  const [tries, setTries] = useState({ count: 0, isFailed: false });
  const [isZoomOpen, setZoomOpen] = useState(false);

  useEffect(() => setPlaying(isInViewport), [isInViewport]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another kind of media starts from its beginning too
  useEffect(() => {
    if (restartPlay) film.current?.restart();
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
    if (tries.isFailed) setTries({ count: tries.count + 1, isFailed: false });
    else if (isPlaying) film.current?.restart();
    setPlaying(true);
  };
  const press = () => {
    if (isFilm && allowVideoControls) return setPlaying(!isPlaying);
    if (!isFilm && fromPDP) setZoomOpen(true);
    onPress?.();
  };
  const playLabel = isPlaying ? 'Pause the film' : 'Play the film';
  const isPressable = !!onPress || (isFilm ? allowVideoControls : fromPDP);

  return (
    <View style={[styles.banner, size]}>
      {isVideoInViewport && (
        <View style={size}>
          {isFilm ? (
            <BannerFilm
              key={`${tries.count} ${url}`}
              ref={film}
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
                setTries(({ count }) => ({ count, isFailed: true }));
                setRestartShown(true);
              }}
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
      <LinearGradient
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
      {/* The banner's own button lies under the others, not around them: a press is for one of them only. */}
      {isPressable && (
        <Touchable
          accessibilityLabel={isFilm && allowVideoControls ? playLabel : accessibilityLabel}
          activeOpacity={1}
          onPress={press}
          style={styles.layer}
        />
      )}
      <BannerContent
        isFilm={isFilm}
        hasSound={isFilm && allowAudioControls}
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
