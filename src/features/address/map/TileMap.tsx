import { useEffect, useRef, useState } from 'react';
import { useAppSelector } from '#/core/store';
import { mapPageUrl } from '#/net/settings';
import { isRecord } from '#/net/shape';
import { LoadFailed, pageScript, WebPage, type WebPageHandle } from '#/ui';
import type { MapRegion, PinMapProps } from './types';

const viewOf = ({ lat, lon, delta }: MapRegion) => ({ lat, lon, zoom: Math.round(Math.log2(360 / delta)) });

function parse(text: string) {
  try {
    const message: unknown = JSON.parse(text);
    return isRecord(message) ? message : {};
  } catch {
    return {};
  }
}

/** The services' map page. */
export function TileMap({ region, userLocation, onMoveStart, onMoveEnd, children }: PinMapProps) {
  const mode = useAppSelector((state) => state.theme.mode);
  const page = useRef<WebPageHandle>(null);
  // A new address would reload the page, so later regions go to it as scripts.
  const [uri] = useState(() => {
    const { lat, lon, zoom } = viewOf(region);
    return `${mapPageUrl}?mode=${mode}&lat=${lat}&lon=${lon}&zoom=${zoom}`;
  });
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const firstRegion = useRef(region);

  useEffect(() => {
    if (status === 'loaded' && region !== firstRegion.current)
      page.current?.run(pageScript('window.centreOn', viewOf(region)));
  }, [status, region]);
  useEffect(() => {
    if (status === 'loaded') page.current?.run(pageScript('window.showDevice', userLocation));
  }, [status, userLocation]);

  if (status === 'failed')
    return <LoadFailed message="Could not load the map." onRetry={() => setStatus('loading')} />;
  return (
    <>
      <WebPage
        ref={page}
        uri={uri}
        title="Map"
        nestedScrollEnabled
        onLoad={() => setStatus((old) => (old === 'failed' ? old : 'loaded'))}
        onError={() => setStatus('failed')}
        onMessage={(text) => {
          const { type, lat, lon } = parse(text);
          if (type === 'start') onMoveStart();
          if (type === 'end' && typeof lat === 'number' && typeof lon === 'number') onMoveEnd({ lat, lon });
        }}
      />
      {children}
    </>
  );
}
