import { useEffect, useState } from 'react';
import { apiEndPoints, CustomerSupportApiBaseUrl, logFailure, send } from '#/net';
import { required, withDefaults } from '#/net/shape';

export type WeatherNotice = {
  message: string;
  isEnabled: boolean;
  emoji: string;
  /** Outside support hours, offer an SMS reminder instead of the chat. */
  is_live_chat_notification_enabled: boolean;
};

const builtInNotice: WeatherNotice = {
  message: 'Deliveries & returns may take longer due to weather. We are tracking every step.',
  isEnabled: true,
  emoji: '🌧️',
  is_live_chat_notification_enabled: false,
};

const weatherNoticeCache: { data?: WeatherNotice; request?: Promise<void> } = {};

async function fetchWeatherNotice() {
  try {
    const { success, data } = required(
      await send<{ success?: boolean; data?: WeatherNotice }>({
        method: 'GET',
        url: apiEndPoints.deliveryDelayNotice,
        baseUrl: CustomerSupportApiBaseUrl,
      }),
    );
    return success && data ? withDefaults(data, { ...builtInNotice, isEnabled: false }) : undefined;
  } catch (error) {
    logFailure('Failed to fetch delivery delay notice, using fallback message:', error);
    return builtInNotice;
  }
}

/** Requested once a run, unless the response holds no notice. A failed request gives the built-in one. */
export function useWeatherNotice() {
  const cache = weatherNoticeCache;
  const [isLoading, setLoading] = useState(!cache.data);
  useEffect(() => {
    if (!cache.data) {
      cache.request ??= fetchWeatherNotice().then((data) => {
        cache.data = data;
        cache.request = undefined;
      });
    }
    Promise.resolve(cache.request).then(() => setLoading(false));
  }, []);
  return { notice: cache.data, isLoading };
}
