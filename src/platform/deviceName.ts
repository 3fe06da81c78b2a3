import * as Device from 'expo-device';

export const device = { brand: Device.brand ?? 'unknown', name: Device.deviceName ?? 'unknown' };
