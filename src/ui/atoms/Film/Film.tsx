import { useEventListener } from 'expo';
import { useVideoPlayer, type VideoPlayerStatus, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { AppState } from 'react-native';
import { useLatest } from '#/core/hooks/useLatest';
import { contentFits } from '../Image/Image';
import type { FilmProps } from './types';

/** In seconds: how far to buffer ahead, and the minimum buffer to start or resume playback. */
const buffer = { preferredForwardBufferDuration: 5, minBufferForPlayback: 2.5 };

/** Longer than the time between the two events of a video that pauses because the app goes to the background. */
const interruptionDelay = 300;

const fits = { ...contentFits, center: 'contain' } as const;

/** Native video player without a thumbnail. */
export function Film({
  uri,
  playing,
  muted,
  loop = false,
  controls = false,
  resizeMode = 'cover',
  style,
  onLoad,
  onEnd,
  onError,
  onInterrupted,
  ref,
}: FilmProps) {
  const player = useVideoPlayer(uri ?? null, (instance) => {
    instance.bufferOptions = buffer;
    instance.muted = muted;
    instance.loop = loop;
  });

  useEffect(() => {
    player.muted = muted;
    player.loop = loop;
  }, [player, muted, loop]);
  const keepScreenOn = useLatest((isPlaying: boolean) => {
    const isHeard = isPlaying && !muted;
    // Told twice to keep the screen on, a player never lets go of it.
    if (player.keepScreenOnWhilePlaying !== isHeard) player.keepScreenOnWhilePlaying = isHeard;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: also when the sound is switched
  useEffect(() => keepScreenOn.current(player.playing), [player, muted]);
  const interruption = useRef<ReturnType<typeof setTimeout>>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an interrupted video goes on when it is muted
  useEffect(() => {
    if (!playing) return player.pause();
    player.play();
    // expo-video pauses when the app goes to the background, and does not resume by itself.
    const listener = AppState.addEventListener('change', (state) => {
      clearTimeout(interruption.current);
      if (state === 'active') player.play();
    });
    return () => {
      clearTimeout(interruption.current);
      listener.remove();
    };
  }, [player, playing, muted]);
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    keepScreenOn.current(isPlaying);
    clearTimeout(interruption.current);
    if (isPlaying || !playing) return;
    interruption.current = setTimeout(() => {
      // Buffering and the end of the video have a status of their own.
      if (player.status === 'readyToPlay' && !player.playing) onInterrupted?.();
    }, interruptionDelay);
  });

  const report = useLatest((status: VideoPlayerStatus) => {
    if (status === 'readyToPlay') onLoad?.();
    if (status === 'error') onError?.();
  });
  useEventListener(player, 'statusChange', ({ status }) => report.current(status));
  // The player starts loading during the render, so in a deferred one it can finish before anything listens.
  useEffect(() => report.current(player.status), [player, report]);
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useImperativeHandle(ref, () => ({
    restart() {
      player.currentTime = 0;
      if (playing) player.play();
    },
  }));

  return (
    <VideoView
      player={player}
      nativeControls={controls}
      surfaceType="textureView" // so that it is transformed and clipped with its parent
      contentFit={fits[resizeMode] as 'cover'}
      style={style}
    />
  );
}
