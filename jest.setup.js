// First, because React looks for the DevTools hook when it loads.
require('./jest.phoneGuards');
require('react-native-gesture-handler/jestSetup');
require('react-native-reanimated').setUpTests?.();
// Whoever looks for something on a screen waits for the services, too.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 20_000 });
  return library;
});
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// The player is native code; a test sees where a film stands, not what it shows.
jest.mock('expo-video', () => {
  const player = { play() {}, pause() {}, replay() {}, release() {}, addListener: () => ({ remove() {} }) };
  return { useVideoPlayer: () => player, createVideoPlayer: () => player, VideoView: 'VideoView' };
});
// The phone's vault, as far as one test file goes.
jest.mock('expo-secure-store', () => {
  const kept = new Map();
  return {
    getItemAsync: async (key) => kept.get(key) ?? null,
    setItemAsync: async (key, value) => void kept.set(key, value),
    deleteItemAsync: jest.fn(async (key) => void kept.delete(key)),
  };
});
// Nobody speaks to a test.
jest.mock('expo-speech-recognition', () => ({
  ExpoSpeechRecognitionModule: { isRecognitionAvailable: () => false },
}));
// Pages of the web are drawn by the phone's own browser.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
// These three throw on import without their native modules.
jest.mock('react-native-maps', () => ({
  __esModule: true,
  default: 'MapView',
  Marker: 'Marker',
  PROVIDER_GOOGLE: 'google',
}));
jest.mock('react-native-otp-verify', () => {
  const library = {
    getOtp: jest.fn(async () => true),
    getHash: jest.fn(async () => []),
    addListener: jest.fn(() => ({ remove() {} })),
    removeListener: jest.fn(),
  };
  return { __esModule: true, default: library, ...library };
});
jest.mock('expo-audio', () => {
  const player = {
    play: jest.fn(),
    pause() {},
    async seekTo() {},
    remove() {},
    release() {},
    addListener: () => ({ remove() {} }),
  };
  return { createAudioPlayer: () => player, useAudioPlayer: () => player, setAudioModeAsync: async () => {} };
});
// Tests bring about failures that the app notes; without this line the notes can be read.
beforeEach(() => jest.spyOn(console, 'info').mockImplementation());
