import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';

let player: AudioPlayer | undefined;

/** Plays a short sound from a URL, unless the phone is silenced. Each sound releases the player of the one before. */
export async function playSound(uri: string) {
  await setAudioModeAsync({ playsInSilentMode: false, interruptionMode: 'mixWithOthers' });
  player?.release();
  player = createAudioPlayer({ uri });
  player.play();
}
