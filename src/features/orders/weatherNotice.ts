import { apiEndPoints, CustomerSupportApiBaseUrl, send } from '#/net';
import { withDefaults } from '#/net/shape';

export type WeatherNotice = { message: string; isEnabled: boolean; emoji: string };

const builtInNotice: WeatherNotice = {
  message: 'Deliveries & returns may take longer due to weather. We are tracking every step.',
  isEnabled: true,
  emoji: '🌧️',
};

let weatherNoticeCache: Promise<WeatherNotice | undefined> | undefined;

async function fetchWeatherNotice() {
  const body = await send<{ success?: boolean; data?: WeatherNotice }>({
    method: 'GET',
    url: apiEndPoints.deliveryDelayNotice,
    baseUrl: CustomerSupportApiBaseUrl,
  });
  if (body.success && body.data) return withDefaults(body.data, { ...builtInNotice, isEnabled: false });
  weatherNoticeCache = undefined;
}

/** Requested once a run, unless the response holds no notice. A failed request gives the built-in one. */
export function loadWeatherNotice() {
  weatherNoticeCache ??= fetchWeatherNotice().catch(() => builtInNotice);
  return weatherNoticeCache;
}
