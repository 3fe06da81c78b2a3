import { phonePosition } from './phonePosition.web';

/** The device's most accurate position; rejects on timeout. */
export const findPosition = () =>
  new Promise<{ lat: number; lon: number }>((resolve, reject) => {
    const chosen = phonePosition();
    if (chosen) {
      const [lat, lon] = chosen.split(',').map(Number);
      return lon ? resolve({ lat, lon }) : reject(new Error('no position'));
    }
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ lat: coords.latitude, lon: coords.longitude }),
      ({ code, message }) => reject(new Error(`no position: ${message || code}`)),
      { enableHighAccuracy: true, timeout: 15_000, maximumAge: 10_000 },
    );
  });
