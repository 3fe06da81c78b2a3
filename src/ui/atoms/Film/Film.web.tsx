import { useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { contentFits } from '../Image/Image';
import type { FilmProps } from './types';

/** Browsers start a film with sound only after the page's first touch; until then it plays silently. */
const firstTouch = ['pointerup', 'keydown'] as const;

function play(film: HTMLVideoElement, muted: boolean) {
  film.muted = muted || !(navigator.userActivation?.hasBeenActive ?? true);
  film.play().catch((error: Error) => {
    // A pause that comes before the start is no failure. Refused sound is: then without.
    if (error.name !== 'NotAllowedError' || film.muted) return;
    film.muted = true;
    film.play().catch(() => {});
  });
}

/** The same film in the browser's own player. */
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
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    const film = video.current;
    if (!film || !uri) return;
    if (playing) play(film, muted);
    else film.pause();
    if (!playing || muted) return;
    const unmute = () => {
      film.muted = false;
    };
    for (const touch of firstTouch) document.addEventListener(touch, unmute, { once: true });
    return () => {
      for (const touch of firstTouch) document.removeEventListener(touch, unmute);
    };
  }, [uri, playing, muted]);

  const restart = useCallback(() => {
    const film = video.current;
    if (!film) return;
    film.currentTime = 0;
    if (playing) play(film, muted);
  }, [playing, muted]);
  useImperativeHandle(ref, () => ({ restart }), [restart]);

  return (
    <video
      ref={video}
      src={uri}
      playsInline
      muted
      preload={playing ? 'auto' : 'metadata'}
      onLoadedData={onLoad}
      onError={uri ? onError : undefined}
      onEnded={() => {
        // The player's own loop would report no end.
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
