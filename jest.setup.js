require('react-native-gesture-handler/jestSetup');
require('react-native-reanimated').setUpTests?.();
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
    deleteItemAsync: async (key) => void kept.delete(key),
  };
});
// Nobody speaks to a test.
jest.mock('expo-speech-recognition', () => ({
  ExpoSpeechRecognitionModule: { isRecognitionAvailable: () => false },
}));
