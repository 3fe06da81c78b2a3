import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ResizeMode } from '../Image/Image';

export type FilmHandle = {
  /** Seeks to the start, and plays if `playing` is set. */
  restart: () => void;
};

export type FilmProps = {
  uri?: string;
  playing: boolean;
  muted: boolean;
  /** `onEnd` is still called at the end of each loop. */
  loop?: boolean;
  /** Shows the player's own controls. */
  controls?: boolean;
  resizeMode?: ResizeMode;
  style?: StyleProp<ViewStyle>;
  /** The video can play. May be called again after buffering. */
  onLoad?: () => void;
  onEnd?: () => void;
  onError?: () => void;
  /** Android: another app's sound has paused the video. It goes on once it is muted. */
  onInterrupted?: () => void;
  ref?: Ref<FilmHandle>;
};
