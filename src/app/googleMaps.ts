import { NativeModules } from 'react-native';
import { fetchRemoteConfig, getRemoteConfigData } from '#/core/remoteConfig';
import { isIos } from '#/core/vocabulary';

/** The key with which iOS draws its maps; the retailer changes it without a new version. Android has its own. */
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
