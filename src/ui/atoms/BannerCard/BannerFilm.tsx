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
  /** Shows that a tap plays it on. */
  showPlayMark: boolean;
};

/** A banner's film, with its thumbnail until the first frame is there. */
export function BannerFilm({
  size,
  thumbnailUrl,
  showLoader,
  showPlayMark,
  onError,
  ...film
}: BannerFilmProps) {
  const palette = usePalette();
  const styles = BannerCardStyles(palette);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <>
      <Film
        {...film}
        style={[size, film.style]}
        onLoad={() => setState('loaded')}
        onError={() => {
          setState('failed');
          onError?.();
        }}
      />
      {state !== 'loaded' && !!thumbnailUrl && (
        <View style={styles.layer}>
          {/* Nothing of its own until it has loaded: what lies below may be the same picture. */}
          <Image uri={thumbnailUrl} {...size} resizeMode={film.resizeMode} style={styles.clear} />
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
