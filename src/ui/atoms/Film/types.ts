import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ResizeMode } from '../Image/Image';

export type FilmHandle = {
  /** Back to the first frame; it plays on if it was to play. */
  restart: () => void;
};

export type FilmProps = {
  uri?: string;
  playing: boolean;
  muted: boolean;
  /** Starts over at its end; each end is reported all the same. */
  loop?: boolean;
  resizeMode?: ResizeMode;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  onEnd?: () => void;
  onError?: () => void;
  ref?: Ref<FilmHandle>;
};
