import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import { contentFits } from '../Image/Image';
import type { FilmProps } from './types';

/** Seconds: how far ahead it loads, and how much it holds before it starts or goes on. */
const buffer = { preferredForwardBufferDuration: 5, minBufferForPlayback: 2.5 };

const fits = { ...contentFits, center: 'contain' } as const;

/** A playing film and nothing else: no controls, no picture before it. Here on the phone's own player. */
export function Film({
  uri,
  playing,
  muted,
  loop = false,
  resizeMode = 'cover',
  style,
  onLoad,
  onEnd,
  onError,
  ref,
}: FilmProps) {
  const player = useVideoPlayer(uri ?? null, (made) => {
    made.bufferOptions = buffer;
    made.muted = muted;
    made.loop = loop;
  });

  useEffect(() => {
    player.muted = muted;
    player.loop = loop;
  }, [player, muted, loop]);
  useEffect(() => {
    if (playing) player.play();
    else player.pause();
  }, [player, playing]);

  useEventListener(player, 'sourceLoad', () => onLoad?.());
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError?.();
  });
  useImperativeHandle(ref, () => ({
    restart() {
      player.currentTime = 0;
      if (playing) player.play();
    },
  }));

  return (
    <VideoView
      player={player}
      nativeControls={false}
      surfaceType="textureView" // moves and is clipped with the slide that it stands on
      contentFit={fits[resizeMode] as 'cover'}
      style={style}
    />
  );
}
