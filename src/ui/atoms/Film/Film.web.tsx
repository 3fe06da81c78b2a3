import { useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { contentFits } from '../Image/Image';
import type { FilmProps } from './types';

/** Browsers block autoplay with sound until the first user interaction; the video is muted until then. */
const interactionEvents = ['pointerup', 'keydown'] as const;

function play(element: HTMLVideoElement, muted: boolean) {
  element.muted = muted || !(navigator.userActivation?.hasBeenActive ?? true);
  element.play().catch((error: Error) => {
    // Retry muted if autoplay with sound was blocked. Other rejections, such as an early pause(), are
    // ignored.
    if (error.name !== 'NotAllowedError' || element.muted) return;
    element.muted = true;
    element.play().catch(() => {});
  });
}

/** Web video player without a thumbnail. */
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
  ref,
}: FilmProps) {
  const video = useRef<HTMLVideoElement>(null);

  // Not a `src` prop: in a deferred render the video could load before it is mounted, and React drops those events.
  useEffect(() => {
    const element = video.current;
    if (!element || !uri) return;
    element.src = uri;
    return () => {
      // Frees the decoder and ends the download, which would otherwise wait for garbage collection.
      element.removeAttribute('src');
      element.load();
    };
  }, [uri]);

  useEffect(() => {
    const element = video.current;
    if (!element || !uri) return;
    if (playing) play(element, muted);
    else element.pause();
    if (!playing || muted || controls) return;
    const unmute = () => {
      element.muted = false;
    };
    for (const eventName of interactionEvents) document.addEventListener(eventName, unmute, { once: true });
    return () => {
      for (const eventName of interactionEvents) document.removeEventListener(eventName, unmute);
    };
  }, [uri, playing, muted, controls]);

  const restart = useCallback(() => {
    const element = video.current;
    if (!element) return;
    element.currentTime = 0;
    if (playing) play(element, muted);
  }, [playing, muted]);
  useImperativeHandle(ref, () => ({ restart }), [restart]);

  return (
    <video
      ref={video}
      playsInline
      controls={controls}
      muted
      preload={playing ? 'auto' : 'metadata'}
      onLoadedData={onLoad}
      onError={uri ? onError : undefined}
      onEnded={() => {
        // Loops manually because the `loop` attribute suppresses the `ended` event.
        onEnd?.();
        if (loop) restart();
      }}
      style={{
        objectFit: contentFits[resizeMode] as 'cover',
        ...(StyleSheet.flatten(style) as object),
      }}
    />
  );
}
