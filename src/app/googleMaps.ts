import { NativeModules } from 'react-native';
import { fetchRemoteConfig, getRemoteConfigData } from '#/core/remoteConfig';
import { isIos } from '#/core/vocabulary';

/** The Google Maps key for iOS, which can change without a release. Android has its own key. */
export class GoogleMapsConfig {
  static readonly FALLBACK_API_KEY = '';
  private static instance?: GoogleMapsConfig;

  static getInstance() {
    GoogleMapsConfig.instance ??= new GoogleMapsConfig();
    return GoogleMapsConfig.instance;
  }

  apiKey: string | null = null;
  isInitialized = false;

  async initialize(): Promise<string> {
    if (this.isInitialized && this.apiKey) return this.apiKey;
    await fetchRemoteConfig();
    this.apiKey = getRemoteConfigData('google_maps_api_key_ios') || GoogleMapsConfig.FALLBACK_API_KEY;
    this.isInitialized = true;
    return this.apiKey;
  }
}

export async function setGoogleMapsApiKey(key: string) {
  if (isIos && key) await NativeModules.GoogleMapsBridge?.setApiKey(key);
}
