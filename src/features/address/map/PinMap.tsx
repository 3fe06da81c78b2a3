import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { PROVIDER_GOOGLE } from 'react-native-maps';
import { useAppSelector } from '#/core/store';
import { googleMapsKey } from '#/net/settings';
import { TileMap } from './TileMap';
import type { MapRegion, PinMapProps } from './types';

const toRegion = ({ lat, lon, delta }: MapRegion) => ({
  latitude: lat,
  longitude: lon,
  latitudeDelta: delta,
  longitudeDelta: delta,
});

function GoogleMap({ region, userLocation, onMoveStart, onMoveEnd, children }: PinMapProps) {
  const map = useRef<MapView>(null);
  const isDark = useAppSelector((state) => state.theme.mode === 'dark');
  // Kept from the start of a move to its end, so that every reported start gets its end.
  const isShoppers = useRef(false);
  const firstRegion = useRef(region);
  useEffect(() => {
    // Animating a map that has no size yet throws on Android.
    if (region === firstRegion.current) return;
    isShoppers.current = false;
    map.current?.animateToRegion(toRegion(region), 1000);
  }, [region]);
  return (
    <>
      <MapView
        ref={map}
        provider={PROVIDER_GOOGLE}
        initialRegion={toRegion(region)}
        userInterfaceStyle={isDark ? 'dark' : 'light'}
        showsUserLocation={!!userLocation}
        showsMyLocationButton={false}
        zoomControlEnabled
        // Android reports the centre of the visible bounds, which on a tilted map is not the point under the pin.
        pitchEnabled={false}
        scrollDuringRotateOrZoomEnabled={false}
        onRegionChangeStart={(_, details) => {
          if (!details?.isGesture) return;
          isShoppers.current = true;
          onMoveStart();
        }}
        onRegionChangeComplete={({ latitude, longitude }, details) => {
          if (isShoppers.current || details?.isGesture) onMoveEnd({ lat: latitude, lon: longitude });
          isShoppers.current = false;
        }}
        style={StyleSheet.absoluteFill}
      />
      {children}
    </>
  );
}

/** Google's map needs a key; without one the services' own map is shown. */
export const PinMap = googleMapsKey ? GoogleMap : TileMap;
