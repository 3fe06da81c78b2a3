import { useState } from 'react';
import { View } from 'react-native';
import { usePalette } from '#/core/store';
import { s, vs } from '#/core/theme';
import { svgIconsName } from '#/core/vocabulary';
import { SvgIcon } from '#/icons';
import { Film } from '../Film/Film';
import type { FilmProps } from '../Film/types';
import { Image } from '../Image/Image';
import { Spinner } from '../Image/Spinner';
import { BannerCardStyles } from './BannerCardStyles';

type BannerFilmProps = Omit<FilmProps, 'onLoad'> & {
  size: { width: number; height: number };
  thumbnailUrl?: string;
  showLoader: boolean;
  /** Shows a play icon over the paused video. */
  showPlayMark: boolean;
};

/** Banner video; shows the thumbnail until the video has loaded. */
export function BannerFilm({
  size,
  thumbnailUrl,
  showLoader,
  showPlayMark,
  onError,
  ...videoProps
}: BannerFilmProps) {
  const palette = usePalette();
  const styles = BannerCardStyles(palette);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <>
      <Film
        {...videoProps}
        style={[size, videoProps.style]}
        onLoad={() => setState('loaded')}
        onError={() => {
          setState('failed');
          onError?.();
        }}
      />
      {state !== 'loaded' && !!thumbnailUrl && (
        <View style={styles.layer}>
          {/* Transparent while loading, because the same image may already be rendered below. */}
          <Image uri={thumbnailUrl} {...size} resizeMode={videoProps.resizeMode} style={styles.clear} />
        </View>
      )}
      {state === 'loading' && showLoader && <Spinner {...size} />}
      {showPlayMark && (
        <View style={styles.centre}>
          <SvgIcon
            name={svgIconsName.DiscoverInactiveSvg}
            primaryColor={palette.black}
            height={vs(30)}
            width={s(30)}
          />
        </View>
      )}
    </>
  );
}
