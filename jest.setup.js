// First, because React looks for the DevTools hook when it loads.
require('./jest.phoneGuards');
require('react-native-gesture-handler/jestSetup');
require('react-native-reanimated').setUpTests?.();
// Async queries also have to wait for backend responses, which takes long on a busy machine.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  library.configure({ asyncUtilTimeout: 50_000 });
  return library;
});
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
// The video player is native, so tests render a placeholder.
jest.mock('expo-video', () => {
  const player = { play() {}, pause() {}, replay() {}, release() {}, addListener: () => ({ remove() {} }) };
  return { useVideoPlayer: () => player, createVideoPlayer: () => player, VideoView: 'VideoView' };
});
// In-memory secure store, per test file.
jest.mock('expo-secure-store', () => {
  const kept = new Map();
  return {
    getItemAsync: jest.fn(async (key) => kept.get(key) ?? null),
    setItemAsync: jest.fn(async (key, value) => void kept.set(key, value)),
    deleteItemAsync: jest.fn(async (key) => void kept.delete(key)),
  };
});
// Speech recognition is native and unavailable in tests.
jest.mock('expo-speech-recognition', () => ({
  ExpoSpeechRecognitionModule: { isRecognitionAvailable: () => false },
}));
// A dialog waits until the one before is answered, which tests seldom do.
jest.mock('#/platform/showAlert', () => ({
  showAlert: jest.fn((title, message, buttons) =>
    require('react-native').Alert.alert(title, message, buttons),
  ),
}));
// WebView is native, so tests render a placeholder.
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
// Silences the failures that tests provoke and the app logs; remove this line to see them.
beforeEach(() => jest.spyOn(console, 'info').mockImplementation());
